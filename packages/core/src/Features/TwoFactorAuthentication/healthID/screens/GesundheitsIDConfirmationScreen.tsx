import { insurerHelpURL } from '@kelvo/app-config/constants';
import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';

import { useFormatMessage } from '../../../../Language';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { useSnackBarAlert } from '../../hooks/useSnackBarAlert';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { type HealthIDPurpose } from '../model/authWithBackend';

type Params = Record<'visit', { type: HealthIDPurpose }>;

/** Asks whether the user has a health ID before they search the long list of insurers. Not every insured person has one. */
export function GesundheitsIDConfirmationScreen() {
  const formatMessage = useFormatMessage();
  const { type } = useRoute<RouteProp<Params, 'visit'>>().params;
  const { open, goBack } = useStepNavigation();
  const { onPressLink } = useSnackBarAlert();
  return (
    <MainLayout isSafeArea showBackBtn>
      <KeyboardLayout
        renderContinueBtn={() => (
          <>
            <TemplateButton
              title={formatMessage({ id: 'onboarding.2FA.Gesundheits-ID-Info.greenbutton' })}
              onPress={() => open(Names.GesundheitsIDProviderSelectorScreen, { type })}
              testID="Gesundheits-ID-Info.greenbutton"
            />
            <TemplateTextButton
              title={formatMessage({ id: 'onboarding.2FA.Gesundheits-ID-Info.secondarycta' })}
              onPress={goBack}
              testID="Gesundheits-ID-Info.secondarycta"
            />
          </>
        )}
      >
        <Header
          title={formatMessage({ id: 'onboarding.2FA.Gesundheits-ID-Info.header' })}
          style={{ marginBottom: getTheme().spacing.md }}
        />
        <InfoBlock color={getTheme().colors.darkGrey} title={formatMessage({ id: 'onboarding.2FA.Gesundheits-ID-Info.infotext' })} />
        <TemplateTextButton
          title={formatMessage({ id: '_common.moreInfo' })}
          onPress={() => onPressLink(insurerHelpURL('health-id', getCurrentAppLocale()))}
          underline={false}
          alignItems="flex-end"
          testID="Gesundheits-ID-Info.moreInfoButton"
          accessibilityLabel="Gesundheits-ID-Info.moreInfoButton"
        />
      </KeyboardLayout>
    </MainLayout>
  );
}
