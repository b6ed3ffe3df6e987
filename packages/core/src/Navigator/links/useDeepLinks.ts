/*
 * Turns a link into a route of the app and navigates there. The link is cut into segments, the
 * first picks the route from a fixed table, and the second, if there is one, becomes the slug.
 * Unknown, empty or missing links lead nowhere.
 */
import { initialLink, onLink } from '@kelvo/platform/links';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { ScreenNames } from '../../Routes';

const routes: Record<string, string | undefined> = {
  tracking: ScreenNames.TrackingDeepLinkScreen,
  program: ScreenNames.ProgramV2,
  dashboard: ScreenNames.Dashboard,
  questionnaire: ScreenNames.Questionnaire,
};

/** Browsers disagree on where the host of our own scheme ends, so it is read by hand. */
export function linkSegments(link: string): string[] {
  const [, scheme = '', rest = ''] = /^([a-z][a-z\d+.-]*):\/*([^?#]*)/i.exec(link) ?? [];
  const segments = rest.split('/').filter(Boolean);
  return /^https?$/i.test(scheme) ? segments.slice(1) : segments;
}

export interface LinkTarget {
  route: string;
  params?: { slug: string };
}

export function linkTarget(link: string | null | undefined): LinkTarget | undefined {
  const [first = '', slug] = linkSegments(link ?? '');
  // Without the own-key check, a first segment such as "constructor" would find a member inherited
  // from Object.prototype.
  const route = Object.hasOwn(routes, first) ? routes[first] : undefined;
  return route ? { route, params: slug ? { slug } : undefined } : undefined;
}

/** Opens what links from outside ask for, while a dashboard is shown. */
export function useDeepLinks(): void {
  const navigation = useNavigation<{ navigate: (route: string, params?: object) => void }>();
  useEffect(() => {
    const open = (link: string | null) => {
      const target = linkTarget(link);
      if (target) {
        navigation.navigate(target.route, target.params);
      }
    };
    const stop = onLink(open);
    initialLink().then(open, () => undefined);
    return stop;
  }, [navigation]);
}
