import { ScreenNames } from './screenNames';

const routes: Record<string, string | undefined> = {
  tracking: ScreenNames.TrackingDeepLinkScreen,
  program: ScreenNames.ProgramV2,
  dashboard: ScreenNames.Dashboard,
  questionnaire: ScreenNames.Questionnaire,
};

/** Browsers disagree on where the host of our own scheme ends, so it is read by hand. */
function linkSegments(link: string): string[] {
  const [, scheme = '', rest = ''] = /^([a-z][a-z\d+.-]*):\/*([^?#]*)/i.exec(link) ?? [];
  const segments = rest.split('/').filter(Boolean);
  return /^https?$/i.test(scheme) ? segments.slice(1) : segments;
}

interface LinkTarget {
  route: string;
  params?: { slug: string };
}

/** Where a link from outside leads; nowhere for most. */
export function linkTarget(link: string | null | undefined): LinkTarget | undefined {
  const [first = '', slug] = linkSegments(link ?? '');
  const route = Object.hasOwn(routes, first) ? routes[first] : undefined;
  if (route === ScreenNames.Questionnaire && !slug) {
    return undefined; // which one?
  }
  return route ? { route, params: slug ? { slug } : undefined } : undefined;
}
