import { textSeed } from './collages/slotGradients.ts';

const BARS = 42;
const UNIT = 2.4;

/** The widths of the bars that stand for a text, in a card's units. */
export function barcodeBars(text: string): number[] {
  let state = textSeed(text);
  return Array.from({ length: BARS }, () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    // The lowest bits of such numbers repeat after a few steps; those in the middle don't.
    return (1 + ((state >>> 16) % 4)) * UNIT;
  });
}

/** The room between two bars. */
export const BARCODE_GAP = 2.6;
