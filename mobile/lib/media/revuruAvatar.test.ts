import { isRealPhotoUrl } from '@corvanta/shared/src/media/isRealPhotoUrl';
import { expect, test } from 'vitest';
import { revuruAvatarSeed, revuruAvatarUrl } from './revuruAvatar';

test('a face keeps its seed, whichever gender it was asked for before', () => {
  expect(revuruAvatarSeed('f-abc', 'Male')).toBe('abc');
  expect(revuruAvatarSeed('abc', 'Female')).toBe('f-abc');
  expect(revuruAvatarSeed('f-abc', 'Female')).toBe('f-abc');
});

test.each([
  [revuruAvatarUrl('a b'), false],
  ['https://m.example/revuru-avatars/a.png', false],
  ['https://m.example/face.SVG?v=2', false],
  ['https://m.example/corvanta-placeholders/1.png', false],
  ['', false],
  ['https://m.example/uploads/revuru.jpg', true],
])('%s is a photo: %s', (address, isPhoto) => {
  expect(isRealPhotoUrl(address)).toBe(isPhoto);
});
