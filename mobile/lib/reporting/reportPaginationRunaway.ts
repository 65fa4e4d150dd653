import { reporter } from './reporter';

type PaginationRunaway = {
  /** Which list. */
  surface: string;
  /** What asked for more. */
  source: string;
  requestedPage: number;
  renderedItems: number;
  [detail: string]: unknown;
};

/** A list that keeps asking for pages without drawing rows. All reports of one list are grouped together. */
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
