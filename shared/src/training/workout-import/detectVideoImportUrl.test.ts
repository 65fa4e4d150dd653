import { expect, test } from 'vitest';
import { detectVideoImportUrl } from './detectVideoImportUrl.ts';

const ID = 'dQw4w9WgXcQ';
const WATCH = `https://www.youtube.com/watch?v=${ID}`;

test.each([
  [`Try this: https://m.youtube.com/watch?list=a&v=${ID}&t=9.`, WATCH],
  [`youtu.be/${ID}?si=x`, WATCH],
  [`(https://YouTube.com/shorts/${ID}/)`, WATCH],
  ['https://youtu.be/tooShort12', null],
  ['https://www.youtube.com/@somebody', null],
  [`seehttps://youtu.be/${ID}`, null],
  [`see youtu.be/${ID}, or instagram.com/p/abcdef`, WATCH],
  [`https://youtu.be:443/${ID}`, null],
  [`https://me@youtu.be/${ID}`, null],
  [
    'https://www.tiktok.com/@a.person_1/video/7123456789012345678?lang=en#x',
    'https://www.tiktok.com/@a.person_1/video/7123456789012345678',
  ],
  ['https://vm.tiktok.com/ZM-abc/', 'https://vm.tiktok.com/ZM-abc/'],
  ['https://tiktok.com/ZMabc', null],
  ['tiktok.com/t/ZMabc', 'https://tiktok.com/t/ZMabc'],
  ['https://instagram.com/reel/Cabc_-12/?igsh=1', 'https://www.instagram.com/p/Cabc_-12/'],
  ['https://instagram.com/somebody', null],
  ['a workout without a link', null],
])('%s', (text, url) => expect(detectVideoImportUrl(text)?.url ?? null).toBe(url));
