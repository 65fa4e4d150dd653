import { expect, test } from 'vitest';
import { collageLayoutIdForCount } from './collageDesigns.ts';
import { carryDocumentToLook, filledSlotIdsInOrder } from '../carryDocumentToLook.ts';
import {
  collageCanvasHeightFor,
  collageLayouts,
  collageSlotId,
  fitCollageLayoutToHeight,
} from './collageLayouts.ts';
import type { VaviDocument } from '../VaviDocument.ts';

test.each([
  [0, 100, 1920],
  [100, -1, 1920],
  [1080, 2400, 2400],
  [1080, 1080, 1920],
  [1000, 2001, 2160],
])('a screen of %i × %i gets a canvas %i high', (width, height, canvas) => {
  expect(collageCanvasHeightFor(width, height)).toBe(canvas);
});

test('a layout is stretched in height alone', () => {
  const rows = collageLayouts.find(({ id }) => id === '2-up');
  expect(rows && fitCollageLayoutToHeight(rows, 2400).slots).toEqual([
    { x: 0, y: 0, width: 1080, height: 1190 },
    { x: 0, y: 1210, width: 1080, height: 1190 },
  ]);
});

const [first, second, third, fourth] = [0, 1, 2, 3].map(collageSlotId) as [string, string, string, string];
const style = { blur: 40, motionBlurX: 0, motionBlurY: 0 };
const document: VaviDocument = {
  presetId: 'old',
  photoUris: { [first]: 'a', [second]: '', [third]: 'c', [fourth]: 'd' },
  photoStyles: { [third]: style },
  photoTransforms: { [first]: { scale: 2, x: 10, y: 0 } },
  videoSlot: { slotId: third, uri: 'c', durationSeconds: 4, muted: true },
  collageLayoutId: '4-up',
  collageDesignId: 'plain',
  texts: {},
  widgets: new Map(),
};
const slots = [first, second, third, fourth];
const look = { presetId: 'new', collageLayoutId: null, collageDesignId: null };

test('photos, their effects and the clip close up in a new look, unmoved', () => {
  expect(filledSlotIdsInOrder(document, slots)).toEqual([first, third, fourth]);
  expect(carryDocumentToLook(document, slots, { ...look, slotIds: ['left', 'right'] })).toEqual({
    ...document,
    ...look,
    photoUris: { left: 'a', right: 'c' },
    photoStyles: { right: style },
    photoTransforms: {},
    videoSlot: { slotId: 'right', uri: 'c', durationSeconds: 4, muted: true },
  });
});

test('a clip without a place is dropped', () => {
  const carried = carryDocumentToLook(document, slots, { ...look, slotIds: ['only'] });
  expect(carried.photoUris).toEqual({ only: 'a' });
  expect(carried.videoSlot).toBeNull();
});

test.each([
  [0, [], '4-up'],
  [1, [], '1-up'],
  [3, [], '3-up'],
  [9, [], '6-up'],
  [1, ['2-up', '4-up'], '2-up'],
  [6, ['2-up', '4-up'], '4-up'],
])('%i photos in a look that offers %j get the layout %s', (count, offered, layout) => {
  expect(collageLayoutIdForCount(count, offered)).toBe(layout);
});
