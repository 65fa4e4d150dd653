export type ReportLevel = 'info' | 'warning' | 'error';

/** What a report says besides the failure: tags to search by, details, and what decides its group. */
export type ReportScope = {
  level?: ReportLevel;
  tags?: Record<string, string>;
  contexts?: Record<string, Record<string, unknown>>;
  extra?: Record<string, unknown>;
  fingerprint?: string[];
};

/** An earlier event, sent with the next report. */
export type Breadcrumb = {
  category: string;
  message: string;
  level?: ReportLevel;
  data?: Record<string, unknown>;
};

/** The person whom later reports belong to. */
export type ReportUser = { id?: string; username?: string; email?: string };

export type CrashReporter = {
  captureException: (error: unknown, scope?: ReportScope) => void;
  captureMessage: (message: string, scope?: ReportScope) => void;
  addBreadcrumb: (breadcrumb: Breadcrumb) => void;
  /** Null when nobody is signed in. */
  setUser: (user: ReportUser | null) => void;
};
