import { beforeEach, expect, test } from 'vitest';
import { wipeDevice } from '#/platform/storage/device';
import { clearGuestOnboardingProgress, hasGuestOnboardingProgress } from '../draft/guestProgress';
import { keepAnswers, readKeptAnswers } from '../draft/keptAnswers';
import { readWelcomeName, saveWelcomeName } from './welcomeName';

beforeEach(() => {
  wipeDevice();
  clearGuestOnboardingProgress();
});

test.each([
  ['  Ada ', 'Ada'],
  ['   ', ''],
  ['a'.repeat(70), 'a'.repeat(60)],
  [`${'a'.repeat(59)}👍🏽b`, 'a'.repeat(59)],
])('the name %j is kept as %j', async (typed, kept) => {
  await saveWelcomeName(typed);
  expect(await readWelcomeName()).toBe(kept);
});

test('the name stands beside the other answers, and only a guest has begun with it', async () => {
  expect(await readWelcomeName('ada')).toBe('');
  await keepAnswers('ada', { experienceLevel: 'Beginner' });
  await saveWelcomeName('Ada', 'ada');
  expect(await readKeptAnswers('ada')).toEqual({ experienceLevel: 'Beginner', displayName: 'Ada' });
  expect(hasGuestOnboardingProgress()).toBe(false);
  await saveWelcomeName('Ada');
  expect(hasGuestOnboardingProgress()).toBe(true);
});
