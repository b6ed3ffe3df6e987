import * as Sentry from '@sentry/react';

import { type CrashReport, type CrashReportOptions } from './report';

/** Cleans every text inside a value, at any depth. */
function cleanAll<Value>(value: Value, cleanText: (text: string) => string): Value {
  if (typeof value === 'string') {
    return cleanText(value) as Value;
  }
  if (Array.isArray(value)) {
    return value.map((item: unknown) => cleanAll(item, cleanText)) as Value;
  }
  if (typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, cleanAll(item, cleanText)])) as Value;
  }
  return value;
}

/** The address of a traced request may name an insurance number, a disease or the user's account. So only its cleaned path is sent. */
function withCleanAddress(attributes: Record<string, unknown>, cleanPath: (path: string) => string) {
  const { 'url.full': _address, 'browser.script.invoker': _script, 'url.path': path, ...others } = attributes;
  return typeof path === 'string' ? { ...others, 'url.path': cleanPath(path) } : others;
}

export function start(options: CrashReportOptions & { dsn: string }): void {
  const { dsn, environment, debug, tracesSampleRate, tracePropagationTargets, cleanText, cleanPath } = options;
  Sentry.init({
    dsn,
    environment,
    debug,
    tracesSampleRate,
    tracePropagationTargets,
    // The default integrations record the texts of clicked elements, the URLs of requests and the console's output.
    defaultIntegrations: false,
    integrations: [
      Sentry.dedupeIntegration(),
      Sentry.browserTracingIntegration({
        instrumentPageLoad: false,
        instrumentNavigation: false,
        instrumentBfcacheRestore: false,
        webVitals: { ignore: ['cls', 'inp', 'lcp'] }, // these metrics name elements on the screen
      }),
    ],
    dataCollection: {
      userInfo: false,
      cookies: false,
      httpHeaders: false,
      httpBodies: [],
      urlQueryParams: false,
      stackFrameVariables: false,
    },
    enhanceFetchErrorMessages: false,
    beforeSend: (event) => cleanAll(event, cleanText),
    beforeSendSpan: (span) => cleanAll({ ...span, attributes: withCleanAddress(span.attributes, cleanPath) }, cleanText),
  });
}

export function send({ error, facts }: CrashReport): void {
  Sentry.captureException(error, { extra: facts });
}

export function addStep(category: string, message: string): void {
  Sentry.addBreadcrumb({ category, message });
}

export function screenChanged(name: string): void {
  addStep('navigation', name);
  const client = Sentry.getClient();
  if (client) {
    Sentry.startBrowserTracingNavigationSpan(client, { name, op: 'navigation' });
  }
}
