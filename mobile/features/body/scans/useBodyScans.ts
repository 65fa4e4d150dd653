import { BODY_SCAN_POLL_MS, getPhysiqueScore, hasPendingBodyScan } from '@corvanta/shared/src/body/bodyScans';
import { useMemo } from 'react';
import { useGetCreatorProfileBodyScans } from '#/lib/api/hooks/useGetCreatorProfileBodyScans.generated';

/** The person's scans, read again and again while the server looks at one. */
export const useBodyScans = () =>
  useGetCreatorProfileBodyScans('me', {
    query: { refreshInterval: (latest) => (hasPendingBodyScan(latest) ? BODY_SCAN_POLL_MS : 0) },
  });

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
