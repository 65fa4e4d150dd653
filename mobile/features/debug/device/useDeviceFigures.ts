import { useEffect, useState } from 'react';
import { readDeviceFigures } from '#/db/readDeviceFigures';
import { useSyncState } from '#/db/sync/useSyncState';
import { getExerciseCacheSeedVersionInfo } from '#/features/training/exercise-cache/seedRecord';

async function readAll() {
  const [figures, seeded] = await Promise.all([readDeviceFigures(), getExerciseCacheSeedVersionInfo()]);
  return { figures, seeded };
}

/** What the device holds, read anew after each sync and whenever `reload` is called. */
export function useDeviceFigures() {
  const [read, setRead] = useState<Awaited<ReturnType<typeof readAll>> | null>(null);
  const { kind } = useSyncState();
  useEffect(() => {
    if (kind === 'running') return;
    readAll().then(setRead, () => {}); // the last figures stay
  }, [kind]);
  return {
    figures: read?.figures ?? null,
    seeded: read?.seeded ?? null,
    reload: () => readAll().then(setRead),
  };
}
