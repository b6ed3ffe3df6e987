import { prepareBeside } from '@kelvo/platform/links';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, layoutStyles } from '../../../../UI/forms';
import { MainLayout, useKeyboardHeight } from '../../../../UI/layouts';
import { Search } from '../../../../UI/search';
import { ErrorNote } from '../../components/ErrorNote';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { ProviderList } from '../components/ProviderList';
import { type HealthIDPurpose } from '../model/authWithBackend';
import { getProviders, type IdentityProvider } from '../model/broker';
import { Loading } from '../../../../UI/loading';

type Params = Record<'visit', { type: HealthIDPurpose }>;

export function GesundheitsIDProviderSelectorScreen() {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const keyboardHeight = useKeyboardHeight();
  const { type } = useRoute<RouteProp<Params, 'visit'>>().params;
  const { open } = useStepNavigation();
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<IdentityProvider>();
  const { data: providers = [], isFetching, isError, refetch } = useQuery({ queryKey: ['providers'], queryFn: getProviders, retry: false });

  const content = () => {
    if (isFetching) {
      return <Loading color={colors.primary} style={styles.list} />;
    }
    if (isError) {
      return (
        <View style={styles.list}>
          <ErrorNote text={formatMessage({ id: '_common.errorTryAgain' })} />
          <TemplateTextButton
            title={formatMessage({ id: 'onboarding.2FA.gesundheits-ID.failed.retrybutton' })}
            onPress={() => void refetch()}
            testID="retry-button"
            accessibilityLabel="Retry"
          />
        </View>
      );
    }
    return <ProviderList providers={providers} search={search} selected={selected} onSelect={setSelected} />;
  };
  return (
    <MainLayout isSafeArea showBackBtn>
      <View style={[styles.page, { paddingBottom: layoutStyles.globalPadding.paddingVertical + keyboardHeight }]}>
        <Header
          title={formatMessage({
            id: 'onboarding.2FA.health-insurance-selection.header',
            defaultMessage: 'Which [color=#489F9D]statutory health insurance[/color] company are you insured with?',
          })}
        />
        <Search
          lightTheme
          round
          placeholder={formatMessage({ id: 'onboarding.2FA.health-insurance-selection.defaultsearchtext' })}
          value={search}
          onChangeText={setSearch}
          autoCapitalize="none"
          icon={{ style: styles.glass }}
          containerStyle={styles.search}
          testID="insurance-search-input"
        />
        {content()}
        <TemplateButton
          title={formatMessage({ id: 'onboarding.2FA.health-insurance-selection.greenbutton' })}
          disabled={!selected}
          onPress={() => {
            prepareBeside();
            open(Names.GesundheitsIDLoginScreen, {
              provider: { id: selected?.issuer ?? '', organizationName: selected?.organizationName ?? '' },
              type,
            });
          }}
          testID="continue-button"
          accessibilityLabel="Continue"
        />
      </View>
    </MainLayout>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, ...layoutStyles.globalPadding },
  search: { paddingHorizontal: 0, marginTop: 8 },
  glass: { left: 16 },
  list: { flex: 1 },
});
