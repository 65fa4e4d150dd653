import { useSWRConfig } from 'swr';
import { getCoachingClientMealPlan } from '@corvanta/shared/src/api/client/getCoachingClientMealPlan.generated';
import { getCoachingClientWorkout } from '@corvanta/shared/src/api/client/getCoachingClientWorkout.generated';
import { getCoachingClientNotes } from '@corvanta/shared/src/api/client/getCoachingClientNotes.generated';
import { getCoachingClientProfile } from '@corvanta/shared/src/api/client/getCoachingClientProfile.generated';
import { getCoachingClientTargets } from '@corvanta/shared/src/api/client/getCoachingClientTargets.generated';
import { getCoachingClientProfileQueryKey } from '#/lib/api/hooks/useGetCoachingClientProfile.generated';
import { getCoachingClientTargetsQueryKey } from '#/lib/api/hooks/useGetCoachingClientTargets.generated';
import { getCoachingClientMealPlanQueryKey } from '#/lib/api/hooks/useGetCoachingClientMealPlan.generated';
import { getCoachingClientWorkoutQueryKey } from '#/lib/api/hooks/useGetCoachingClientWorkout.generated';
import { getCoachingClientNotesQueryKey } from '#/lib/api/hooks/useGetCoachingClientNotes.generated';
import { coachingHeaders, useCoachingAccountId } from './coachingAccount';
import { isOfAccount, useCoachingQuery } from './useCoachingQuery';
import { useCoachingLiveQuery } from './useCoachingSession';

/** What a coach knows and plans of one client. */
export const useGetCoachingClientProfile = (clientId: string) =>
  useCoachingQuery(getCoachingClientProfileQueryKey(clientId), () => getCoachingClientProfile(clientId));

export const useGetCoachingClientTargets = (clientId: string) =>
  useCoachingQuery(getCoachingClientTargetsQueryKey(clientId), () => getCoachingClientTargets(clientId));

export function useGetCoachingClientNotes(clientId: string, paging: { archived: boolean; page: number }) {
  const { headers } = coachingHeaders(useCoachingAccountId());
  const params = { archived: paging.archived, page: paging.page };
  const key = getCoachingClientNotesQueryKey(clientId, params);
  return useCoachingQuery(key, () => getCoachingClientNotes(clientId, params, headers));
}

/** Drops the kept pages of a client's notes, except the one on show. */
export function useForgetClientNotes(clientId: string) {
  const accountId = useCoachingAccountId();
  const { mutate } = useSWRConfig();
  return async (shown: { archived: boolean; page: number }) => {
    if (!accountId) return;
    const [target] = getCoachingClientNotesQueryKey(clientId);
    const kept = JSON.stringify(getCoachingClientNotesQueryKey(clientId, shown));
    await mutate(
      (key) =>
        isOfAccount(key, accountId) &&
        JSON.stringify(key[2][0]) === JSON.stringify(target) &&
        JSON.stringify(key[2]) !== kept,
      undefined,
      { revalidate: false },
    );
  };
}

// Pages of their own, which cover the client's page and its polling.
export const useGetCoachingClientWorkout = (clientId: string, workoutId: string) =>
  useCoachingQuery(
    getCoachingClientWorkoutQueryKey(clientId, workoutId),
    () => getCoachingClientWorkout(clientId, workoutId),
    { query: useCoachingLiveQuery() },
  );

export const useGetCoachingClientMealPlan = (clientId: string, mealPlanId: string) =>
  useCoachingQuery(
    getCoachingClientMealPlanQueryKey(clientId, mealPlanId),
    () => getCoachingClientMealPlan(clientId, mealPlanId),
    { query: useCoachingLiveQuery() },
  );
