import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { decodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { runPlanProblem } from '@corvanta/shared/src/activity/run-plans/validateRunPlan';
import type { RunPlanDocument } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import { useMemo } from 'react';
import { useGetMyRunningPlan } from '#/lib/api/hooks/useGetMyRunningPlan.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useLocalRunPlan } from './localRunPlan';

export type ShownPlan =
  | { at: 'reading' }
  /** The person's own, if they have one. */
  | { at: 'own'; document: RunPlanDocument | null }
  /** One of a link, or one that the server keeps beside the person's own. `reload` gets that anew. */
  | {
      at: 'other';
      document: RunPlanDocument;
      saved?: ServerRunPlan | undefined;
      reload: () => Promise<unknown>;
    }
  | { at: 'failed'; message: Phrase; retry?: () => void };

/** The plan that the screen was opened for: a link's, one that the server keeps, or the person's own. */
export function useShownPlan(linkedKey: string, savedPlanId: string): ShownPlan {
  const { isAuthenticated } = useAuth();
  const own = useLocalRunPlan();
  const isOwn = savedPlanId !== '' && savedPlanId === own.planId;
  const shouldFetch = savedPlanId !== '' && isAuthenticated && own.isRead && !isOwn;
  const { data: answer, error, mutate } = useGetMyRunningPlan(savedPlanId || 'none', { shouldFetch });
  const saved = shouldFetch ? answer?.data : undefined;
  const key = saved?.recipeToken ?? linkedKey;
  const other = useMemo(() => (key ? readKey(key) : null), [key]);

  if (!own.isRead) return { at: 'reading' };
  if (isOwn) return { at: 'own', document: own.document };
  if (other && 'failed' in other) return { at: 'failed', message: other.failed };
  if (other) return { at: 'other', document: other.document, saved, reload: () => mutate() };
  if (savedPlanId && !isAuthenticated)
    return { at: 'failed', message: phrase('Sign in to see this run plan.') };
  if (!shouldFetch) return { at: 'own', document: own.document };
  if (!error) return { at: 'reading' };
  return { at: 'failed', message: phrase('This run plan could not be loaded.'), retry: () => void mutate() };
}

/** A link is a stranger's text. */
function readKey(key: string): { document: RunPlanDocument } | { failed: Phrase } {
  try {
    return { document: decodeRunPlan(key) };
  } catch (error) {
    return { failed: runPlanProblem(error) };
  }
}
