/** Small, harmless pieces of information that go with a report. */
export type Facts = Record<string, string | number | boolean>;

export interface CrashReport {
  time: number;
  error: Error;
  facts: Facts;
}

export interface CrashReportOptions {
  /** The address of the service that collects the reports. When omitted, the reports stay on the phone. */
  dsn?: string;
  environment: string;
  debug: boolean;
  tracesSampleRate: number;
  /** Requests to these addresses carry headers that connect them with the server's own reports. */
  tracePropagationTargets: (string | RegExp)[];
  /** `cleanError` removes personal data from errors before they are kept, `cleanText` from all texts before they are sent. */
  cleanError: (error: unknown) => Error;
  cleanText: (text: string) => string;
  /** Removes personal data from the path of a traced request. */
  cleanPath: (path: string) => string;
}
