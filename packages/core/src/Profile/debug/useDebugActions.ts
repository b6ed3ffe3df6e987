/*
 * Supplies the handlers for the debug screen's buttons, which work on the store, the local
 * database, the clipboard and the update service. Most report their outcome in an alert, since
 * they return nothing the screen could wait for. The update action goes through checkForUpdate,
 * which also downloads, and then leaves the reload to the tester. The two log actions collect
 * their text at the moment of the tap and pass it to copy.
 */
import { getAnalyticsLogs } from '@kelvo/analytics';
import { privacyPolicyVersion } from '@kelvo/app-config/constants';
import { errorText } from '@kelvo/app-config/texts';
import { localDatabase } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { clipboard } from '@kelvo/platform/clipboard';
import { updates } from '@kelvo/platform/updates';
import { useDispatch } from 'react-redux';

import { accountInfoUpdate } from '../../Account';
import { enablePreviewMode, programProceedInit } from '../../Articles';
import { changeLanguage } from '../model/changeLanguage';
import { checkForUpdate, updateLog } from './updateLog';
import { copy } from './copy';

const languages = [
  { code: 'de', text: '🇩🇪 Deutsch', name: 'German' },
  { code: 'en', text: '🇬🇧 English', name: 'English' },
] as const;

function chooseLanguage() {
  const answers = languages.map(({ code, text, name }) => ({
    text,
    // The name is used only in the error message, while the button shows text in the language
    // itself.
    onPress: () =>
      void changeLanguage(code).catch((error: unknown) => alert('Error', `Failed to set language to ${name}, ${errorText(error)}`)),
  }));
  alert('Select Language', 'Choose your preferred language', [...answers, { text: 'Cancel', style: 'cancel' }], { cancelable: true });
}

async function update() {
  if (!updates.available) {
    alert('Updates Unavailable', 'The update module is not available.');
    return;
  }
  // This alert isn't awaited, so the check starts while it is showing.
  alert('Checking for updates...', 'Please wait');
  try {
    const { isAvailable, report } = await checkForUpdate();
    if (isAvailable) {
      // The new version has already been fetched here, so reloading is all that is left. Cancel
      // leaves the running code as it is.
      alert('Update Check Complete', report, [
        { text: 'Reload App', onPress: () => void updates.reload() },
        { text: 'Cancel', style: 'cancel' },
      ]);
    } else {
      await clipboard.write(report).catch(() => undefined); // the alert below shows the report, too
      alert('Update Check Complete', report);
    }
  } catch (error) {
    alert('Error', `Failed to check/fetch updates: ${errorText(error)}`);
  }
}

/** The actions on the debug screen, for testers and staff. */
export function useDebugActions(programType: string) {
  const dispatch = useDispatch();
  return {
    chooseLanguage,
    // Nothing needs to be caught here, because update turns a failed check or download into an
    // alert.
    update: () => void update(),
    /** The error isn't caught, to test how the app handles unexpected errors. */
    crash: () => {
      throw new Error('Test Crash');
    },
    // Stores the version just below the current one: if the current version is 3, 2 is recorded as
    // accepted.
    resetPrivacyPolicyVersion: () => dispatch(accountInfoUpdate({ acceptedPrivacyVersion: privacyPolicyVersion - 1 })),
    proceed: () => {
      // The query takes online programs whose disease equals programType, and the first match is
      // used. Without a match the index gives undefined, which leads to the error alert.
      const program = localDatabase.objects('Program').filtered('online == true AND disease == $0', programType)[0];
      if (program) {
        dispatch(programProceedInit(program.id));
        alert('Success', 'Proceeded to next program phase in all the programs');
      } else {
        alert('Error', "Couldn't find the program!");
      }
    },
    enablePreviewMode: () => {
      dispatch(enablePreviewMode());
      alert('Preview Mode', 'Preview mode enabled!');
    },
    copyAnalyticsLogs: () => void copy(getAnalyticsLogs(), 'Analytics logs copied to clipboard!'),
    // The second handler covers only a failure to read the logs. Copying runs in the first
    // handler, and copy shows its own errors.
    copyUpdateLogs: () =>
      void updateLog().then(
        (log) => copy(log, 'Update logs copied to clipboard!'),
        (error: unknown) => alert('Error', `Failed to read the update service's logs: ${errorText(error)}`),
      ),
  };
}
