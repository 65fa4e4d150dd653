import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useCallback, useEffect } from 'react';
import { useStorePart } from '#/hooks/useStorePart';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What is being written, for each squad and, under an empty name, for all followers. */
const texts = createPersonalStore<Record<string, string>>(
  {},
  personalJson('cv-post-texts', (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored)).flatMap(([id, text]) =>
        typeof text === 'string' ? [[id, text]] : [],
      ),
    ),
  ),
);

/** The text of a new post. It is still there after the app was cut off, and gone once its screen is left. */
export function usePostText(squadId = '') {
  const text = useStorePart(texts, (all) => all[squadId] ?? '');
  const setText = useCallback(
    (next: string) => {
      texts
        .update(({ [squadId]: _former, ...others }) => (next ? { ...others, [squadId]: next } : others))
        .catch(reportUnexpected); // a full device can't keep it; it can be posted all the same
    },
    [squadId],
  );
  useEffect(() => () => setText(''), [setText]);
  return { text, setText };
}
