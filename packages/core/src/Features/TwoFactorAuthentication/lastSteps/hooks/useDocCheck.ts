import { fireEvent } from '@kelvo/analytics';
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { type Doctor, submitDocInfo } from '../../../../Api';
import { useError } from '../../hooks/useError';
import { type DoctorFields, fieldsOf, recordOf } from '../model/doctorRecord';
import { useDoctorSearch } from './useDoctorSearch';

const nothing: DoctorFields = { name: '', street: '', number: '', postcode: '', city: '' };

/** The optional question who prescribed the app. The user selects a doctor from the server's directory or enters the details manually. */
export function useDocCheck({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { captureError } = useError();
  const [fields, setFields] = useState(nothing);
  const [selectedDoctor, setSelectedDoctor] = useState<Doctor>();
  /** Usage data that shows whether the search helps. */
  const engagement = useRef({ userEngaged: false, searchUsed: false, manualEntry: false, fieldsFilled: 0 });
  const search = useDoctorSearch({
    onStart: () => Object.assign(engagement.current, { userEngaged: true, searchUsed: true }),
  });

  const setForm = (changes: Partial<DoctorFields>) => {
    const next = { ...fields, ...changes };
    setFields(next);
    const fieldsFilled = Object.values(next).filter(Boolean).length;
    const { userEngaged, searchUsed } = engagement.current;
    Object.assign(engagement.current, {
      fieldsFilled,
      manualEntry: fieldsFilled > 0 && !searchUsed,
      userEngaged: userEngaged || fieldsFilled > 0,
    });
  };

  const { mutate, isPending, isError } = useMutation({
    mutationFn: submitDocInfo,
    onSuccess: () => {
      void fireEvent({ name: 'doctor_referral:form_completion', params: { status: 'submitted', engagement: { ...engagement.current } } });
      onSuccess?.();
    },
    onError: (error) => captureError({ error }),
  });

  return {
    ...search,
    fields,
    setForm,
    selectedDoctor,
    onDoctorSelect: (doctor: Doctor) => {
      setForm(fieldsOf(doctor));
      setSelectedDoctor(doctor);
    },
    editSelectedDoctor: () => setSelectedDoctor(undefined),
    onSubmitBtnPress: () => mutate({ docInfo: recordOf(fields, selectedDoctor) }),
    sendDocInfoLoading: isPending,
    sendDocInfoError: isError,
  };
}
