import { reporter } from './reporter';

type PaginationRunaway = {
  /** The list's name. */
  surface: string;
  /** What asked for the next page. */
  source: string;
  requestedPage: number;
  renderedItems: number;
  [detail: string]: unknown;
};

/** Reports a list that keeps asking for pages without drawing rows. Reports of the same list are grouped. */
export function reportPaginationRunaway(runaway: PaginationRunaway) {
  const { surface, source, requestedPage, renderedItems } = runaway;
  reporter.captureMessage(
    `Pagination ceiling hit on ${surface}: requested page ${requestedPage} with only ${renderedItems} rows rendered`,
    {
      level: 'warning',
      tags: { 'pagination.surface': surface, 'pagination.source': source },
      contexts: { pagination: runaway },
      fingerprint: ['pagination', 'runaway', surface],
    },
  );
}
