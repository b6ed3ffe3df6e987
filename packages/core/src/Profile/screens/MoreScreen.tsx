import { getConfig } from '@kelvo/app-config';
import { APPLE_APP_ID, GERMAN_FAQ_URL } from '@kelvo/app-config/constants';
import { alert } from '@kelvo/platform/alerts';
import { requestRating } from '@kelvo/platform/storeRating';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { ScrollView, type TextInput } from 'react-native';
import { useDispatch } from 'react-redux';

import { useUserGroups, useUserMetaData } from '../../Account';
import { showLeftHealthAppSnack } from '../../Dashboard';
import { type MessageId, PolicyTypeWithStrings, useFormatMessage } from '../../Language';
import { ScreenNames as Names } from '../../Routes';
import { TextInputScreen } from '../../UI/forms';
import { FullScreen } from '../../UI/modals';
import { testConstants } from '../../UI/testIds';
import { LanguageModal } from '../components/LanguageModal';
import { ProfileListItem } from '../components/ProfileListItem';
import { Spacer } from '../components/Spacer';

const { more } = testConstants.profile;

/** Staff have addresses of a domain of their own. */
const isStaff = (email?: string | null) => Boolean(email?.endsWith(`@${getConfig<string>('staffEmailDomain')}`));

/** The second menu: information about the app, legal texts, help, and settings that are rarely changed. */
export function MoreScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const dispatch = useDispatch();
  const email = useUserMetaData((user) => user?.email);
  const { hasShamApp } = useUserGroups();
  const [isPromptOpen, setPromptOpen] = useState(false);
  const codeField = useRef<TextInput>(null);
  const [isLanguageOpen, setLanguageOpen] = useState(false);

  const row = (id: MessageId, testID: string, onPress: () => void) => ({ text: formatMessage({ id }), testID: `more_${testID}`, onPress });
  const legalText = (id: MessageId, policyType: PolicyTypeWithStrings) =>
    row(id, policyType, () => navigation.navigate(Names.Policy, { policyType }));
  const page = (id: MessageId, route: string) => row(id, route, () => navigation.push(route));
  const closePrompt = () => setPromptOpen(false);
  const enterCode = (typed: string) => {
    const code = testConstants.debug.password;
    if (code && typed === code) {
      closePrompt();
      navigation.push(Names.DebugOptions);
    } else {
      alert(formatMessage({ id: '_common.error' }), formatMessage({ id: 'onboarding.more.debug.wrong-password' }));
    }
  };

  return (
    <ScrollView testID={more.viewID} style={{ backgroundColor: getTheme().colors.greyBg }}>
      <ProfileListItem {...page('profile.more.appInfo', Names.AppInfo)} />
      <ProfileListItem {...legalText('onboarding.more.imprint', PolicyTypeWithStrings.IMPRINT)} />
      <ProfileListItem {...legalText('profile.more.privacyPolicy', PolicyTypeWithStrings.PRIVACY)} />
      <ProfileListItem {...legalText('profile.more.termsOfUse', PolicyTypeWithStrings.TERMS)} />
      <ProfileListItem
        {...row('profile.more.openSourceLibs', Names.OpenSourceLibraries, () => navigation.navigate(Names.OpenSourceLibraries))}
        hideBottomBorder
      />
      {!hasShamApp && (
        <>
          <Spacer />
          <ProfileListItem {...row('profile.more.faq', 'faq', () => dispatch(showLeftHealthAppSnack(GERMAN_FAQ_URL)))} />
          <ProfileListItem
            {...row('onboarding.more.rateKelvo', 'rate', () => {
              void requestRating(APPLE_APP_ID);
            })}
            hideBottomBorder
          />
        </>
      )}
      <Spacer />
      {!hasShamApp && (
        <>
          <ProfileListItem {...page('profile.reminders', Names.RemindersList)} />
          <ProfileListItem {...page('profile.achievements', Names.Achievements)} />
          <ProfileListItem {...row('profile.more.language', 'language', () => setLanguageOpen(true))} hideBottomBorder />
        </>
      )}
      {isStaff(email) && (
        <>
          <Spacer />
          <ProfileListItem {...row('onboarding.more.debug', 'debug', () => setPromptOpen(true))} testID={more.debugID} hideBottomBorder />
        </>
      )}
      <Spacer size="large" />
      <LanguageModal isVisible={isLanguageOpen} onDismiss={() => setLanguageOpen(false)} />
      <FullScreen
        isVisible={isPromptOpen}
        dismiss={closePrompt}
        label={formatMessage({ id: 'onboarding.more.debug' })}
        field={codeField}
        reachesTop
      >
        <TextInputScreen
          ref={codeField}
          secureTextEntry
          title={formatMessage({ id: 'onboarding.more.debug' })}
          subtitle={formatMessage({ id: 'profile.debug.fillInCode' })}
          validate={(typed) => typed !== ''}
          proceed={enterCode}
          cancel={closePrompt}
        />
      </FullScreen>
    </ScrollView>
  );
}
