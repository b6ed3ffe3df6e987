/*
 * Lets a tester type a build number and keeps it in the plain store under a fixed key. The text
 * lives here, while the overlay only shows it and reports changes.
 */
import { CUSTOM_BUILD_KEY } from '@kelvo/app-config/constants';
import { alert } from '@kelvo/platform/alerts';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useState } from 'react';

import { DebugOverlay } from './DebugOverlay';

/** Overrides the build number that requests send to the server, from the next start on. */
export function BuildNumberOverlay({ isVisible, close }: { isVisible: boolean; close: () => void }) {
  const [build, setBuild] = useState('');
  const update = () => {
    // A typed number is stored, and an empty field removes the key, which matches the two titles
    // of the button.
    void (build ? plainStore.set(CUSTOM_BUILD_KEY, build) : plainStore.remove(CUSTOM_BUILD_KEY)).catch(() => undefined);
    close();
    alert('Success', `Set custom build number to: ${build}, please restart the app`);
  };
  return (
    <DebugOverlay
      isVisible={isVisible}
      label="Custom Build Number"
      testID="debug_build_number"
      value={build}
      onChangeText={setBuild}
      updateTitle={build ? 'Update' : 'Reset to Default'}
      update={update}
      close={close}
    />
  );
}
