import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { decodeRunPlan } from '@corvanta/shared/src/running/runPlanKey';
import type { RunPlanDocument } from '@corvanta/shared/src/running/runPlanSettings';
import type { ServerRunPlan } from '@corvanta/shared/src/running/ServerRunPlan';
import { useMemo } from 'react';
import { useGetMyRunningPlan } from '#/lib/api/hooks/useGetMyRunningPlan.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useLocalRunPlan } from './localRunPlan';

type ShownPlan =
  | { at: 'reading' }
  /** The person's own, if they have one. */
  | { at: 'own'; document: RunPlanDocument | null }
  /** One of a link, or one that the server keeps beside the person's own. */
  | { at: 'other'; document: RunPlanDocument; saved?: ServerRunPlan | undefined }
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
  const other = useMemo(() => (key ? readKey(key, saved) : null), [key, saved]);

  if (!own.isRead) return { at: 'reading' };
  if (isOwn) return { at: 'own', document: own.document };
  if (other) return other;
  if (!shouldFetch) return { at: 'own', document: own.document };
  if (!error) return { at: 'reading' };
  return { at: 'failed', message: phrase('This run plan could not be loaded.'), retry: () => void mutate() };
}

/** A link is a stranger's text. */
function readKey(key: string, saved: ServerRunPlan | undefined): ShownPlan {
  try {
    return { at: 'other', document: decodeRunPlan(key), saved };
  } catch (error) {
    return { at: 'failed', message: phraseFromData(error instanceof Error ? error.message : String(error)) };
  }
}
