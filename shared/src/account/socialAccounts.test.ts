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
});

test.each([
  ['../evil.example', 'https://x.com/..%2Fevil.example'],
  ['https://evil.example/mia', 'https://x.com/https%3A%2F%2Fevil.example%2Fmia'],
  ['https://www.twitter.com/mia?s=20', 'https://x.com/mia?s=20'],
])('the account %s leads to %s', (name, url) => {
  const account = { socialMediaPlatformCode: 'X', socialMediaAccountUsername: name };
  expect(socialAccountUrl(account)).toBe(url);
});
