import { useEffect, useState } from 'react';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const keyOf = (flag: string, accountId: string) => `@corvanta/coaching/${flag}/${accountId}`;

/** Marks that a coach sets once, such as a step of the checklist that is done. They are never taken back. */
export const readCoachAccountFlag = (flag: string, accountId: string): Promise<boolean> =>
  keyValueStore.get(keyOf(flag, accountId)).then(
    (stored) => stored === 'true',
    () => false,
  );

export const setCoachAccountFlag = (flag: string, accountId: string): Promise<void> =>
  keyValueStore.set(keyOf(flag, accountId), 'true').catch(reportUnexpected);

/** The mark, null until it has been read, and the function that sets it. */
export function useCoachAccountFlag(flag: string, accountId: string | null) {
  const key = accountId === null ? null : keyOf(flag, accountId);
  const [known, setKnown] = useState<{ key: string; value: boolean } | null>(null);
  useEffect(() => {
    if (accountId === null) return undefined;
    let isWanted = true;
    const own = keyOf(flag, accountId);
    void readCoachAccountFlag(flag, accountId).then((value) => {
      // A mark that was set meanwhile is newer than what was read.
      if (isWanted) setKnown((held) => (held?.key === own && held.value ? held : { key: own, value }));
    });
    return () => {
      isWanted = false;
    };
  }, [accountId, flag]);
  const mark = () => {
    if (key === null || accountId === null) return;
    setKnown({ key, value: true });
    void setCoachAccountFlag(flag, accountId);
  };
  return [known !== null && known.key === key ? known.value : null, mark] as const;
}
