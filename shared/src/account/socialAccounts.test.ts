import { expect, test } from 'vitest';
import { isSocialProfileDuplicate, socialAccountUrl } from './socialAccounts.ts';

const accounts = [
  { socialMediaPlatformCode: 'instagram', socialMediaAccountUsername: ' @Mia.Lifts ' },
  { socialMediaPlatformCode: 'LINKEDIN', socialMediaAccountUsername: 'mia' },
  { socialMediaPlatformCode: 'X', socialMediaAccountUsername: '' },
];

test.each([
  ['https://m.instagram.com/@mia.lifts/', true],
  ['https://WWW.Instagram.com/MIA.lifts?hl=en', true],
  ['https://linkedin.com/in/mia', true],
  ['https://tiktok.com/@mia.lifts', false],
  ['https://instagram.com/somebody', false],
  ['https://instagram.com/', false],
  ['https://x.com/', false],
  ['https://instagram.com/%E0%A4%A', false],
  ['mia.lifts', false],
])('%s repeats an account: %s', (url, expected) => {
  expect(isSocialProfileDuplicate({ url }, accounts)).toBe(expected);
});

test('an account leads to its page, and to no other host', () => {
  expect(accounts.map(socialAccountUrl)).toEqual([
    'https://instagram.com/Mia.Lifts',
    'https://linkedin.com/in/mia',
    null,
  ]);
  const name = '../evil.example';
  expect(socialAccountUrl({ socialMediaPlatformCode: 'X', socialMediaAccountUsername: name })).toBe(
    'https://x.com/..%2Fevil.example',
  );
});
