import { expect, test } from 'vitest';
import { placeOfNotification } from './placeOfNotification';

const screen = (name: string, params?: object) => ({ at: 'screen', screen: { name, params } });

test.each([
  ['a reminder', { type: 'MealReminder' }, screen('MainTabs', { screen: 'NutritionTab' })],
  ['a comment', { type: 'Comment', deepLinkData: 'w1' }, screen('WorkoutDetail', { workoutId: 'w1' })],
  [
    'a comment on a post',
    { type: 'Comment', deepLinkData: 'p1', metadata: '{"feedItemType":"POST"}' },
    screen('UserPost', { userPostId: 'p1', openComments: true }),
  ],
  [
    'a comment on a run',
    { type: 'Comment', deepLinkData: 'r1', feedItemType: 'ACTIVITY' },
    screen('ActivityPost', { fitnessActivityId: 'r1', openComments: true }),
  ],
  [
    'an older push',
    { deepLinkType: 'Follow', deepLinkData: 'runa' },
    screen('CreatorProfile', { creatorProfileId: 'runa' }),
  ],
  [
    'a squad',
    { type: 'SquadInvite', deepLinkData: 's1' },
    screen('MainTabs', { screen: 'FeedTab', params: { openSquadId: 's1' } }),
  ],
  ['a class at the gym', { type: 'GymClass', deepLinkData: 'g1' }, { at: 'gym', orgId: 'g1' }],
  ['a workout that is not named', { type: 'WorkoutLike', deepLinkData: 5 }, null],
  ['a challenge without a room', { type: 'ChallengeInvite' }, null],
  ['a type of a newer server', { type: 'constructor', deepLinkData: 'x' }, null],
])('%s leads to its place', (_case, data, place) => expect(placeOfNotification({ data })).toEqual(place));
