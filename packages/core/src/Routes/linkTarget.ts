import { ScreenNames } from './screenNames';

const routes: Record<string, string | undefined> = {
  tracking: ScreenNames.TrackingDeepLinkScreen,
  program: ScreenNames.ProgramV2,
  dashboard: ScreenNames.Dashboard,
  questionnaire: ScreenNames.Questionnaire,
};

/** Doesn't use `URL`: browsers disagree about which part of a "kelvo://" link is the host. */
function linkSegments(link: string): string[] {
  const [, scheme = '', rest = ''] = /^([a-z][a-z\d+.-]*):\/*([^?#]*)/i.exec(link) ?? [];
  const segments = rest.split('/').filter(Boolean);
  return /^https?$/i.test(scheme) ? segments.slice(1) : segments;
}

interface LinkTarget {
  route: string;
  params?: { slug: string };
}

/** The screen that a link from outside the app opens. Undefined for unknown links, which are ignored. */
export function linkTarget(link: string | null | undefined): LinkTarget | undefined {
  const [first = '', slug] = linkSegments(link ?? '');
  const route = Object.hasOwn(routes, first) ? routes[first] : undefined;
  if (route === ScreenNames.Questionnaire && !slug) {
    return undefined; // the link doesn't say which questionnaire
  }
  return route ? { route, params: slug ? { slug } : undefined } : undefined;
}
