/** Small, harmless pieces of information that go with a report. */
export type Facts = Record<string, string | number | boolean>;

export interface CrashReport {
  time: number;
  error: Error;
  facts: Facts;
}

export interface CrashReportOptions {
  /** The service that collects the reports. Without one they stay on the phone. */
  dsn?: string;
  environment: string;
  debug: boolean;
  tracesSampleRate: number;
  /** Requests to these addresses carry the headers that connect them with the server's own reports. */
  tracePropagationTargets: (string | RegExp)[];
  /** Nothing is kept or sent before it went through these two. */
  cleanError: (error: unknown) => Error;
  cleanText: (text: string) => string;
}
