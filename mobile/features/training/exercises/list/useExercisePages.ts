import { startTransition, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { type LocalExercisesQuery, queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { reporter } from '#/lib/reporting/reporter';
import { useCatalogueRevision } from './useCatalogueRevision';
import { joinResultPage, keepKnown, NO_RESULTS, type ResultList } from './resultList';

const PAGE_SIZE = 40;

type ExercisesQuery = Omit<LocalExercisesQuery, 'pageIndex' | 'pageSize'>;

interface Shown {
  /** The query that the list answers. */
  key: string | null;
  /** The catalogue's revision when it was asked. */
  revision: string;
  list: ResultList;
}

/**
 * The device's exercises for a query. The list of the last query stays until the next one is answered, and is asked
 * for again when exercises come or change.
 */
export function useExercisePages(query: ExercisesQuery) {
  const key = JSON.stringify(query);
  const [shown, setShown] = useState<Shown>({ key: null, revision: '', list: NO_RESULTS });
  const revision = useCatalogueRevision();
  const latest = useRef({ key, shown, isLoadingMore: false });
  useEffect(() => {
    latest.current = { ...latest.current, key, shown };
  });

  useEffect(() => {
    let isWanted = true;
    const { shown: before } = latest.current;
    // After a change, as many pages are read as before, so that a person who has scrolled down stays there.
    const pages = before.key === key ? Math.max(1, before.list.pageIndex) : 1;
    queryLocalExercises({ ...parseKey(key), pageIndex: 1, pageSize: pages * PAGE_SIZE }).then(
      (answer) => {
        if (!isWanted) return;
        const list = { ...joinResultPage(NO_RESULTS, 1, answer), pageIndex: pages };
        // The next key press doesn't wait until the rows of the last one are drawn.
        startTransition(() =>
          setShown((now) => ({
            key,
            revision,
            list: now.revision === revision ? keepKnown(list, now.list) : list,
          })),
        );
      },
      (failure: unknown) => reporter.captureException(failure),
    );
    return () => {
      isWanted = false;
    };
  }, [key, revision]);

  const loadMore = useCallback(() => {
    const { shown: before, isLoadingMore, key: wantedKey } = latest.current;
    if (isLoadingMore || !before.list.hasNext || before.key !== wantedKey) return;
    latest.current.isLoadingMore = true;
    const pageIndex = before.list.pageIndex + 1;
    queryLocalExercises({ ...parseKey(wantedKey), pageIndex, pageSize: PAGE_SIZE })
      .then((answer) =>
        setShown((now) =>
          now === before ? { ...now, list: joinResultPage(now.list, pageIndex, answer) } : now,
        ),
      )
      .catch((failure: unknown) => reporter.captureException(failure))
      .finally(() => {
        latest.current.isLoadingMore = false;
      });
  }, []);

  return {
    ...shown.list,
    /** What the list answers, which is not yet the query while that is being answered. */
    shownQuery: useMemo(() => (shown.key === null ? null : parseKey(shown.key)), [shown.key]),
    isLoading: shown.key !== key,
    loadMore,
  };
}

const parseKey = (key: string) => JSON.parse(key) as ExercisesQuery;
