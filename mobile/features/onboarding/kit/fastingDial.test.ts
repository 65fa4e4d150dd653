import { expect, test } from 'vitest';
import { beginDialDrag, type DialDrag, moveDialDrag, restOf, toDialAngle } from './fastingDial';

const SIZE = 200;
/** A point on the rim at a time of the day. */
const at = (minutes: number): [number, number] => {
  const angle = ((toDialAngle(minutes) - 90) * Math.PI) / 180;
  return [100 + 90 * Math.cos(angle), 100 + 90 * Math.sin(angle)];
};
const drag = (from: number, ...through: number[]) =>
  through.reduce<DialDrag>(
    (state, minutes) => moveDialDrag(state, ...at(minutes), SIZE),
    beginDialDrag(...at(from), SIZE, from) as DialDrag,
  );

test('the handle stays under the finger, also past midnight in both directions', () => {
  expect(restOf(drag(600, 660, 727))).toEqual({ rest: 720, minutes: 720 });
  expect(restOf(drag(1430, 10, 30))).toEqual({ rest: 1470, minutes: 30 });
  expect(restOf(drag(15, 1425))).toEqual({ rest: -15, minutes: 1425 });
});

test('a drag that begins in the middle moves nothing', () => {
  expect(beginDialDrag(100, 140, SIZE, 0)).toBeNull();
  expect(beginDialDrag(100, 150, SIZE, 0)).not.toBeNull();
});
