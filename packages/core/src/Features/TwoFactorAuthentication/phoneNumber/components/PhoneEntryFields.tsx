import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { InfoBlock } from '../../../../UI/forms';
import { PhoneNumberInput } from '../../../../UI/phone';
import { ErrorNote } from '../../components/ErrorNote';
import { type usePhoneEntry } from '../hooks/usePhoneEntry';

type Names = Record<'moreButton' | 'phoneTextInput' | 'countrySearchTextInput', string>;

interface Props {
  entry: ReturnType<typeof usePhoneEntry>;
  error: string;
  ids: Names;
  /** The accessibility labels. When omitted, screen readers read the visible text. */
  labels?: Partial<Names>;
}

/** The fields for a phone number and its country. */
export function PhoneEntryFields({ entry, error, ids, labels = {} }: Props) {
  const formatMessage = useFormatMessage();
  return (
    <>
      {error !== '' && <ErrorNote text={error} />}
      <PhoneNumberInput
        forwardedRef={entry.phoneInputRef}
        value={entry.phoneNumber}
        onChangeText={entry.onPhoneNumberChange}
        isValid={entry.isValidPhoneNumber}
        notValidErrorMessage={formatMessage({ id: 'onboarding.2FA.phoneentry.error.invalidnumber' })}
        placeholder={formatMessage({ id: 'onboarding.2FA.phoneentry.phonenumberfield' })}
        countrySearchPlaceholder={formatMessage({ id: 'onboarding.2FA.phoneentry.Prefix.search' })}
        countryTranslation={getCurrentAppLocale()}
        textInputTestID={ids.phoneTextInput}
        textInputAccessibilityLabel={labels.phoneTextInput}
        filterTestID={ids.countrySearchTextInput}
        filterAccessibilityLabel={labels.countrySearchTextInput}
      />
      <InfoBlock title={formatMessage({ id: 'onboarding.2FA.phoneentry.Infobox' })} style={{ marginTop: getTheme().spacing.md }} />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.phoneentry.moreinfo' })}
        onPress={entry.onMoreBtnPress}
        underline={false}
        alignItems="flex-end"
        testID={ids.moreButton}
        accessibilityLabel={labels.moreButton}
      />
    </>
  );
}
