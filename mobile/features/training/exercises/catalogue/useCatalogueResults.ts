/*
 * Joins the paged database results with the cache of earlier answers. Until the first page has
 * been shown, a remembered answer to the same query stands in for the items and the count. Once
 * the pages have settled, their items are saved under the same key.
 */
import { useEffect, useState } from 'react';
import type { LocalExercisesQuery } from '#/db/exercises/queryLocalExercises';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { useExercisePages } from '../list/useExercisePages';
import {
  type DududaruResultsCacheEntry,
  loadDududaruResultsCacheEntry,
  saveDududaruResultsCacheEntry,
} from './catalogueCaches';

const LOCALE = 'en-US';

/** The catalogue's list for a query: until the database answers, as it was when the query was last asked. */
export function useCatalogueResults(query: LocalExercisesQuery) {
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const pages = useExercisePages(query);
  const { items, totalCount, shownQuery, isLoading } = pages;
  // The user is part of the key, so that one account isn't shown what another was answered.
  const queryKey = JSON.stringify([userId, query]);
  const [remembered, setRemembered] = useState<DududaruResultsCacheEntry | null>(null);

  const isFirst = shownQuery === null;
  useEffect(() => {
    if (!isFirst) return;
    let isWanted = true;
    void loadDududaruResultsCacheEntry(queryKey).then((entry) => isWanted && setRemembered(entry));
    return () => {
      isWanted = false;
    };
  }, [isFirst, queryKey]);

  useEffect(() => {
    if (isLoading) return;
    // Only searches that the person has stopped typing are worth keeping.
    const task = scheduleIdleTask(
      () =>
        void saveDududaruResultsCacheEntry({
          key: queryKey,
          localeCode: LOCALE,
          items: [...items],
          totalCount,
        }),
      1000,
    );
    // A new query or more items cancel the waiting save, so quick typing leaves no entry for each
    // letter.
    return task.cancel;
  }, [isLoading, items, queryKey, totalCount]);

  // The remembered entry may still be the previous query's while the next one loads, so its key is
  // compared first.
  return isFirst && remembered?.key === queryKey
    ? { ...pages, items: remembered.items, totalCount: remembered.totalCount }
    : pages;
}
