/*
 * Plays the simulation without a display and checks the resting pile, the likeness of two frame
 * rates, and a body that is held and thrown. `play` creates bodies from a repeatable chance and
 * moves them frame by frame, and `runs` and `of` take the flat array apart again for the checks.
 */
import { describe, expect, test } from 'vitest';
import { ANGLE, bodyAt, createBodies, HIDDEN, moveBodies, RADIUS, RUN, type World, X, Y } from './simulation';

const WORLD: World = {
  width: 360,
  height: 600,
  held: -1,
  fingerX: 0,
  fingerY: 0,
  isSquare: true,
};

/** The same every time. */
function createChance() {
  // Each generator starts over from 7, so two plays get equal bodies. The first number is 7 *
  // 16807 / 2147483647, about 0.00005.
  let seed = 7;
  return () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647;
}

function play(world: World, seconds: number, framesPerSecond: number) {
  let bodies = createBodies(14, world, 30, createChance());
  let left = 0;
  for (let frame = 0; frame < seconds * framesPerSecond; frame++) {
    // A frame is exactly two steps at 60 a second and one at 120. Other rates leave a part of a
    // step, which must be carried on.
    const moved = moveBodies(bodies, world, 1 / framesPerSecond + left);
    bodies = moved.bodies;
    left = moved.left;
  }
  return bodies;
}

const runs = (bodies: readonly number[]) =>
  Array.from({ length: bodies.length / RUN }, (_run, index) => bodies.slice(index * RUN, (index + 1) * RUN));
/**
 * NaN fails the comparisons below, so a missing number can't pass as a position of 0.
 */
const of = (run: readonly number[], place: number) => run[place] ?? Number.NaN;

describe.each([true, false])('with square bodies: %s', (isSquare) => {
  const world = { ...WORLD, isSquare };
  // The last of 14 bodies appears after 13 * 0.14 + 0.01 = 1.83 seconds, which leaves about ten
  // for coming to rest.
  const pile = play(world, 12, 60);

  test('they pile up side by side, inside, and come to rest', () => {
    const later = runs(moveBodies(pile, world, 0.1).bodies);
    for (const [index, run] of runs(pile).entries()) {
      expect(of(run, HIDDEN)).toBeLessThanOrEqual(0);
      // With radius 30 the walls allow centres from 30 to 330, and one point of slack is given.
      expect(of(run, X)).toBeGreaterThanOrEqual(29);
      expect(of(run, X)).toBeLessThanOrEqual(331);
      expect(of(run, Y)).toBeLessThanOrEqual(570.01);
      const moved = Math.hypot(
        of(later[index] ?? [], X) - of(run, X),
        of(later[index] ?? [], Y) - of(run, Y),
      );
      expect(moved).toBeLessThan(1.5);
      for (const other of runs(pile).slice(index + 1)) {
        const distance = Math.hypot(of(run, X) - of(other, X), of(run, Y) - of(other, Y));
        // Bodies that touch are 60 apart, and the pile may press them up to 3 closer.
        expect(distance).toBeGreaterThan(2 * of(run, RADIUS) - 3);
      }
    }
  });

  test('displays of 60 and 120 frames a second show the same', () => {
    const fast = runs(play(world, 3, 120));
    for (const [index, run] of runs(play(world, 3, 60)).entries()) {
      expect(of(fast[index] ?? [], X)).toBeCloseTo(of(run, X), 3);
      expect(of(fast[index] ?? [], Y)).toBeCloseTo(of(run, Y), 3);
      expect(of(fast[index] ?? [], ANGLE)).toBeCloseTo(of(run, ANGLE), 3);
    }
  });
});

test('a finger takes the body below it, carries it, and throws it', () => {
  const pile = play(WORLD, 12, 60);
  const [first = []] = runs(pile);
  const held = bodyAt(pile, of(first, X) + 5, of(first, Y));
  expect(held).toBe(0);
  expect(bodyAt(pile, 180, 20)).toBe(-1);
  let bodies = pile;
  const hold = { ...WORLD, held, fingerX: 180, fingerY: 100 };
  for (let frame = 0; frame < 60; frame++) bodies = moveBodies(bodies, hold, 1 / 60).bodies;
  // A precision of -1 means within 5 points.
  expect(bodies[Y]).toBeCloseTo(100, -1);
  for (let frame = 0; frame < 6; frame++) {
    bodies = moveBodies(bodies, { ...hold, fingerX: 180 + 20 * frame }, 1 / 60).bodies;
  }
  const thrownFrom = bodies[X] ?? 0;
  // `WORLD` holds nothing, so the body flies on with the speed it gained from following the
  // finger.
  expect(moveBodies(bodies, WORLD, 0.1).bodies[X]).toBeGreaterThan(thrownFrom + 10);
});
