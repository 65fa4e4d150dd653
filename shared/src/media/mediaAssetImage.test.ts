import { expect, test } from 'vitest';
import { getMediaAssetImageUrl, isImageMediaAsset } from './mediaAssetImage.ts';

test('the smallest picture that fills the width is chosen', () => {
  const asset = {
    fileUrl: 'full',
    width: 1280,
    imageVariants: [{ fileUrl: 'large', width: 640 }, { fileUrl: 'small', width: 320 }, { width: 500 }],
  };
  expect([100, 320, 500, 1280, 2000, undefined].map((width) => getMediaAssetImageUrl(asset, width))).toEqual([
    'small',
    'small',
    'large',
    'full',
    'full',
    'full',
  ]);
  const sameSize = { ...asset, imageVariants: [{ fileUrl: 'variant', width: 1280 }] };
  expect(getMediaAssetImageUrl(sameSize, 1000)).toBe('variant');
  expect(getMediaAssetImageUrl({ fileUrl: 'full' }, 500)).toBe('full');
  expect(getMediaAssetImageUrl({ fileUrl: '' }, 500)).toBeNull();
  expect(getMediaAssetImageUrl(null, 500)).toBeNull();
});

test.each([
  [null, false],
  [{ mediaType: 'Image' }, true],
  [{ mediaType: 'video', fileUrl: 'https://host/still.jpg' }, false],
  [{ mediaType: 'IMAGE', fileFormat: 'video/mp4' }, false],
  [{ fileFormat: 'IMAGE/heic' }, true],
  [{ fileUrl: 'https://host/photo.JPEG?size=2#top' }, true],
  [{ fileUrl: 'https://host/notes.pdf?from=photo.jpg' }, false],
])('%o is a picture: %s', (asset, expected) => expect(isImageMediaAsset(asset)).toBe(expected));
