import { useEffect, useState } from 'react';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** All first steps, or one that nothing else remembers. */
type Starter = 'checklist' | 'chat';

/** Whether somebody is done with the first steps in a squad. Null until that has been read. */
export function useStarterFlag(userId: string | undefined, squadId: string, of: Starter = 'checklist') {
  const key = `corvanta.squad-starter-${of}.v1.${userId ?? 'anonymous'}.${squadId}`;
  const [read, setRead] = useState<{ key: string; isDone: boolean } | null>(null);
  useEffect(() => {
    let isCurrent = true;
    const take = (isDone: boolean) => {
      if (isCurrent) setRead({ key, isDone });
    };
    keyValueStore.get(key).then(
      (stored) => take(stored === '1'),
      () => take(false),
    );
    return () => {
      isCurrent = false;
    };
  }, [key]);
  return {
    isDone: read?.key === key ? read.isDone : null,
    finish: () => {
      setRead({ key, isDone: true });
      // If it can't be kept, the steps are offered once more.
      keyValueStore.set(key, '1').catch(reportUnexpected);
    },
  };
}
