import { expect, test } from 'vitest';
import { parseCoachLink } from './parseCoachLink';

test.each([
  ['corvanta://c/Cara-Lee?i=aB3_-xyz012', { slug: 'cara-lee', token: 'aB3_-xyz012' }],
  [`https://corvanta.example/c/cara/?i=${'x'.repeat(65)}`, { slug: 'cara' }],
  ['HTTPS://www.Corvanta.example:443//c/cara#top', { slug: 'cara' }],
  [' https://corvanta.example/C/cara?x=1&i=tok&i=other ', { slug: 'cara', token: 'tok' }],
  ['https://corvanta.example/c/cara?i', { slug: 'cara' }],
  ['https://corvanta.example/c/cara?i=%E0%A4', { slug: 'cara' }],
  ['corvanta://c/ca%20ra', null],
  ['corvanta://coach/c/cara', null],
  ['corvanta://c', null],
  ['https://elsewhere.example/c/cara', null],
  ['https://corvanta.example.evil.example/c/cara', null],
  ['ftp://corvanta.example/c/cara', null],
  [null, null],
])('%s is the link of %o', (link, expected) => {
  expect(parseCoachLink(link)).toEqual(expected);
});
