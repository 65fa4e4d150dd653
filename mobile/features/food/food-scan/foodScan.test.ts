import { type ApiRequest, setClient } from '@corvanta/shared/src/api/client';
import { expect, test } from 'vitest';
import { answerSaves } from '#/platform/images/saveAsJpeg';
import { scanFoodPhoto } from './scanFood';
import { scanImagePayload } from './scanImagePayload';

const addressOf = (text: string) => `data:image/png;base64,${btoa(text)}`;

test('a photo is sent small, and as it is when the device cannot write it anew', async () => {
  answerSaves((_uri, size) => {
    expect(size).toEqual({ longestEdge: 1024, quality: 0.8 });
    return Promise.resolve({ uri: addressOf('small'), width: 1, height: 1 });
  });
  const photo = { uri: addressOf('large'), mimeType: 'image/png' };
  expect(await scanImagePayload(photo)).toEqual({ imageBase64: btoa('small'), imageMimeType: 'image/jpeg' });
  answerSaves(() => Promise.reject(new Error('No memory is left.')));
  expect(await scanImagePayload(photo)).toEqual({ imageBase64: btoa('large'), imageMimeType: 'image/png' });
  // What is kept of a photo doesn't say its type.
  const png = { uri: 'data:;base64,iVBORw0KGgoAAAAN' };
  expect(await scanImagePayload(png)).toMatchObject({ imageMimeType: 'image/png' });
});

test('one photo goes by itself, several go as a list, and an empty answer recognises nothing', async () => {
  const sent: ApiRequest[] = [];
  setClient((request) => {
    sent.push(request);
    return Promise.resolve({ data: {} });
  });
  const photo = { imageBase64: 'AAAA', imageMimeType: 'image/jpeg' };
  expect(await scanFoodPhoto({ images: [photo] })).toBeNull();
  await scanFoodPhoto({ images: [photo, photo], userHint: 'soup' });
  expect(sent.map(({ data }) => data)).toEqual([
    { ...photo, userHint: null },
    { imageBase64: '', imageMimeType: null, images: [photo, photo], userHint: 'soup' },
  ]);
});
