import { BODY_SCAN_POLL_MS, getPhysiqueScore, hasPendingBodyScan } from '@corvanta/shared/src/body/bodyScans';
import { isGrowing } from '@corvanta/shared/src/nutrition-target/weightAdvice';
import { useMemo } from 'react';
import { useGetCreatorProfileBodyScans } from '#/lib/api/hooks/useGetCreatorProfileBodyScans.generated';
import { useUserSetting } from '#/lib/session/userSettings';

/** The person's scans, read again and again while the server looks at one. */
export const useBodyScans = () =>
  useGetCreatorProfileBodyScans('me', {
    query: { refreshInterval: (latest) => (hasPendingBodyScan(latest) ? BODY_SCAN_POLL_MS : 0) },
  });

/** Nobody under age is asked for photos of their body. */
export function useOffersScans(): boolean {
  const age = useUserSetting('age') ?? null;
  return age === null || !isGrowing({ age });
}

/** The physique scores by weigh-in. */
export function usePhysiqueScores() {
  const { data, mutate } = useBodyScans();
  const scans = data?.data?.scans;
  const scores: ReadonlyMap<string, number> = useMemo(
    () =>
      new Map(
        scans?.flatMap((scan) => {
          const score = getPhysiqueScore(scan);
          return score === undefined ? [] : [[scan.weightLogId, score]];
        }),
      ),
    [scans],
  );
  return { scores, refresh: () => mutate() };
}
