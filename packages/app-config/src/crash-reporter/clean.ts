/**
 * Removes private data from crash reports. Failed requests contain tokens, codes, passwords, request bodies and health records. So only
 * the name, message and stack of an error are reported, plus the method, path and status of the request.
 */

type FailedRequest = { config?: { method?: string; url?: string }; response?: { status?: number }; code?: string };

/** Only values with these names are reported. All others are dropped, because they might contain private data. */
const harmlessNames = new Set(['step', 'status', 'statusCode', 'scheme', 'screen', 'type', 'count', 'platform', 'problem', 'section']);
const jwt = /eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const email = /[^\s@"'<>]+@[^\s@"'<>]+\.[a-z]{2,}/gi;

/** A word or a version, but no name of a disease, such as "ibd-main". */
const fixedPart = /^(?!(ibs|ibd|hb|disease)-)(v\d+|[a-z][a-zA-Z-]*)?$/;

const beginsWith = (names: string, prefix = '') => new RegExp(`^${prefix}(${names.trim().split(/\s+/).join('|')})`);

/*
 * Some requests, screens and controls exist for one disease only, and would tell it. So only those that all users have are reported by their
 * names, which begin with the following words. All others share one name.
 */
const commonPath = beginsWith(
  `auth feedback food-items journey medications notifications questionnaires recipes tracking
  programmes/(…/)?(articles|goal|module|quizzes|state|user-modal)`,
  '/?(api/)?(v\\d+/)?',
);
const commonScreen = beginsWith(`
  Achievements AppInfo Article Biometric Chat CodeEntry Dashboard Delete DeviceKey Edit Email Enter FoodInsights FoodItem Forgot
  Gesundheits Goal Health Ingredient Launch Login More Notification Onboarding Phone PickGoals Polic Privacy Profile Program
  Questionnaire Recipe Recovery Registration Reminder SetGoal ShowRecovery SlideArticle TherapyReport Tracking UpdatePassword Welcome`);
const commonControl = beginsWith(`
  alert article audio back chat checkbox close crop dashboard goal login medication profile program questionnaire quiz
  recipe registration reminder retry slider tab tracking video`);

/** Keeps only the fixed parts of a path. The others name the insurance number, the disease, the user's account or an article. */
export function cleanPath(url: string): string {
  const path = url
    .replace(/[?#].*$/, '')
    .replace(/^\w+:\/\/[^/]+/, '')
    .split('/')
    .map((part) => (fixedPart.test(part) ? part : '…'))
    .join('/');
  const isTable = path.endsWith('/csv/'); // exists only for the results of people with a bowel disease
  return commonPath.test(path) && !isTable ? path : '/…';
}

export const cleanScreen = (name: string): string => (commonScreen.test(name) ? name : 'Other');

/** The first word of a control's test id. The rest may name an answer, a disease or an insurance number, as in "checkbox_Fieber". */
export const cleanControl = (testId: string): string => (commonControl.test(testId) ? testId.replace(/[^a-z].*/is, '') : 'other');

export const cleanText = (text: string): string =>
  text
    .replace(jwt, '…')
    .replace(email, '…')
    .replace(/(https?:\/\/[^\s?#]+)[?#]\S*/g, '$1')
    .slice(0, 500);

const isFailedRequest = (error: object): error is FailedRequest => 'config' in error && ('response' in error || 'isAxiosError' in error);

/** A copy of the error without any properties that a library has added to it. */
export function cleanError(error: unknown): Error {
  if (!(error instanceof Error)) {
    return new Error(typeof error === 'string' ? cleanText(error) : 'Something that is no error was thrown');
  }
  // The message of a parser quotes the text that it could not read.
  const message = error instanceof SyntaxError ? error.message.replace(/["'`].*/s, '…') : error.message;
  const clean = new Error(cleanText(message));
  clean.name = error.name;
  clean.stack = error.stack?.replace(error.message, clean.message);
  return clean;
}

/** Keeps only numbers, booleans and short texts with harmless names, and adds the facts about a failed request. */
export function cleanExtra(extra: Record<string, unknown> = {}, error?: unknown): Record<string, string | number | boolean> {
  const facts: Record<string, string | number | boolean> = {};
  for (const [name, value] of Object.entries(extra)) {
    if (!harmlessNames.has(name)) {
      continue;
    }
    if (typeof value === 'number' || typeof value === 'boolean') {
      facts[name] = value;
    } else if (typeof value === 'string') {
      facts[name] = cleanText(value);
    }
  }
  if (typeof error === 'object' && error && isFailedRequest(error)) {
    const { config, response } = error;
    facts.method = (config?.method ?? 'get').toUpperCase();
    facts.path = cleanPath(config?.url ?? '');
    facts.status = response?.status ?? 0;
  }
  return facts;
}
