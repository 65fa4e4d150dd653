import type {
  RunPlanContentItem,
  RunPlanLink,
  RunPlanPage,
  RunPlanText,
} from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';

export interface RunPlanContent {
  /** By `runSessionKey`. */
  sessions: ReadonlyMap<string, RunPlanText>;
  /** By the phase's name. */
  phases: ReadonlyMap<string, RunPlanText>;
  pages: readonly RunPlanPage[];
  links: readonly RunPlanLink[];
}

const EMPTY: RunPlanContent = { sessions: new Map(), phases: new Map(), pages: [], links: [] };

/** What there is to read, by what it is about. What lacks its key or its address is left out. */
export function groupPlanContent(items: readonly RunPlanContentItem[]): RunPlanContent {
  if (items.length === 0) return EMPTY;
  const textsOf = (kind: RunPlanText['kind']) =>
    new Map(items.flatMap((item) => (item.kind === kind && item.key ? [[item.key, item] as const] : [])));
  return {
    sessions: textsOf('Session'),
    phases: textsOf('Phase'),
    pages: inOrder(items.flatMap((item) => (item.kind === 'Page' && item.contentDocumentId ? [item] : []))),
    links: inOrder(items.flatMap((item) => (item.kind === 'Link' && item.url ? [item] : []))),
  };
}

const inOrder = <Item extends RunPlanPage | RunPlanLink>(items: readonly Item[]) =>
  items.toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0));
