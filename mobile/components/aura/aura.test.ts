/*
 * Checks the ring's geometry and that the colour cycle closes on itself.
 */
import { expect, test } from 'vitest';
import { VAVI_COLORS, auraColorAt } from './auraColors';
import { ringShape } from './ringShape';

test('a ring’s corners fit its box', () => {
  // The radius of 100 is capped at 24, half the height, and loses half the line's width: 23.
  expect(ringShape(120, 48, 100)).toMatchObject({ lineWidth: 118, lineHeight: 46, lineRadius: 23 });
  // Square corners leave the plain perimeter, 2 * (118 + 46).
  expect(ringShape(120, 48, 0)).toMatchObject({ lineRadius: 0, length: 328 });
  // A circle's line is as long as its circumference.
  expect(ringShape(102, 102, 51).length).toBeCloseTo(100 * Math.PI);
});

test('the colours meet themselves after a full round', () => {
  expect(auraColorAt(0)).toBe(VAVI_COLORS[0].toLowerCase());
  // Four steps lie between five colours, so a quarter lands exactly on the second.
  expect(auraColorAt(0.25)).toBe(VAVI_COLORS[1].toLowerCase());
  expect(auraColorAt(1)).toBe(auraColorAt(0));
  expect(auraColorAt(-0.25)).toBe(auraColorAt(0.75));
});
