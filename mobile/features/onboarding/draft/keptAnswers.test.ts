import { beforeEach, expect, test } from 'vitest';
import { device } from '#/platform/storage/device.node';
import { hasGuestOnboardingProgress } from './guestProgress';
import { keepAnswers, keepStep, passGuestAnswersTo, readKeptAnswers, readKeptStep } from './keptAnswers';

beforeEach(() => {
  device.items.clear();
  device.locked = false;
});

test('answers survive a device that could not be read when the questions opened', async () => {
  await keepAnswers('guest', { displayName: 'Ada', weightKg: 61 });
  device.locked = true;
  await expect(readKeptAnswers('guest')).rejects.toThrow();
  await expect(keepAnswers('guest', { weightKg: 62 })).rejects.toThrow();
  device.locked = false;
  expect(await keepAnswers('guest', { weightKg: 63 })).toEqual({ displayName: 'Ada', weightKg: 63 });
});

test("a guest's answers become the new account's, and the next guest sees none of them", async () => {
  const written = keepAnswers('guest', { displayName: 'Ada' });
  expect(await written.then(hasGuestOnboardingProgress)).toBe(true);
  void keepAnswers('guest', { gender: 'Female' });
  void keepStep('guest', 'account');
  await passGuestAnswersTo('ada');
  expect(await readKeptAnswers('ada')).toEqual({ displayName: 'Ada', gender: 'Female' });
  expect(await readKeptStep('ada')).toBe('account');
  expect(hasGuestOnboardingProgress()).toBe(false);
  expect(await keepAnswers('guest', {})).toEqual({});
});
