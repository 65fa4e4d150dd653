import type { RunPlanContentItem } from '@corvanta/shared/src/running/RunPlanContentItem';
import { useMemo } from 'react';
import { useGetRunningPlanContent } from '#/lib/api/hooks/useGetRunningPlanContent.generated';
import { useAuth } from '#/lib/session/useAuth';

export interface RunPlanContent {
  /** By `runSessionKey`. */
  sessions: ReadonlyMap<string, RunPlanContentItem>;
  /** By the phase's name. */
  phases: ReadonlyMap<string, RunPlanContentItem>;
}

const ONCE_IN_MS = 300_000;
const NONE: readonly RunPlanContentItem[] = [];

/** What there is to read about the runs and weeks of a plan. Nothing until it has arrived. */
export function useRunPlanContent(planKey: string): RunPlanContent {
  const { isAuthenticated } = useAuth();
  const { data: answer } = useGetRunningPlanContent(
    { planKey },
    { shouldFetch: isAuthenticated, query: { revalidateOnFocus: false, dedupingInterval: ONCE_IN_MS } },
  );
  const items = answer?.data ?? NONE;
  return useMemo(() => {
    const ofKind = (kind: RunPlanContentItem['kind']) =>
      new Map(items.filter((item) => item.kind === kind && item.key).map((item) => [item.key, item]));
    return { sessions: ofKind('Session'), phases: ofKind('Phase') };
  }, [items]);
}
