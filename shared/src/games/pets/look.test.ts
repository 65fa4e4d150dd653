/*
 * Pins down how looks are saved, repaired and paid for. Looks go through `encodeLook` and
 * `decodeLook` and must come back equal, while broken codes must give null and broken raw data a
 * usable look. The starter catalogue supplies the known ids, so the cases depend on what it
 * contains.
 */
import { describe, expect, test } from 'vitest';
import { unpackCatalogue } from './catalogue.ts';
import { DEFAULT_FACE } from './face.ts';
import { decodeLook, encodeLook } from './lookCode.ts';
import { type RevuruLook, sanitize, STARTER } from './look.ts';
import type { RevuruRecord } from './RevuruRecord.ts';
import { STARTER_CATALOGUE } from './starter.table.ts';
import { planSave } from './wardrobeRules.ts';

const wardrobe = unpackCatalogue(STARTER_CATALOGUE);

const BARE: RevuruLook = { ...STARTER, equip: {} };

/**
 * Differs from the starter where a code could lose something: letters beyond ASCII, a joined
 * emoji, one dye beside a null, no scene, and the optional view.
 */
const STANDING: RevuruLook = {
  ...STARTER,
  name: 'Zoë 🏃‍♀️',
  limbs: '#A26946',
  face: { ...DEFAULT_FACE, marks: 'freckles', lips: '#C2475A' },
  equip: { shoes: { id: 'shoe-classic', colors: ['#E5484D', null] } },
  scene: null,
  backdrop: '#7CC8F2',
  view: 'stand',
};

// People's saved looks are such texts. Whoever has to change one here undresses everybody's pets.
const SAVED: [look: RevuruLook, code: string][] = [
  [
    STARTER,
    'RVR1-eyJuIjoiUmV2dXJ1IiwiZiI6WyJjbGFzc2ljIixudWxsLG51bGxdLCJsIjpudWxsLCJoIjoiI0Y3RjRFRSIsIngiOlsiYnV0dG9uIiwic29mdCIsIm5vbmUiLCJub25lIiwic21pbGUiLCJub25lIiwibm9uZSIsIiMyQjIyMzAiLG51bGwsbnVsbF0sImUiOnsiaGVhZGJhbmQiOlsiYmFuZC10ZXJyeSIsbnVsbCxudWxsXSwic2hvZXMiOlsic2hvZS1jbGFzc2ljIixudWxsLG51bGxdLCJnbG92ZXMiOlsiZ2xvdmUtd3Jpc3QiLG51bGwsbnVsbF19LCJzIjoidHJhY2sifQ',
  ],
  [
    STANDING,
    'RVR1-eyJuIjoiWm_DqyDwn4-D4oCN4pmA77iPIiwiZiI6WyJjbGFzc2ljIixudWxsLG51bGxdLCJsIjoiI0EyNjk0NiIsImgiOiIjRjdGNEVFIiwieCI6WyJidXR0b24iLCJzb2Z0Iiwibm9uZSIsIm5vbmUiLCJzbWlsZSIsIm5vbmUiLCJmcmVja2xlcyIsIiMyQjIyMzAiLG51bGwsIiNDMjQ3NUEiXSwiZSI6eyJzaG9lcyI6WyJzaG9lLWNsYXNzaWMiLCIjRTU0ODREIixudWxsXX0sInMiOm51bGwsImIiOiIjN0NDOEYyIiwidiI6InN0YW5kIn0',
  ],
];

// Checked both ways: the encoder must also write exactly the same text, so reordering its fields
// fails here even if old codes could still be read.
test.each(SAVED)('a saved look is read for ever', (look, code) => {
  expect(encodeLook(look)).toBe(code);
  expect(decodeLook(code, wardrobe)).toEqual(look);
});

test('codes are read however their letters were written, and never throw', () => {
  // Starting on a three-byte boundary, "???" is "Pz8/" in base64 and ">>>" is "Pj4+", which brings
  // in both letters that the next line swaps.
  const code = encodeLook({ ...STARTER, name: '???>>>' });
  const usual = code.slice(5).replaceAll('-', '+').replaceAll('_', '/');
  expect(decodeLook(` ${code.slice(0, 5)}${usual}== `, wardrobe)?.name).toBe('???>>>');
  const packed = (value: unknown) => `RVR1-${btoa(JSON.stringify(value))}`;
  // Covers a missing prefix, bad letters, and JSON that is null, lacks `f` or has something other
  // than a list there.
  for (const wrong of ['', 'RVR1-', 'RVR1-!!', code.slice(5), packed(null), packed({}), packed({ f: 1 })])
    expect(decodeLook(wrong, wardrobe)).toBeNull();
  // Here `f` is a list, but the text is over 12,000 characters long.
  expect(decodeLook(packed({ f: [], n: 'x'.repeat(9000) }), wardrobe)).toBeNull();
});

describe('of anything a look is made', () => {
  // "constructor" and "toString" are names that plain objects inherit, so they must not pass as
  // known ids. A shoe under hair is dropped because its slot differs.
  test.each<[raw: unknown, look: Partial<RevuruLook>]>([
    [null, BARE],
    [{ name: '   ' }, { name: 'Revuru' }],
    [{ name: 'a'.repeat(30) }, { name: 'a'.repeat(24) }],
    // The cut would go through the last runner.
    [{ name: `${'a'.repeat(23)}🏃` }, { name: 'a'.repeat(23) }],
    [{ equip: { hair: { id: 'shoe-classic' }, shoes: { id: 'constructor' } } }, { equip: {} }],
    [
      { flavor: { id: 'toString', colors: ['red', '#abcdef'] } },
      { flavor: { id: 'classic', colors: [null, '#ABCDEF'] } },
    ],
    [{ face: { cheeks: 'freckles' } }, { face: { ...DEFAULT_FACE, marks: 'freckles' } }],
    [{ face: { cheeks: 'freckles', marks: 'mole' } }, { face: { ...DEFAULT_FACE, marks: 'mole' } }],
    [{ scene: '../secret', view: 'lying' }, { scene: 'track' }],
  ])('%j', (raw, expected) => {
    const look = sanitize(raw, wardrobe);
    expect(look).toMatchObject(expected);
    // A repaired look must survive its own code unchanged.
    expect(decodeLook(encodeLook(look), wardrobe)).toEqual(look);
  });
});

test('a look that costs more than there is says how much is missing', () => {
  const prices = new Map([['shoe-classic', 300]]);
  const record = { owned: [], generated: [], spendableXp: 120 } as unknown as RevuruRecord;
  // Just the shoes have a price here, so 300 - 120 leaves 180 missing. Having exactly 300 is
  // enough.
  expect(planSave(STANDING, prices, record)).toMatchObject({ kind: 'short', price: 300, missing: 180 });
  expect(planSave(STANDING, prices, { ...record, spendableXp: 300 })).toMatchObject({ kind: 'unlock' });
});
