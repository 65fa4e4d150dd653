import type { RunPlanContentItem } from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';
import { useMemo } from 'react';
import { useGetRunningPlanContent } from '#/lib/api/hooks/useGetRunningPlanContent.generated';
import { useAuth } from '#/lib/session/useAuth';
import { groupPlanContent, type RunPlanContent } from './groupPlanContent';

const ONCE_IN_MS = 300_000;
const NONE: readonly RunPlanContentItem[] = [];

/** What there is to read beside a plan. Nothing until it has arrived. */
export function useRunPlanContent(planKey: string): RunPlanContent {
  const { isAuthenticated } = useAuth();
  const { data: answer } = useGetRunningPlanContent(
    { planKey },
    { shouldFetch: isAuthenticated, query: { revalidateOnFocus: false, dedupingInterval: ONCE_IN_MS } },
  );
  const items = answer?.data ?? NONE;
  return useMemo(() => groupPlanContent(items), [items]);
}
