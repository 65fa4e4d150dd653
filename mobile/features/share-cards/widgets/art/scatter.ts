/** The fractions whose multiples stay furthest apart in two directions. */
const STEPS = { x: 0.7548776662, y: 0.569840291 };

/** Places from 0 to 1 that look strewn and never clump. */
export const scatter = (count: number): { x: number; y: number }[] =>
  Array.from({ length: count }, (_, index) => ({
    x: ((index + 1) * STEPS.x) % 1,
    y: ((index + 1) * STEPS.y) % 1,
  }));
