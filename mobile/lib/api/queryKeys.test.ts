import { expect, test } from 'vitest';
import { activateMealPlanMutationKey } from './hooks/useActivateMealPlan.generated';
import { getCoachingFeedQueryKey } from './hooks/useGetCoachingFeed.generated';
import { getCoachSquadsQueryKey } from './hooks/useGetCoachSquads.generated';
import { getSquadSettingsQueryKey } from './hooks/useGetSquadSettings.generated';

test('cached entries are found by URL template, ids and query', () => {
  expect(getCoachSquadsQueryKey()).toEqual([{ url: '/coaching/squads' }]);
  expect(getSquadSettingsQueryKey('s1')).toEqual([
    { url: '/creator-squads/:squadId/settings', params: { squadId: 's1' } },
  ]);
  expect(getCoachingFeedQueryKey()).toEqual([{ url: '/coaching/feed' }]);
  expect(getCoachingFeedQueryKey({})).toEqual([{ url: '/coaching/feed' }, {}]);
  expect(getCoachingFeedQueryKey({ page: 2 })).toEqual([{ url: '/coaching/feed' }, { page: 2 }]);
  expect(activateMealPlanMutationKey()).toEqual([
    { url: '/creator-profiles/:creatorProfileId/nutrition/meal-plans/:mealPlanId/activate' },
  ]);
});
