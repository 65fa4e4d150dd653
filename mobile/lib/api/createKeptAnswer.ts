import { useEffect } from 'react';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/**
 * Keeps the last answer to a question that a page begins with, so that the next start shows it until the server has
 * answered anew. It belongs to whoever asked: nobody else on this device sees it.
 */
export function createKeptAnswer<Answer extends object>(
  key: string,
  isAnswer: (stored: unknown) => stored is Answer,
) {
  const kept = createPersonalStore<Answer | null>(
    null,
    personalJson(key, (stored) => (isAnswer(stored) ? stored : null)),
  );
  return {
    whenRead: kept.whenRead,
    /** Gives the kept answer while there is no newer one. */
    use(newest: Answer | undefined): Answer | undefined {
      const last = useExternalStore(kept);
      useEffect(() => {
        // What can't be kept is asked for at the next start.
        if (newest) kept.update(() => newest).catch(reportUnexpected);
      }, [newest]);
      return newest ?? last ?? undefined;
    },
  };
}
