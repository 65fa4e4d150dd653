/*
 * Checks how looks become pixels, mostly by drawing one small added piece and counting what is
 * seen of it. The helper that adds a piece gives it a pure red, and the counter looks for exactly
 * that pixel value, so a number in an expectation is a number of visible cells. Where a piece
 * should change nothing, the whole picture is compared with that of a bare look. Other tests ask
 * for the packed art of a view, for faces on an empty picture, and for the size of the saved file.
 */
import { expect, test } from 'vitest';
import { artFor } from './artFor.ts';
import { INK, rows } from './art.ts';
import { type RevuruWardrobe, unpackCatalogue } from './catalogue.ts';
import { DEFAULT_FACE, drawFace, readableBrow, type RevuruFace } from './face.ts';
import { CH, CW, FULL_W, REVURU_FRAME, revuruBox } from './geometry.ts';
import { LIMB_PIXELS } from './limbs.ts';
import { type RevuruLook, STARTER } from './look.ts';
import type { PackedArt, View } from './packed.ts';
import { Pix } from './pix.ts';
import { packHex, pixelHex, rampOf } from './ramps.ts';
import { renderFull } from './renderFull.ts';
import { toPng } from './spriteFile.ts';
import { pathPix, stagePix } from './sprites.ts';
import { STARTER_CATALOGUE } from './starter.table.ts';
import { lch, rgbToOklab } from '../../utils/colour/oklab.ts';
import { rgbChannels } from '../../utils/colour/rgbChannels.ts';

const starter = unpackCatalogue(STARTER_CATALOGUE);
const BARE: RevuruLook = { ...STARTER, equip: {} };

/** A wardrobe with one more piece, and a look that wears it. */
function wear(slot: keyof RevuruLook['equip'], art: PackedArt, look = BARE): [RevuruLook, RevuruWardrobe] {
  // The first starter piece only lends the fields that a new piece needs; id, slot, colours and
  // art are replaced.
  const described = STARTER_CATALOGUE.items[0];
  if (!described) throw new Error('The starter has pieces.');
  const item = { ...described, id: 'new', slot, colors: ['#FF0000', null] as const, art };
  // The wardrobe is built from the starter catalogue each time, so a piece added by an earlier
  // call isn't in it.
  const wardrobe = unpackCatalogue({ ...STARTER_CATALOGUE, items: [...STARTER_CATALOGUE.items, item] });
  // With both dyes null the piece keeps its own red, which is what the tests count.
  return [{ ...look, equip: { ...look.equip, [slot]: { id: 'new', colors: [null, null] } } }, wardrobe];
}
/**
 * Packed with red in the lowest byte, this is 255 + 255 × 2^24 = 4278190335. Only the tone written
 * as "2" matches it, as the lighter and darker tones are other pixels.
 */
const RED = packHex('#FF0000');
const count = (picture: Pix, color = RED) => picture.data.filter((pixel) => pixel === color).length;

test('wristbands colour each arm where it is thin, all around', () => {
  const bands = STARTER_CATALOGUE.items.find(({ id }) => id === 'glove-wrist')?.art.limbs?.[0]?.cells;
  for (const view of ['run', 'stand'] satisfies View[]) {
    for (const arm of ['armNear', 'armFar'] as const) {
      // The cells are one character for each pixel of the limb, in the same order, so both must
      // have the same length. A dot leaves the pixel as it is.
      const cells = bands?.[view][arm] ?? '';
      const pixels = LIMB_PIXELS[view][arm];
      expect(pixels).toHaveLength(cells.length);
      const isOnEdge = pixels.filter(({ ink }, index) => ink && cells.charAt(index) !== '.');
      expect(isOnEdge.length).toBeLessThan(4);
    }
  }
});

test('what goes around the body stays when the pet turns, and what is on its face moves along', () => {
  // A strip of one tone, one row high. Its width decides whether it counts as going around the
  // body.
  const layer = (x: number, width: number) => ({
    z: 'neck' as const,
    at: [x, 60] as const,
    art: '2'.repeat(width),
  });
  const piece = { slot: 'neck' as const, art: { layers: [layer(26, 44), layer(50, 6)] } };
  const leftOf = (view: View, facing: 'side' | 'ahead' = 'side') =>
    artFor(piece, { view, facing }).art.layers?.map(({ at }) => at[0]);
  expect(leftOf('run')).toEqual([26, 50]);
  // The strip of 44 stays at 26, while the one of 6 moves with the face from 50 to 44. Looking
  // ahead in the running view moves it to 53 instead.
  expect(leftOf('stand')).toEqual([26, 44]);
  expect(leftOf('run', 'ahead')).toEqual([26, 53]);
  const ears = {
    slot: 'ears' as const,
    art: { layers: [{ z: 'ears' as const, at: [33, 54] as const, art: '12' }] },
  };
  // One ear in the art becomes two when the pet stands: the second is mirrored, so "12" turns into
  // "21".
  const both = artFor(ears, { view: 'stand', facing: 'side' }).art.layers;
  expect(both?.map(({ art, at }) => [art, at[0]])).toEqual([
    ['12', 25],
    ['21', 69],
  ]);
});

test('glasses keep their glasses over eyes that are further apart, and stretch between them', () => {
  const glasses = { z: 'eyewear' as const, at: [50, 52] as const, art: '1112333' };
  // The lenses keep their three cells each and only the bridge grows, from one cell to three, so 7
  // columns become 9.
  const [front] =
    artFor({ slot: 'eyewear', art: { layers: [glasses] } }, { view: 'stand', facing: 'side' }).art.layers ??
    [];
  expect([front?.at, rows(front?.art ?? '')]).toEqual([[43, 53], ['111222333']]);
});

test('hair hangs before and behind the body, and a hat ends it', () => {
  // Four rows of 50 cells make the 200 below. Hair is drawn behind and before the body, but on the
  // same places, so no cell counts twice.
  const hair = {
    layers: [{ z: 'hair' as const, at: [20, 38] as const, art: `${'2'.repeat(50)}\n`.repeat(4) }],
  };
  const [look, wardrobe] = wear('hair', hair);
  expect(count(renderFull(look, wardrobe))).toBe(200);
  const [hatted, both] = wear(
    'headwear',
    { layers: [{ z: 'headwear', at: [20, 40], art: '1'.repeat(50) }] },
    look,
  );
  expect(both.items.get('new')?.slot).toBe('headwear');
  // The hat took the hair's id in that wardrobe, so only the hat is worn.
  expect(count(renderFull(hatted, both))).toBe(0);
});

test('a sleeve colours arms to its end, gloves take the place of hands, and a body paint may leave all as it is', () => {
  const sleeve = (to: number) =>
    count(renderFull(...wear('top', { limbs: [{ limbs: ['armNear'], spans: [[0, to, '2']] }] })));
  // The span ends at a share of the arm, and 1.1 lies beyond its end, so the sleeve covers all of
  // it.
  expect(sleeve(0.3)).toBeGreaterThan(5);
  expect(sleeve(1.1)).toBeGreaterThan(sleeve(0.3));
  const hands = { near: '22\n22', far: '22\n22' };
  // This art is only for the front view, so nothing red shows while running. Standing, two hands
  // of 2 × 2 cells make 8.
  expect(count(renderFull(...wear('gloves', { front: { hands } })))).toBe(0);
  expect(count(renderFull(...wear('gloves', { front: { hands } }, { ...BARE, view: 'stand' })))).toBe(8);
  const kept = renderFull(...wear('top', { body: { z: 'top', from: 0, art: '....' } }));
  expect(kept.data).toEqual(renderFull(BARE, starter).data);
});

test('without a colour of its own a part is not drawn, and nothing turns black', () => {
  // These digits take tones of the second colour, which is null here.
  const [look, wardrobe] = wear('neck', { layers: [{ z: 'neck', at: [40, 70], art: '5678' }] });
  expect(renderFull(look, wardrobe).data).toEqual(renderFull(BARE, starter).data);
});

test('brows can be told from every body', () => {
  const lightnessOf = (color: string) => rgbToOklab(...(rgbChannels(color) ?? [0, 0, 0]))[0];
  // Both colours are greys, so only lightness can tell the brow from the body.
  const brow = (body: number, own: number) =>
    lightnessOf(readableBrow(lch(own, 0, 0), rampOf(lch(body, 0, 0))));
  // Each row is the body's lightness, the brow's own, and the one expected within 0.05. A brow of
  // 0.5 on a body of 0.9 stays, while 0.7 on the same body is darkened to about 0.52.
  for (const [body, own, seen] of [
    [0.9, 0.7, 0.52],
    [0.9, 0.5, 0.5],
    [0.3, 0.45, 0.68],
    [0.3, 0.7, 0.7],
    [1, 0.9, 0.62],
    [0.55, 0.5, 0.22],
  ] as const)
    expect(brow(body, own)).toBeCloseTo(seen, 1);
});

test('faces: lips colour their line, closed eyes have no lashes, and unknown styles are the usual ones', () => {
  // The face is drawn without a body, so ink from an outline can't get into the counts.
  const draw = (face: Partial<RevuruFace>) => {
    const picture = new Pix(CW, CH);
    drawFace(picture, face, { body: rampOf('#F4EFE6') });
    return picture;
  };
  expect(count(draw({ mouth: 'calm' }), INK)).toBe(6);
  const lips = draw({ mouth: 'calm', lips: '#C2475A' });
  expect([count(lips, INK), count(lips, rampOf('#C2475A')[3])]).toEqual([0, 6]);
  expect(draw({ eyes: 'happy', lashes: 'full' }).data).toEqual(draw({ eyes: 'happy' }).data);
  expect(draw({ lashes: 'full' }).data).not.toEqual(draw({}).data);
  // Plain objects inherit a property of this name, so a simple lookup of the style would find
  // something that is no nose.
  expect(draw({ nose: 'constructor' }).data).toEqual(draw({ nose: DEFAULT_FACE.nose }).data);
});

test('saved pictures run, with room for a companion, four times as large', async () => {
  // The path drops the view, so even a standing look must give the running picture.
  const standing: RevuruLook = { ...STARTER, view: 'stand' };
  expect(pathPix(standing, starter).data).toEqual(renderFull(STARTER, starter).data);
  expect(stagePix(STARTER, starter).w).toBe(CW);
  const [withPup, wardrobe] = wear('pet', { pet: { art: '222' } });
  const both = stagePix(withPup, wardrobe);
  // Three pixels can't stand in the middle of 48: they are one further to the left.
  expect(
    [both.w, both.get(22, 95), both.get(25, 95)].map((value) => (value === RED ? 'red' : value)),
  ).toEqual([FULL_W, 'red', 0]);
  // A PNG has 8 bytes of signature, then the length and name of its first chunk with 4 bytes each,
  // so the width is at 16 and the height at 20.
  const png = new DataView((await toPng(both)).buffer);
  expect([png.getUint32(16), png.getUint32(20)]).toEqual([FULL_W * 4, CH * 4]);
  expect(revuruBox(REVURU_FRAME.standing)).toEqual({
    width: FULL_W,
    height: CH,
    sink: CH - REVURU_FRAME.ground,
  });
  expect(pixelHex(packHex('#12AB9F'))).toBe('#12ab9f');
});
