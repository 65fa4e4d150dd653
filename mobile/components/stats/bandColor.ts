import { interpolateColor } from 'react-native-reanimated';

export interface ColorBand {
  from: number;
  to: number;
  /** At its start and at its end. */
  colors: readonly [string, string];
}

/** The colour of a value among bands that are listed from low to high. */
export function bandColor(bands: readonly ColorBand[], value: number): string {
  'worklet';
  const [first] = bands;
  if (!first) return 'transparent';
  const band = bands.findLast(({ from }) => from <= value);
  if (!band) return first.colors[0];
  const width = band.to - band.from;
  const share = width > 0 ? Math.min(1, (value - band.from) / width) : 1;
  return interpolateColor(share, [0, 1], [...band.colors]);
}
