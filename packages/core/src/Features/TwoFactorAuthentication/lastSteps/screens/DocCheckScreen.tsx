/*
 * Asks for the prescribing doctor and shows one of two views: a card for a doctor picked from the
 * search, or the fields for finding or typing one. The state of the form, the search and the
 * submission comes from useDocCheck and is spread into the fields view. The continue button calls
 * that hook's submit handler, which is given the navigation's onNext as its success callback.
 * Editing the card goes back through the same hook.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { Text } from '../../../../UI/text';
import { ErrorNote } from '../../components/ErrorNote';
import { useCanGoBack } from '../../hooks/useCanGoBack';
import { useStepCount } from '../../stepNavigation';
import { useDocCheckNavigation } from '../../stepNavigation/studySteps';
import { AddressSearchField } from '../components/AddressSearchField';
import { DoctorCard } from '../components/DoctorCard';
import { DoctorSearchField } from '../components/DoctorSearchField';
import { SocialProofBanner } from '../components/SocialProofBanner';
import { useDocCheck } from '../hooks/useDocCheck';

export function DocCheckScreen() {
  const formatMessage = useFormatMessage();
  const canGoBack = useCanGoBack();
  // This isLoading belongs to the navigation step and is separate from sendDocInfoLoading. The
  // button is disabled while either is true, so a second press cannot start while the next step is
  // still pending.
  const { onNext, isLoading } = useDocCheckNavigation();
  const check = useDocCheck({ onSuccess: onNext });
  // While a doctor is selected, DoctorFields is not mounted. Its local state therefore starts
  // afresh when the selection is cleared for editing.
  const { selectedDoctor } = check;
  // useStepCount is called within this JSX, so the return must stay unconditional: an early return
  // above it would change the order of hooks.
  return (
    <MainLayout isSafeArea showBackBtn={canGoBack} showEmptyBackBtn={!canGoBack}>
      <KeyboardLayout
        renderContinueBtn={() => (
          <TemplateTextButton
            title={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.greenbutton' })}
            onPress={check.onSubmitBtnPress}
            disabled={check.sendDocInfoLoading || isLoading}
            testID="onboarding_2fa_diga_doccheck_continue_button"
            accessibilityLabel="Onboarding 2FA Diga DocCheck Continue Button"
          />
        )}
      >
        <View style={styles.page}>
          <Header
            step={useStepCount('DocCheck')}
            subtitle={formatMessage({ id: 'onboarding.2FA.doccheck.header.text' })}
            title={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.title' })}
          />
          <SocialProofBanner />
          {check.sendDocInfoError && <ErrorNote text={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.error.server' })} />}
          {selectedDoctor ? <DoctorCard doctor={selectedDoctor} onEdit={check.editSelectedDoctor} /> : <DoctorFields {...check} />}
        </View>
      </KeyboardLayout>
    </MainLayout>
  );
}

/**
 * Name and address are edited separately. Typing an address replaces the street and empties
 * number, postcode and city, so that parts of an earlier address are not combined with the new
 * street; recordOf later turns the empty number and postcode into 0.
 */
function DoctorFields({ fields, setForm, onSearchChange, onDoctorSelect, ...search }: ReturnType<typeof useDocCheck>) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  // Set when the user reports that the doctor is not in the list. It closes the list and shows the
  // info block until the name is edited again.
  const [isNotFound, setNotFound] = useState(false);
  const results = search.searchDoctorsResult;

  // An open list stays open while the next results are loading. Otherwise it would flicker with each typed letter.
  const [wasOpen, setOpen] = useState(false);
  // With 3 results for a typed name the list opens. If the next letter brings 0 results for a
  // moment, wasOpen keeps it open. An empty name or isNotFound closes it, and after that it takes
  // new results to open it again.
  const isOpen = fields.name !== '' && !isNotFound && (results.length > 0 || wasOpen);
  // Setting state during rendering makes React render again at once, before the children. The
  // comparison is what ends this: without it, each render would ask for another one.
  if (isOpen !== wasOpen) {
    setOpen(isOpen);
  }
  return (
    <>
      <View>
        <Text style={[styles.label, { color: colors.black }]}>
          {formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.doctorLabel', defaultMessage: 'Name des Arztes' })}
        </Text>
        <DoctorSearchField
          value={fields.name}
          onChangeText={(name) => {
            setForm({ name });
            onSearchChange(name);
            // A changed name is a new search, so the earlier "not found" must no longer suppress
            // the list.
            setNotFound(false);
          }}
          onSelect={onDoctorSelect}
          onNotFound={() => setNotFound(true)}
          results={results}
          isSearching={search.searchDoctorsLoading}
          showResults={isOpen}
          placeholder={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.namefield' })}
          helpText={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.namehelp' })}
        />
      </View>
      <View>
        <Text style={[styles.label, { color: colors.black }]}>
          {formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.addressLabel', defaultMessage: 'Adresse des Arztes' })}
        </Text>
        <AddressSearchField value={fields.street} onChangeText={(street) => setForm({ street, number: '', postcode: '', city: '' })} />
        <Text type="small" style={[styles.help, { color: colors.grey }]}>
          {formatMessage({
            id: 'onboarding.2FA.DIGA.doccheck.addressHelp',
            defaultMessage: 'Bitte gib die vollständige Adresse ein (Straße, Hausnummer, PLZ, Stadt)',
          })}
        </Text>
      </View>
      {isNotFound && <InfoBlock title={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.Infotext' })} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20 },
  label: { marginBottom: 6 },
  help: { marginTop: 8 },
});
