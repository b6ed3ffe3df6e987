import { ENGLISH_FAQ_URL, GERMAN_HEALTH_APP_FAQ, helpURL } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { openLink } from '@kelvo/platform/links';

import { useIntl } from '../../Language';
import { Snackbar } from './Snackbar';

const stay = () => undefined;

/** Opens a URL. Only a refusal is reported as an error: if the system can't open the URL, users see that nothing has opened. */
async function open(url: string): Promise<void> {
  const isOpened = await openLink(url).catch(() => true);
  if (!isOpened) {
    const [, scheme = 'none'] = /^\s*([a-z][a-z\d+.-]*):/i.exec(url) ?? [];
    SentryUtil.captureException(new Error('An outside address was refused'), { extra: { scheme: scheme.toLowerCase() } });
  }
}

export interface LeaveAppSnackbarProps {
  isOpen: boolean;
  /** The outside address that the user is about to follow. For a German help page, the English app opens the English version. */
  url: string;
  onClose: () => void;
}

/** Asks before a link leads out of the app, because the app is a certified medical device. The question stays until the user decides. */
export function LeaveAppSnackbar({ isOpen, url, onClose }: LeaveAppSnackbarProps) {
  const { formatMessage, locale } = useIntl();
  const actions = [
    { label: formatMessage({ id: 'snackbar.dismiss', defaultMessage: 'Dismiss' }), onPress: onClose },
    {
      label: formatMessage({ id: 'snackbar.moreInformations', defaultMessage: 'Information' }),
      onPress: () => {
        void open(locale === 'en' ? ENGLISH_FAQ_URL : GERMAN_HEALTH_APP_FAQ);
      },
    },
    {
      label: formatMessage({ id: 'snackbar.continue', defaultMessage: 'CONTINUE' }),
      onPress: () => {
        void open(helpURL(url, locale));
        onClose();
      },
    },
  ];
  return (
    <Snackbar isVisible={isOpen} onDismiss={stay} actions={actions}>
      {formatMessage({ id: 'snackbar.youLeftHealthApp', defaultMessage: 'You are leaving our medical device.' })}
    </Snackbar>
  );
}
