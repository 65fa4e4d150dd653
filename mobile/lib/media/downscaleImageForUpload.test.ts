import { expect, test } from 'vitest';
import { answerSaves } from '#/platform/images/saveAsJpeg';
import { downscaleImageForUpload } from './downscaleImageForUpload';

test.each([
  ['a wide photo', { uri: 'a.png', width: 4000, height: 3000 }, { width: 2048 }],
  ['a square one', { uri: 'a.png', width: 3000, height: 3000 }, { height: 2048 }],
  ['a small HEIC photo', { uri: 'a', width: 800, height: 600, mimeType: 'image/HEIC' }, {}],
  ['one known by its name alone', { uri: 'file:/a.heif?size=2' }, {}],
])('%s is written anew', async (_name, image, size) => {
  const saved: object[] = [];
  answerSaves((uri, wanted) => {
    saved.push(wanted);
    return Promise.resolve({ uri: `${uri}.jpg`, width: 1, height: 1 });
  });
  expect((await downscaleImageForUpload(image)).uri).toBe(`${image.uri}.jpg`);
  expect(saved).toEqual([{ ...size, quality: 0.85 }]);
});

test('a picture that is fine, or that the device cannot write, stays as it is', async () => {
  answerSaves(() => Promise.reject(new Error('No memory is left.')));
  const large = { uri: 'a.jpg', width: 9000, height: 9000 };
  const fine = { uri: 'heic.jpg', width: 2048, height: 100, mimeType: 'image/jpeg' };
  expect(await downscaleImageForUpload(large)).toBe(large);
  expect(await downscaleImageForUpload(fine)).toBe(fine);
});
