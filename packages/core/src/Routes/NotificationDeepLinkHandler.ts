import { fireEvent } from '@kelvo/analytics';
import { now } from '@kelvo/platform/clock';
import { openLink } from '@kelvo/platform/links';

import { getCurrentRoute, navigateTo, navigationRef } from './navigationService';
import { PersonalizedRecipesScreenNames, type RouteName, ScreenNames as Names } from './screenNames';

const LOOK_MS = 100;
const LOOKS = 50;

interface DeepLinkRoute {
  /** Must match the whole link. */
  pattern: RegExp;
  screenName: RouteName;
  /** The navigators that contain the screen, the outermost first. */
  within?: readonly RouteName[];
  extractParams?: (link: string, match: RegExpExecArray) => object;
  validate?: (params: object) => boolean;
}

const tabs = [Names.App, Names.TabNavigator] as const;

/** The links that the server puts into notifications. Links from outside the app have their own, shorter table in `linkTarget.ts`. */
const routes: readonly DeepLinkRoute[] = [
  { pattern: /^kelvo:\/\/dashboard$/, within: [...tabs, Names.DashboardStack], screenName: Names.Dashboard },
  { pattern: /^kelvo:\/\/$/, within: [...tabs, Names.DashboardStack], screenName: Names.Dashboard },
  { pattern: /^kelvo:\/\/program$/, within: tabs, screenName: Names.ProgramV2 },
  {
    pattern: /^kelvo:\/\/recipes$/,
    within: [...tabs, PersonalizedRecipesScreenNames.RecipeStack],
    screenName: PersonalizedRecipesScreenNames.RecipeList,
  },
  // Starts a new entry. The tab "Tracking" would be wrong: it is an empty page behind the plus button.
  { pattern: /^kelvo:\/\/tracking$/, within: [Names.App], screenName: Names.TrackingDeepLinkScreen },
  {
    pattern: /^kelvo:\/\/tracking\/overview$/,
    within: [...tabs, Names.TrackingOverviewsStack],
    screenName: Names.TrackingOverviews,
  },
  {
    pattern: /^kelvo:\/\/questionnaire\/([\w-]+)$/,
    within: [Names.App],
    screenName: Names.Questionnaire,
    extractParams: (_link, [, slug]) => ({ slug }),
  },
  { pattern: /^kelvo:\/\/check$/, within: [Names.App], screenName: Names.DiseaseMonitoringIntro },
  { pattern: /^kelvo:\/\/chat$/, within: [Names.App, Names.ChatStack], screenName: Names.Chat },
];

/** The study's control group has a reduced app. These are the paths to the screens that exist there. */
const controlGroupPaths: Partial<Record<RouteName, readonly RouteName[]>> = {
  Dashboard: [Names.ShamApp, Names.ShamAppDashboard],
  Chat: [Names.ShamApp, Names.ChatStack, Names.Chat],
  Questionnaire: [Names.ShamApp, Names.Questionnaire],
};

/** The page of a questionnaire with the questions, without its intro and results. */
const QUESTIONS = 'Questionnaire/Questions';

/** Screens that a link must not leave: the user would lose an answer or a text, or skip policies that they have to accept. */
const mustBeFinished = new Set<string | undefined>([
  Names.TrackingModal,
  QUESTIONS,
  Names.DiseaseMonitoringQuestionnaire,
  Names.PickGoals,
  Names.SetGoalReminder,
  Names.GoalsSummary,
  Names.ArticleFeedback,
  Names.PoliciesUpdateModal,
]);

/** Pages that follow the user's answers. A link that has waited would close a result that they haven't read, or answers that aren't sent. */
const followsAnswers = /^(Questionnaire|DiseaseMonitoringResults|FlareUpIntro)/;

/** The page that the user fills in after following a link to the given screen. While it is open, the link does nothing. */
const pageBehind: Partial<Record<RouteName, string>> = {
  [Names.TrackingDeepLinkScreen]: Names.TrackingModal,
  [Names.Questionnaire]: QUESTIONS,
  [Names.DiseaseMonitoringIntro]: Names.DiseaseMonitoringQuestionnaire,
};

const rootRoute = () => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state?.routes[state.index]?.name;
};

/** The name of the questionnaire that is open. */
const openSlug = () => {
  const page = navigationRef.getRootState()?.routes.at(-1)?.state?.routes.at(-1);
  return (page?.params as { slug?: string } | undefined)?.slug;
};

/** Whether the sign-in is complete, so that links may open screens. Stored tokens don't prove it: most users enter a password each time. */
export const isSignInComplete = (): boolean => {
  const root = rootRoute();
  return root === Names.App || root === Names.ShamApp || root === Names.PersonalizedRecipes;
};

const pause = () => new Promise((resolve) => setTimeout(resolve, LOOK_MS));

function whenFinished(open: () => void): void {
  if (!mustBeFinished.has(getCurrentRoute()?.name)) {
    open();
    return;
  }
  const stop = navigationRef.addListener('state', () => {
    const current = getCurrentRoute()?.name ?? '';
    if (!mustBeFinished.has(current) && !followsAnswers.test(current)) {
      stop();
      if (isSignInComplete()) {
        open();
      }
    }
  });
}

/** Opens a room of the support chat, after a tap on its notification. */
export const openChatRoom = (id: string): void =>
  whenFinished(() => navigateTo([rootRoute() === Names.ShamApp ? Names.ShamApp : Names.App, Names.ChatStack, Names.Chat], { id }));

export interface DeepLinkTestResult {
  matched: boolean;
  /** The source of the pattern that matched. */
  route?: string;
  params?: object;
  error?: string;
}

/** Opens the screens that the links in notifications lead to. */
export class NotificationDeepLinkHandler {
  readonly #routes = [...routes];

  registerRoute(route: DeepLinkRoute): void {
    this.#routes.push(route);
  }

  getRegisteredRoutes() {
    return this.#routes.map(({ pattern, screenName, within }) => ({ pattern: pattern.source, screenName, stackName: within?.at(-1) }));
  }

  /** Reports the tap to the analytics and opens the link. If no route matches, the system opens it. */
  async handleNotificationDeepLink(
    { url, notification_id, metadata }: { url: string; notification_id?: string; metadata?: object },
    deviceId?: string,
  ): Promise<boolean> {
    const params = {
      timestamp: now().toISOString(),
      ...(notification_id && { notification_id }),
      ...(deviceId && { device_id: deviceId }),
      metadata: { deep_link: url, ...metadata },
    };
    await fireEvent({ name: 'notification:notification.clicked', params }).catch(() => undefined);
    return this.open(url);
  }

  async open(url: string): Promise<boolean> {
    try {
      return (await this.parseAndNavigate(url)) || (await openLink(url));
    } catch {
      return false;
    }
  }

  /** Opens the screen of the first matching route. Resolves to false if none matches, or if the navigator isn't ready within 5 seconds. */
  async parseAndNavigate(url: string): Promise<boolean> {
    for (let looks = 0; !navigationRef.isReady(); looks += 1) {
      if (looks === LOOKS) {
        return false;
      }
      await pause();
    }
    for (const { pattern, screenName, within = [], extractParams, validate } of this.#routes) {
      const match = pattern.exec(url);
      const params = match && (extractParams?.(url, match) ?? {});
      if (params && validate?.(params) !== false) {
        const path = rootRoute() === Names.ShamApp ? controlGroupPaths[screenName] : [...within, screenName];
        const isThere = pageBehind[screenName] === getCurrentRoute()?.name && (!('slug' in params) || params.slug === openSlug());
        if (path && !isThere) {
          whenFinished(() => navigateTo(path, params));
        }
        return true;
      }
    }
    return false;
  }

  /** Returns which route a link matches, without opening it. */
  testDeepLink(url: string): DeepLinkTestResult {
    try {
      for (const { pattern, extractParams, validate } of this.#routes) {
        const match = pattern.exec(url);
        if (match) {
          const params = extractParams?.(url, match) ?? {};
          const isValid = validate?.(params) !== false;
          return { matched: true, route: pattern.source, params, ...(!isValid && { error: 'Validation failed' }) };
        }
      }
      return { matched: false };
    } catch (error) {
      return { matched: false, error: String(error) };
    }
  }
}
