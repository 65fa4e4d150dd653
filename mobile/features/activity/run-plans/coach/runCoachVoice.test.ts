import { beforeEach, expect, test } from 'vitest';
import { webFiles, wipeDeviceFolders } from '#/platform/files/deviceFolder.node';
import { wipeDevice } from '#/platform/storage/device.node';
import { createRunCoachVoice } from './createRunCoachVoice';
import { bundledRunCoachPack, readServerPack } from './RunCoachPack';

const clipsOf = (version: string) =>
  Object.keys(bundledRunCoachPack.clips).map((cueKey, place) => ({
    cueKey,
    fileUrl: `https://voices.example/${version}/${cueKey}.m4a`,
    fileSize: 10 + place,
  }));
const NEWER = { version: 'v6', clips: clipsOf('v6') };
const [FIRST, ...OTHERS] = NEWER.clips;

beforeEach(() => {
  wipeDevice();
  wipeDeviceFolders();
  for (const { url, bytes } of Object.values(bundledRunCoachPack.clips)) webFiles.set(url, 'b'.repeat(bytes));
  for (const { fileUrl, fileSize } of NEWER.clips) webFiles.set(fileUrl, 'n'.repeat(fileSize));
});

const offline = () => Promise.reject(new Error('offline'));
const sizeOf = (address: string | null) => address && atob(address.split(',')[1] ?? '').length;

test('a newer voice takes over when it is whole, and speaks after a restart', async () => {
  const voice = createRunCoachVoice(async () => NEWER);
  expect(voice.find('paused')).toBeNull();
  webFiles.set(`https://voices.example/v6/complete.m4a`, 'short');
  await voice.prepare();
  expect(sizeOf(voice.find('paused'))).toBe(bundledRunCoachPack.clips['paused']?.bytes);

  webFiles.set('https://voices.example/v6/complete.m4a', 'n'.repeat(22));
  await Promise.all([voice.prepare(), voice.prepare()]);
  expect(sizeOf(voice.find('paused'))).toBe(10);

  const next = createRunCoachVoice(offline);
  await next.prepare();
  expect(sizeOf(next.find('complete'))).toBe(22);
});

test('clips that were spoken anew under the old version are fetched again', async () => {
  const { version } = bundledRunCoachPack;
  const voice = createRunCoachVoice(async () => ({ ...NEWER, version }));
  await voice.prepare();
  expect(sizeOf(voice.find('paused'))).toBe(10);
});

test.each([
  ['a version that leads out of its folder', { ...NEWER, version: '..' }],
  ['a version that is too long', { ...NEWER, version: 'v'.repeat(33) }],
  ['a missing line', { ...NEWER, clips: OTHERS }],
  [
    'a file that leads out of its folder',
    { ...NEWER, clips: [...OTHERS, { ...FIRST, fileUrl: 'https://a/..' }] },
  ],
  ['a query in an address', { ...NEWER, clips: [...OTHERS, { ...FIRST, fileUrl: 'https://a/b.m4a?c' }] }],
  [
    'an open address',
    { ...NEWER, clips: [...OTHERS, { ...FIRST, fileUrl: 'http://localhost.example/b.m4a' }] },
  ],
  ['an empty clip', { ...NEWER, clips: [...OTHERS, { ...FIRST, fileSize: 0 }] }],
  ['two clips of one name', { ...NEWER, clips: [...NEWER.clips, { ...FIRST, cueKey: 'other' }] }],
])('a pack with %s is refused', (_case, answer) => {
  expect(readServerPack(NEWER)).not.toBeNull();
  expect(readServerPack(answer)).toBeNull();
});
