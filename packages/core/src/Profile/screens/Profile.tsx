import { forgetUnsavedTexts } from '@kelvo/database';
import { initializeFileEncryption } from '@kelvo/database/files';
import { userType } from '@kelvo/app-config/constants';
import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { postMetadataActionCreator, resetApp, useUserGroups, useUserMetaData } from '../../Account';
import { changeEmail } from '../../Api';
import { TrackingProgressionView } from '../../Dashboard/components';
import { getServerMessage, useOtherLoginOptions } from '../../Features/TwoFactorAuthentication/components';
import { type MessageId, useFormatMessage } from '../../Language';
import { ScreenNames as Names, TwoFactorAuthenticationScreenNames } from '../../Routes';
import { TemplateTextButton } from '../../UI/buttons';
import { DeleteAccountDialog } from '../components/DeleteAccountDialog';
import { ProfileHeader } from '../components/ProfileHeader';
import { ProfileListItem } from '../components/ProfileListItem';
import { showResendEmailDialog } from '../components/showResendEmailDialog';
import { Spacer } from '../components/Spacer';
import { useConfirmedEmail } from '../hooks/useConfirmedEmail';

const ignore = () => undefined;

/** The user's account, and everything that they can change about it. */
export function Profile() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const dispatch = useDispatch();
  const { unverifiedEmail, type } = useUserMetaData((user) => user) ?? {};
  const { hasShamApp, userInDoctorGroup } = useUserGroups();
  const { otherLoginOptionsAvailable } = useOtherLoginOptions();
  const [confirmationDeletionDialogVisible, setDeletionDialogVisible] = useState(false);
  const { colors } = getTheme();

  useConfirmedEmail();
  useEffect(() => {
    dispatch(postMetadataActionCreator());
    void initializeFileEncryption();
  }, [dispatch]);

  /** Deletes unsaved texts, because the user signs out on purpose. After an automatic sign-out, they are restored. */
  const leave = () => {
    forgetUnsavedTexts();
    void resetApp().catch(ignore);
  };
  const handleLogout = () => {
    alert(formatMessage({ id: 'profile.more.logout' }), formatMessage({ id: 'profile.more.areYouSureYouWantToLogout' }), [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      { text: 'OK', onPress: leave },
    ]);
  };
  const resendConfirmation = () => {
    showResendEmailDialog(formatMessage, () => {
      if (unverifiedEmail) {
        void changeEmail(unverifiedEmail).catch((error: unknown) => {
          const [reason] = [getServerMessage(error, 'email')].flat();
          alert(formatMessage({ id: '_common.error' }), reason || formatMessage({ id: '_common.errorTryAgain' }));
        });
      }
    });
  };
  /** The props of a row that opens a screen. */
  const leadsTo = (route: string, id: MessageId) => ({
    testID: `profile_${route}`,
    text: formatMessage({ id }),
    onPress: () => navigation.navigate(route),
  });

  return (
    <ScrollView testID="profile" style={{ backgroundColor: colors.greyBg }}>
      <ProfileHeader />
      {Boolean(unverifiedEmail) && (
        <View style={{ backgroundColor: colors.white }}>
          <TemplateTextButton
            testID="resendConfirmationButton"
            title={formatMessage({ id: 'profile.resendConfirmationEmail' })}
            onPress={resendConfirmation}
          />
        </View>
      )}
      {!hasShamApp && <TrackingProgressionView />}
      <Spacer />
      <ProfileListItem {...leadsTo(Names.EditNickname, 'profile.editNickname')} />
      <ProfileListItem {...leadsTo(Names.EditEmail, 'profile.editEmail')} />
      <ProfileListItem {...leadsTo(Names.UpdatePassword, 'profile.change.or.set.password')} />
      <ProfileListItem {...leadsTo(Names.NotificationPreferences, 'notifications.preferences.title')} />
      <ProfileListItem
        {...leadsTo(Names.OtherLoginOptionsScreen, 'profile.manage.other.login.methods')}
        hidden={!otherLoginOptionsAvailable}
      />
      <ProfileListItem
        {...leadsTo(Names.PhoneNumberUpdatePermission, 'profile.change.phone.number')}
        hidden={type !== userType.study || userInDoctorGroup}
      />
      <ProfileListItem
        testID="profile_recovery_code"
        text={formatMessage({ id: 'settings.recoverycodegenerate.button' })}
        hidden={hasShamApp}
        onPress={() =>
          navigation.navigate(Names.TwoFactorAuthentication, { screen: TwoFactorAuthenticationScreenNames.RecoveryCodeConfirmation })
        }
      />
      <ProfileListItem
        hideBottomBorder
        testID="profile_logout"
        text={formatMessage({ id: 'profile.more.logout' })}
        disabled={Boolean(unverifiedEmail)}
        onPress={handleLogout}
      />
      <Spacer />
      <ProfileListItem {...leadsTo(Names.More, 'profile.More')} hideBottomBorder={hasShamApp} onPress={() => navigation.push(Names.More)} />
      <ProfileListItem {...leadsTo(Names.PrivacySettings, 'profile.privacySettings')} testID="privacy_settings" hidden={hasShamApp} />
      <ProfileListItem {...leadsTo(Names.HealthDataExport, 'profile.exportData')} hidden={hasShamApp} />
      <ProfileListItem
        {...leadsTo(Names.InteroperabilityVazozExport, 'profile.interoperabilityVazozExport')}
        hideBottomBorder
        hidden={hasShamApp}
        onPress={() => navigation.push(Names.InteroperabilityVazozExport)}
      />
      <Spacer />
      <ProfileListItem
        warning
        hideBottomBorder
        testID="profile_delete_account"
        text={formatMessage({ id: 'onboarding.more.deleteAccount' })}
        onPress={() => setDeletionDialogVisible(true)}
      />
      <Spacer size="large" />
      <DeleteAccountDialog isVisible={confirmationDeletionDialogVisible} onDismiss={() => setDeletionDialogVisible(false)} />
    </ScrollView>
  );
}
