import type { Breadcrumb, CrashReporter, ReportScope, ReportUser } from './crashReport';

export type LocalReport = ReportScope & {
  at: number;
  message: string;
  error?: unknown;
  user: ReportUser | null;
  breadcrumbs: Breadcrumb[];
};

const KEPT = 100;

let user: ReportUser | null = null;
const breadcrumbs: Breadcrumb[] = [];

/** The latest reports, oldest first: the debug menu and the tests read them. */
export const localReports: LocalReport[] = [];

/** Keeps reports on the device: what serves while no address for them is set. */
export const localReporter: CrashReporter = {
  captureException: (error, scope) => keep({ ...scope, error, message: messageOf(error) }),
  captureMessage: (message, scope) => keep({ ...scope, message }),
  addBreadcrumb: (breadcrumb) => push(breadcrumbs, breadcrumb),
  setUser: (next) => {
    user = next;
  },
};

function keep(report: ReportScope & { message: string; error?: unknown }) {
  push(localReports, { ...report, at: Date.now(), user, breadcrumbs: [...breadcrumbs] });
  const line = `[Report] ${report.message}`;
  if (report.level === 'info' || report.level === 'warning') console.info(line);
  else console.error(line);
}

function push<Item>(list: Item[], item: Item) {
  list.push(item);
  if (list.length > KEPT) list.shift();
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));
