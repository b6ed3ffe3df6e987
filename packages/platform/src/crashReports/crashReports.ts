import { nowMs } from '../clock';
import type * as SentryClient from './sentryClient';
import { type CrashReport, type CrashReportOptions, type Facts } from './report';

type Client = typeof SentryClient;

const mostKept = 50;
let kept: CrashReport[] = [];
let options: CrashReportOptions | undefined;
let client: Promise<Client> | undefined;

function withClient(use: (loaded: Client) => void) {
  client?.then(use, () => undefined); // the client could not be downloaded, for instance offline: reports stay in `kept`
}

function capture(error: unknown, facts: Facts = {}): void {
  const clean = options?.cleanError(error) ?? new Error('Reported before the crash reporter was started');
  const report = { time: nowMs(), error: clean, facts };
  kept = [...kept, report].slice(-mostKept);
  withClient((loaded) => {
    loaded.send(report);
  });
}

/** Call this once per run; later calls change nothing. */
function start(chosen: CrashReportOptions): void {
  if (options) {
    return;
  }
  options = chosen;
  globalThis.window?.addEventListener('error', ({ error, message }) => {
    capture(error ?? message, { uncaught: true });
  });
  globalThis.window?.addEventListener('unhandledrejection', ({ reason }) => {
    capture(reason, { uncaught: true });
  });
  if (chosen.dsn) {
    const { dsn } = chosen;
    client = import('./sentryClient').then((loaded) => {
      loaded.start({ ...chosen, dsn });
      return loaded;
    });
  }
}

export const crashReports = {
  start,
  capture,
  /** Records a step that may have led to a crash, such as a touch. */
  addStep(category: string, message: string): void {
    const text = options?.cleanText(message);
    if (text !== undefined) {
      withClient((loaded) => {
        loaded.addStep(category, text);
      });
    }
  },
  screenChanged(name: string): void {
    withClient((loaded) => {
      loaded.screenChanged(name);
    });
  },
  /** The latest reports, for tests and the debug screen. */
  list(): readonly CrashReport[] {
    return kept;
  },
};
