import { useGetCreatorProfileFitnessActivities } from '#/lib/api/hooks/useGetCreatorProfileFitnessActivities.generated';

export const activitiesPage = (pageIndex: number) => ({ pageIndex, pageSize: 50 });

/** Whoever opens a list expects what was done a moment ago. Those who ask at the same time still share an answer. */
const ALWAYS_NEW = { dedupingInterval: 0 };

/** The first page of the person's activities. It outlasts the app, so it shows without a signal, too. */
export const useLatestActivities = (shouldFetch = true) =>
  useGetCreatorProfileFitnessActivities('me', activitiesPage(1), { shouldFetch, query: ALWAYS_NEW });
