import { initialLink, onLink } from '@kelvo/platform/links';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { linkTarget } from './linkTarget';
import { NotificationDeepLinkHandler } from './NotificationDeepLinkHandler';
import { getAndClearPendingDeepLink } from './pendingDeepLink';

/** A dashboard that is shown again must not repeat the start. */
let isLaunchLinkFollowed = false;

async function launchLink(): Promise<string | null> {
  if (isLaunchLinkFollowed) {
    return null;
  }
  isLaunchLinkFollowed = true;
  return initialLink();
}

/** Opens what links from outside ask for, while a dashboard is shown. */
export function useDeepLinks(): void {
  const navigation = useNavigation<NavigationProp<Record<string, object | undefined>>>();
  useEffect(() => {
    const open = (link: string | null) => {
      const target = linkTarget(link);
      if (target) {
        navigation.navigate(target.route, target.params);
      }
    };
    const stop = onLink(open);
    void launchLink().then(open);
    // What was tapped before the sign-in opens what its tap would have opened.
    void getAndClearPendingDeepLink().then((link) => (link ? new NotificationDeepLinkHandler().open(link) : false));
    return stop;
  }, [navigation]);
}
