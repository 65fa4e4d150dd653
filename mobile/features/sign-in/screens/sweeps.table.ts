const UPPER = 'M-70 150 C60 190 150 -20 300 -90';
const LOWER = 'M40 480 C170 330 330 330 460 190';

/** Broad strokes of light, in a field that is stretched to the size of its place. */
export const SWEEPS = {
  field: '0 0 386 389',
  breadth: 115,
  strokes: [
    { path: UPPER, opacity: 0.35 },
    { path: LOWER, opacity: 0.25 },
    { path: LOWER, opacity: 0.15 },
  ],
};
