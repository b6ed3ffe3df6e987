import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { InfoBlock } from '../../../../UI/forms';

/** Explains why a user of this device has to sign in again. */
export function ReloginNote() {
  const formatMessage = useFormatMessage();
  return (
    <InfoBlock
      header={formatMessage({ id: 'onboarding.automatic.logout.explanation.title' })}
      title={formatMessage({ id: 'onboarding.automatic.logout.explanation.message' })}
      style={{ marginTop: getTheme().spacing.sm }}
    />
  );
}
