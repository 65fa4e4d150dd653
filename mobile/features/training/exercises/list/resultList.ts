import type { Pagination } from '@corvanta/shared/src/api/client';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';

/** The pages of a query so far, joined. */
export interface ResultList {
  items: readonly ExerciseListItem[];
  totalCount: number;
  hasNext: boolean;
  /** The last page in it, from 1. */
  pageIndex: number;
}

export const NO_RESULTS: ResultList = { items: [], totalCount: 0, hasNext: false, pageIndex: 0 };

interface PageAnswer {
  items?: readonly ExerciseListItem[];
  pagination?: Partial<Pagination>;
}

/** The first page begins the list anew; a later one adds what the list lacks. */
export function joinResultPage(
  list: ResultList,
  pageIndex: number,
  { items = [], pagination = {} }: PageAnswer,
): ResultList {
  const { totalCount = 0, currentPage = 0, totalPages = 0, hasNext = currentPage < totalPages } = pagination;
  return {
    items: pageIndex === 1 ? items : [...list.items, ...withoutKnown(items, list.items)],
    totalCount,
    hasNext,
    pageIndex,
  };
}

/** What the last list held already stays the same object, so that its row is not drawn again. */
export function keepKnown(list: ResultList, before: ResultList): ResultList {
  const known = new Map(before.items.map((item) => [item.exerciseCode, item]));
  const items = list.items.map((item) => (item.exerciseCode && known.get(item.exerciseCode)) || item);
  return { ...list, items };
}

function withoutKnown(items: readonly ExerciseListItem[], known: readonly ExerciseListItem[]) {
  const codes = new Set(known.map(({ exerciseCode }) => exerciseCode));
  return items.filter(({ exerciseCode }) => {
    if (!exerciseCode) return true;
    const isNew = !codes.has(exerciseCode);
    codes.add(exerciseCode);
    return isNew;
  });
}
