import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { MEDIA_FOLDER } from '../api/content/content.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let mia: ReturnType<typeof signedIn>;
let leo: ReturnType<typeof signedIn>;

beforeAll(async () => {
  server = await start();
  mia = signedIn(server, 'mia');
  leo = signedIn(server, 'leo');
});
afterAll(() => server.close());

const call = <Data>(method: string, path: string, body?: object, { accessToken } = mia) =>
  callApi<Data>(server, method, path, { accessToken, body });

function upload(bytes: Uint8Array<ArrayBuffer>, type = 'image/webp') {
  const form = new FormData();
  form.append('file', new File([bytes], 'photo.webp', { type }));
  form.append('mediaType', 'image');
  return call<MediaAsset>('POST', '/media-assets', form);
}

const squat = Uint8Array.from(readFileSync(join(MEDIA_FOLDER, 'exercises/BARBELL.SQUAT.webp')));

interface Analysis {
  exerciseName: string | null;
  suggestions: { exercise: Exercise }[];
}

test('a picture is kept as it was sent, and shown to whoever has its address', async () => {
  const { data: asset } = await upload(squat);
  expect(asset).toMatchObject({ mediaType: 'IMAGE', fileFormat: 'image/webp', fileName: 'photo.webp' });
  const shown = await fetch(asset.fileUrl ?? '');
  expect(shown.headers.get('Content-Type')).toBe('image/webp');
  expect(await shown.bytes()).toEqual(squat);
  expect((await call('GET', `/media-assets/${asset.mediaAssetId}`, undefined, leo)).status).toBe(404);
});

test.each([
  ['bytes=0-1', 206, 'ab', 'bytes 0-1/5'],
  ['bytes=3-', 206, 'de', 'bytes 3-4/5'],
  ['bytes=-2', 206, 'de', 'bytes 3-4/5'],
  ['bytes=2-99', 206, 'cde', 'bytes 2-4/5'],
  ['bytes=5-', 416, '', 'bytes */5'],
  ['bytes=0-1,3-4', 200, 'abcde', null],
])('a video is read in parts: %s', async (range, status, text, contentRange) => {
  const { data } = await upload(new TextEncoder().encode('abcde'), 'video/mp4');
  const part = await fetch(data.fileUrl ?? '', { headers: { Range: range } });
  expect([part.status, await part.text(), part.headers.get('Content-Range')]).toEqual([
    status,
    text,
    contentRange,
  ]);
});

test.each(['text/html', 'image/svg+xml', 'image/tiff', 'image/x-adobe-dng', ''])(
  'a file of the type "%s" is refused',
  async (type) => {
    expect((await upload(squat, type)).status).toBe(400);
  },
);

test('a picture of the catalogue is recognised, and any other is not', async () => {
  const analyze = (mediaAssetId = '', caller = mia) =>
    call<Analysis>('POST', '/exercises/analyze-video', { mediaAssetId, suggestedExerciseLimit: 3 }, caller);
  const known = await upload(squat);
  const { data: found } = await analyze(known.data.mediaAssetId);
  expect(found.exerciseName).toBe('Barbell Squat');
  expect(found.suggestions).toHaveLength(3);
  expect(found.suggestions[0]?.exercise.exerciseCode).toBe('BARBELL.SQUAT');

  const other = await upload(squat.slice(1));
  expect((await analyze(other.data.mediaAssetId)).data).toMatchObject({
    exerciseName: null,
    suggestions: [],
  });
  expect((await analyze(known.data.mediaAssetId, leo)).status).toBe(404);
});
