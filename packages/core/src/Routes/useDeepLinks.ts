import { initialLink, onLink } from '@kelvo/platform/links';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { linkTarget } from './linkTarget';
import { NotificationDeepLinkHandler } from './NotificationDeepLinkHandler';
import { getAndClearPendingDeepLink } from './pendingDeepLink';

/** The link that started the app is opened only once, even if the dashboard is mounted again. */
let isLaunchLinkFollowed = false;

async function launchLink(): Promise<string | null> {
  if (isLaunchLinkFollowed) {
    return null;
  }
  isLaunchLinkFollowed = true;
  return initialLink();
}

/** Opens links from outside the app while a dashboard is mounted. */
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
    // A notification that was tapped before the sign-in is opened now, like any other.
    void getAndClearPendingDeepLink().then((link) => (link ? new NotificationDeepLinkHandler().open(link) : false));
    return stop;
  }, [navigation]);
}
