import { expect, test } from 'vitest';
import { isPaintedIn, type PaintPhase } from '../paintOrder.ts';
import { placeMedia } from './placeMedia.ts';
import { buildPhotoCopies, coverSize, limitSlotTransform } from './slotPicture.ts';
import type { VaviDocument } from '../VaviDocument.ts';
import { resizeWidget, snapRotation } from '../widgets/widgetPlace.ts';

const moved = { scale: 2, x: 10, y: 0 };
const blurred = { blur: 40, motionBlurX: 0, motionBlurY: 0 };
const document: VaviDocument = {
  presetId: 'look',
  photoUris: { a: 'old clip', b: 'photo' },
  photoStyles: { b: blurred },
  photoTransforms: { a: moved, b: moved },
  videoSlot: { slotId: 'a', uri: 'old clip', durationSeconds: 9, muted: true },
  collageLayoutId: null,
  collageDesignId: null,
  texts: {},
  widgets: new Map(),
};
const photo = (slotId: string) => ({ slotId, uri: `new ${slotId}`, isVideo: false });
const clip = (slotId: string, durationSeconds?: number) => ({
  ...photo(slotId),
  isVideo: true,
  durationSeconds,
});

test('a card keeps the first clip of those that were picked, and lets go of the one it had', () => {
  expect(placeMedia(document, [clip('b', 4), photo('c'), clip('d')])).toEqual({
    ...document,
    photoUris: { b: 'new b', c: 'new c' },
    photoStyles: {},
    photoTransforms: { a: moved },
    videoSlot: { slotId: 'b', uri: 'new b', durationSeconds: 4, muted: false },
  });
});

test('a photo takes the place of the clip, and begins unmoved', () => {
  const changed = placeMedia(document, [photo('a')]);
  expect(changed.videoSlot).toBeNull();
  expect(changed.photoUris).toEqual({ a: 'new a', b: 'photo' });
  expect(changed.photoTransforms).toEqual({ b: moved });
  expect(placeMedia(document, [photo('b')]).videoSlot).toBe(document.videoSlot);
});

test.each([
  [{ blur: 0, motionBlurX: 0, motionBlurY: 0 }, 1],
  [{ blur: 100, motionBlurX: 0, motionBlurY: 0 }, 15],
  [{ blur: 0, motionBlurX: 0, motionBlurY: 500 }, 11],
  [{ blur: 100, motionBlurX: 100, motionBlurY: 100 }, 25],
])('a photo with %j is drawn %i times', (style, count) => {
  const copies = buildPhotoCopies(style, 400, 600);
  expect(copies).toHaveLength(count);
  expect(copies[0]).toEqual({ dx: 0, dy: 0 });
});

test('a photo that is moved or enlarged still covers its slot', () => {
  const slot = { width: 100, height: 200 };
  const cover = coverSize({ width: 3000, height: 2000 }, slot);
  expect(cover).toEqual({ width: 300, height: 200 });
  expect(limitSlotTransform({ scale: 0.5, x: 500, y: 40 }, cover, slot)).toEqual({ scale: 1, x: 100, y: 0 });
  expect(limitSlotTransform({ scale: 2, x: -240, y: -500 }, cover, slot)).toEqual({
    scale: 2,
    x: -240,
    y: -100,
  });
  expect(coverSize(null, slot)).toBe(slot);
});

test.each<[PaintPhase, string]>([
  ['full', 'ground title clip frame badge'],
  ['below', 'ground title'],
  ['above', 'frame badge'],
])('"%s" draws %s', (phase, drawn) => {
  const layers = [
    { id: 'ground', zIndex: 1 },
    { id: 'title', zIndex: 5 },
    { id: 'clip', zIndex: 5 },
    { id: 'frame', zIndex: 5 },
    { id: 'badge', zIndex: 9 },
  ].map((layer, index) => ({ ...layer, index }));
  const shown = layers.filter((layer) => isPaintedIn(phase, layer, layers[2]));
  expect(shown.map(({ id }) => id).join(' ')).toBe(drawn);
});

test('stickers grow about their middle, within bounds, and turn upright by themselves', () => {
  const widget = { templateId: 'title', config: {}, offsetX: 0, offsetY: 0, scale: 1, rotation: 0 };
  expect(resizeWidget(widget, 2, { width: 100, height: 40 })).toMatchObject({
    scale: 2,
    offsetX: -50,
    offsetY: -20,
  });
  expect(resizeWidget(widget, 10, { width: 100, height: 40 }).scale).toBe(4);
  expect(resizeWidget(widget, 0.1, { width: 100, height: 40 }).scale).toBe(0.3);
  expect(snapRotation(-92)).toEqual({ rotation: -90, isSnapped: true });
  expect(snapRotation(20)).toEqual({ rotation: 20, isSnapped: false });
});
