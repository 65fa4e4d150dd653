import { useMemo } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { coachDrafts, keepCoachDraft } from './coachDrafts';

type Change<Draft> = Draft | null | ((current: Draft | null) => Draft | null);

/** One unfinished piece of writing. `read` makes nothing of what an older version has kept in another way. */
export function useCoachDraft<Draft>(key: string, read: (stored: unknown) => Draft | null) {
  const stored = useExternalStore(coachDrafts)[key];
  const draft = useMemo(() => read(stored), [read, stored]);
  return useMemo(
    () => ({
      draft,
      setDraft: (change: Change<Draft>) => {
        // Two changes in a row build on each other, not on what was drawn last.
        const current = read(coachDrafts.getSnapshot()[key]);
        void keepCoachDraft(key, change instanceof Function ? change(current) : change);
      },
    }),
    [draft, key, read],
  );
}
