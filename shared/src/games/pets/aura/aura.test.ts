/*
 * Draws effects around a plain block that takes the place of a pet, and compares the pixels before
 * and after. This pins down which effects may cover the pet, what happens without room or without
 * colours, and how two of the generated shapes look as text.
 */
import { expect, test } from 'vitest';
import { CH, CW } from '../geometry.ts';
import { painter } from '../paints.ts';
import { Pix } from '../pix.ts';
import { packHex, rampOf } from '../ramps.ts';
import { rows } from '../art.ts';
import { drawAura } from './drawAura.ts';
import { EFFECTS } from './effects.ts';
import { bill, bubble } from './shapes.ts';

const BODY = packHex('#123456');
const kit = painter(rampOf('#FF0000'), rampOf('#00FF00'), null);

/** A block in the place of a pet. */
function pet(left = 30, top = 33, right = 66, bottom = 99) {
  const picture = new Pix(CW, CH);
  for (let y = top; y <= bottom; y += 1) for (let x = left; x <= right; x += 1) picture.set(x, y, BODY);
  return picture;
}
/**
 * The pet's pixels whose colour has changed. An effect that drew in BODY's own colour would go
 * unnoticed.
 */
const hidden = (before: Pix, after: Pix) => [...before.drawn()].filter(([x, y]) => after.get(x, y) !== BODY);

test('only what goes around a pet is drawn over it, and only on its near side', () => {
  const highest = [...EFFECTS.keys()].flatMap((name) => {
    const covered = hidden(pet(), drawAura(name, pet(), kit)).map(([, y]) => y);
    return covered.length ? [[name, Math.min(...covered)]] : [];
  });
  // Their far halves, which are higher, stay behind it.
  expect(highest).toEqual([
    ['orbit', 67],
    ['beam', 98],
  ]);
});

// With the pet on every pixel no offset is free, so the things are forced over it at the last one.
test('what finds no room is drawn whole over the pet', () => {
  const everywhere = () => pet(0, 0, CW - 1, CH - 1);
  for (const name of ['spinner', 'rain', 'idea'])
    expect(hidden(everywhere(), drawAura(name, everywhere(), kit)).length).toBeGreaterThan(20);
});

// Plain objects inherit a property called constructor, so a lookup in one would find something.
// The map doesn't.
test('effects that nobody knows and colours that are missing draw nothing', () => {
  expect(drawAura('constructor', pet(), kit).data).toEqual(pet().data);
  const colourless = painter(null, null, null);
  expect(drawAura('glow', pet(), colourless).data).toEqual(pet().data);
});

test('bubbles shine, and banknotes have a face', () => {
  expect([bubble(6).includes('2'), bubble(8).includes('1'), bubble(8).includes('2')]).toEqual([
    false,
    true,
    true,
  ]);
  // Cell centres are whole steps from the middle, so half sizes of 5.6 and 3.1 give 11 by 7 cells,
  // and the outline makes that 13 by 9.
  expect(rows(bill(0))).toEqual([
    '.###########.',
    '#11111111111#',
    '#12222222223#',
    '#12224442223#',
    '#12224442223#',
    '#12224442223#',
    '#12222222223#',
    '#13333333333#',
    '.###########.',
  ]);
  expect([rows(bill(20)).length, rows(bill(20))[5]?.length]).toEqual([11, 15]);
});
