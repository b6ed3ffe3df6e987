import { type Doctor, type PrescribingDoctor } from '../../../../Api';

/** The form fields, filled in by the user or copied from the selected doctor. */
export type DoctorFields = Record<'name' | 'street' | 'number' | 'postcode' | 'city', string>;

export const fieldsOf = ({ name, address: { street, postal_code, city } }: Doctor): DoctorFields => ({
  name,
  street,
  number: /\s(\d+)$/.exec(street)?.[1] ?? '0',
  postcode: String(postal_code),
  city,
});

/** The server expects 0 for an unknown number. */
const numberOf = (text: string) => Number(text) || 0;

export const recordOf = ({ name, street, number, postcode, city }: DoctorFields, found?: Doctor): PrescribingDoctor => ({
  ...(found && { ref_id: found.id }),
  name,
  address: { street, number: numberOf(number), postcode: numberOf(postcode), city },
});
