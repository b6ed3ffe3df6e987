/*
 * Lists the tools for testing as rows of a menu. Account data from the store fills some rows, and
 * most of the work is done by the actions of one hook, while navigation and the two overlays are
 * handled here. An overlay opens when its row sets the shared state and closes through one common
 * function. Rows without a handler only display a value.
 */
import { applicationId, buildNumber } from '@kelvo/platform/device';
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../Account';
import { fetchArticlesOverviewInit } from '../../Articles';
import { useFormatMessage } from '../../Language';
import { ScreenNames as Names } from '../../Routes';
import { testConstants } from '../../UI/testIds';
import { BuildNumberOverlay } from './BuildNumberOverlay';
import { copy } from './copy';
import { DebugListItem } from './DebugListItem';
import { StartDateOverlay } from './StartDateOverlay';
import { UpdateDetails } from './UpdateDetails';
import { useDebugActions } from './useDebugActions';

const ids = testConstants.debug;

/** For testers and staff, so most texts are in English only. */
export function DebugOptionsScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  // The username may be missing: its row then shows "null", and pressing it copies nothing.
  const { username, country, programType } = useSelector(({ accountInfo }: WithAccountInfo) => accountInfo);
  // The fallback applies when the account has no program type, that is, for null or undefined.
  const actions = useDebugActions(programType ?? 'IBS');
  // One state for both overlays, so at most one can be open, and undefined means none.
  const [overlay, setOverlay] = useState<'start' | 'build'>();
  const closeOverlay = () => setOverlay(undefined);
  // A layout effect sets the title before the screen is painted, so no other title flashes up. It
  // runs again when formatMessage changes, which keeps the title in step with the language.
  useLayoutEffect(() => {
    navigation.setOptions({ title: formatMessage({ id: 'onboarding.more.debug' }) });
  }, [navigation, formatMessage]);

  // Handled taps reach the rows while the keyboard is open, and dragging the list closes it. Both
  // overlays stay in the tree and are told by isVisible when to show.
  return (
    <ScrollView testID="debug_options" keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      <DebugListItem text="Test Crash" onPress={actions.crash} />
      <DebugListItem text="Reset privacy policy version" onPress={actions.resetPrivacyPolicyVersion} />
      <DebugListItem text={`Version ${buildNumber()}`} testID={ids.versionID} />
      <DebugListItem text={`Bundle ID ${applicationId()}`} testID={ids.bundleID} />
      <DebugListItem
        text={`User ID: ${username || 'null'}`}
        onPress={() => username && void copy(username, 'Username copied to clipboard!')}
      />
      <DebugListItem text={`Country: ${country ?? ''}`} />
      <DebugListItem
        text="Activate programs"
        onPress={() => {
          // Requests the articles overview first, so that loading can begin before the tab with
          // the programs is opened.
          dispatch(fetchArticlesOverviewInit());
          // With pop, navigation returns to a tab navigator that is already in the stack and
          // removes the screens above it, instead of adding another one.
          navigation.navigate(Names.TabNavigator, { screen: Names.ProgramV2 }, { pop: true });
        }}
      />
      <DebugListItem text="🌐 Change Language" onPress={actions.chooseLanguage} />
      <DebugListItem text="Proceed to next program phase" onPress={actions.proceed} />
      <DebugListItem text="Enable preview mode" onPress={actions.enablePreviewMode} />
      <DebugListItem text="Change old programs start date" onPress={() => setOverlay('start')} />
      <DebugListItem text="Force custom build number in requests" onPress={() => setOverlay('build')} />
      <DebugListItem text="Copy analytics logs" onPress={actions.copyAnalyticsLogs} />
      <DebugListItem text="Copy the update service's logs" onPress={actions.copyUpdateLogs} />
      <DebugListItem text="Check and Fetch Updates" onPress={actions.update} />
      <DebugListItem text="Debug Notifications" onPress={() => navigation.navigate(Names.DebugNotifications)} />
      <UpdateDetails />
      <StartDateOverlay isVisible={overlay === 'start'} close={closeOverlay} />
      <BuildNumberOverlay isVisible={overlay === 'build'} close={closeOverlay} />
    </ScrollView>
  );
}
