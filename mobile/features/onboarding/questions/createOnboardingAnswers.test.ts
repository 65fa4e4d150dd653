import { beforeEach, expect, test } from 'vitest';
import { device } from '#/platform/storage/device.node';
import { hasGuestOnboardingProgress } from '../draft/guestProgress';
import { keepAnswers, readKeptAnswers } from '../draft/keptAnswers';
import { createOnboardingAnswers } from './createOnboardingAnswers';

beforeEach(() => {
  device.items.clear();
  device.locked = false;
});

test('answers that could not be read at first are there after the first new one', async () => {
  await keepAnswers('guest', { displayName: 'Ada', weightKg: 61 });
  device.locked = true;
  const answers = createOnboardingAnswers();
  await answers.open(null);
  expect(answers.getSnapshot()?.draft.displayName).toBe('');
  device.locked = false;
  answers.change({ weightKg: 60 });
  await expect.poll(() => answers.getSnapshot()?.draft).toMatchObject({ displayName: 'Ada', weightKg: 60 });
});

test('an answer that could not be kept goes along with the next one', async () => {
  const answers = createOnboardingAnswers();
  await answers.open(null);
  device.locked = true;
  answers.change({ displayName: 'Ada' });
  await new Promise(setImmediate);
  device.locked = false;
  answers.change({ weightKg: 60 });
  await expect.poll(() => readKeptAnswers('guest')).toEqual({ displayName: 'Ada', weightKg: 60 });
});

test('whoever signs up on the way keeps answers and place, and leaves nothing behind', async () => {
  const answers = createOnboardingAnswers();
  await answers.open(null);
  answers.change({ displayName: 'Ada' });
  answers.goTo('account');
  await answers.takeAccount({ userId: 'ada', userName: 'Ada.L' });
  expect(answers.getSnapshot()).toMatchObject({
    step: 'account',
    draft: { displayName: 'Ada', userName: 'ada.l' },
  });
  expect(hasGuestOnboardingProgress()).toBe(false);
  const later = createOnboardingAnswers();
  await later.open({ userId: 'ada' });
  expect(later.getSnapshot()).toMatchObject({ step: 'account', draft: { displayName: 'Ada' } });
  const stranger = createOnboardingAnswers();
  await stranger.open(null);
  expect(stranger.getSnapshot()).toMatchObject({ step: 'gender', draft: { displayName: '' } });
});
