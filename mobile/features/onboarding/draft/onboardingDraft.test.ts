import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { expect, test } from 'vitest';
import {
  adoptAccountIntoDraft,
  createOnboardingDraft,
  mergeStoredOnboardingDraft,
  toggleGoal,
} from './onboardingDraft';

const fresh = createOnboardingDraft(null);
const accountWith = (fileUrl: string): UserInfo => ({
  userId: 'u',
  userName: ' Ada.L ',
  creatorProfile: { displayName: ' Ada ', profilePhoto: { fileUrl } },
});

test('stored answers count, and one that makes no sense costs that answer alone', () => {
  const stored = {
    displayName: 'Ada',
    weightKg: 'heavy',
    gender: 'Potato',
    fitnessGoals: ['Lose fat', 'Fly'],
  };
  expect(mergeStoredOnboardingDraft({ ...fresh, displayName: 'Given' }, stored)).toEqual({
    ...fresh,
    displayName: 'Ada',
    gender: 'Potato',
    fitnessGoals: ['Lose fat'],
  });
  expect(mergeStoredOnboardingDraft(fresh, null)).toEqual(fresh);
});

test('what people have said themselves counts more than their account', () => {
  const said = { ...fresh, userName: 'Countess', displayName: '  ' };
  expect(adoptAccountIntoDraft(said, accountWith(''))).toMatchObject({
    userName: 'Countess',
    displayName: 'Ada',
  });
  expect(adoptAccountIntoDraft({ ...fresh, userName: ' ' }, accountWith('')).userName).toBe('ada.l');
});

test.each([
  ['https://m.example/photo.jpg', {}, null],
  ['https://m.example/photo.jpg', { avatarTouched: true }, 'seed'],
  ['https://m.example/photo.jpg', { avatarUri: 'kept' }, 'seed'],
  ['https://m.example/revuru-avatars/a.png', {}, 'seed'],
  ['https://m.example/face.SVG?v=2', {}, 'seed'],
  ['https://m.example/corvanta-placeholders/a.png', {}, 'seed'],
  ['', {}, 'seed'],
])('beside the picture "%s" with %j the drawn avatar is %s', (photo, changes, seed) => {
  const draft = { ...fresh, avatarSeed: 'seed', ...changes };
  expect(adoptAccountIntoDraft(draft, accountWith(photo)).avatarSeed).toBe(seed);
  expect(mergeStoredOnboardingDraft(fresh, draft, { existingProfilePhotoUrl: photo }).avatarSeed).toBe(seed);
});

test('nobody loses and gains weight at once', () => {
  expect(toggleGoal(['Build muscle', 'Lose fat'], 'Gain weight')).toEqual(['Build muscle', 'Gain weight']);
  expect(toggleGoal(['Build muscle'], 'Build muscle')).toEqual([]);
});
