/** The colour of the stars, and of what they say. */
export const DUST_COLOR = '#FDE68A';

/** Across as a share of the panel's width, down in a field 196 points high, diameter and opacity. */
export const STARS: readonly (readonly [x: number, y: number, size: number, opacity: number])[] = [
  [0.05, 0.14, 3, 0.9],
  [0.12, 0.62, 2, 0.5],
  [0.17, 0.3, 2, 0.7],
  [0.22, 0.86, 3, 0.6],
  [0.28, 0.09, 2, 0.8],
  [0.34, 0.74, 2, 0.4],
  [0.4, 0.2, 3, 0.5],
  [0.46, 0.92, 2, 0.7],
  [0.53, 0.07, 2, 0.6],
  [0.59, 0.8, 3, 0.5],
  [0.64, 0.17, 2, 0.9],
  [0.7, 0.9, 2, 0.6],
  [0.75, 0.28, 2, 0.4],
  [0.8, 0.08, 4, 0.8],
  [0.84, 0.68, 2, 0.7],
  [0.89, 0.4, 3, 0.6],
  [0.93, 0.86, 2, 0.8],
  [0.96, 0.18, 2, 0.5],
];
