import { expect, test } from 'vitest';
import { buildPublicWorkoutUrl } from './buildPublicWorkoutUrl';

const sam = { userName: 'sam b/c' };

test.each([
  [{ workoutSlug: 'leg-day', creatorProfile: { userName: 'sam' } }, '/w/sam/leg-day'],
  [{ workoutSlug: '  ', workoutId: 'w1' }, '/w/w1'],
  [{ workoutId: 'w1', creatorProfile: sam }, '/w/sam%20b%2Fc/w1'],
  [{ workoutId: 'w1', workoutType: 'Template' as const, showInFeed: false }, '/w/w1'],
])('%j is found at %s', (workout, path) => {
  expect(buildPublicWorkoutUrl(workout, 'https://site.example')).toBe(`https://site.example${path}`);
});

test('a log that nobody may see has no page, nor has one without a name', () => {
  expect(buildPublicWorkoutUrl({ workoutId: 'w1', workoutType: 'Log', showInFeed: false })).toBeNull();
  expect(buildPublicWorkoutUrl({ workoutSlug: ' ' })).toBeNull();
});
