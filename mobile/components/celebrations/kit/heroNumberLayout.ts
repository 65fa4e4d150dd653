export interface HeroNumberLayout {
  text: string;
  fontSize: number;
  lineHeight: number;
  boxHeight: number;
  letterSpacing: number;
}

interface HeroNumberOptions {
  /** For one, two, three and more digits. */
  baseSizes?: readonly [number, number, number, number];
  /** What stays free on either side. */
  pad?: number;
  /** How wide a digit is, as a share of its size. */
  advance?: number;
}

/** The size in which a number is as large as the width allows. */
export function heroNumberLayout(
  value: number | string,
  width: number,
  { baseSizes = [116, 108, 92, 74], pad = 26, advance = 0.66 }: HeroNumberOptions = {},
): HeroNumberLayout {
  const text = String(value);
  const length = Math.max(1, text.length);
  const base = baseSizes[Math.min(length, 4) - 1] ?? baseSizes[3];
  const fontSize = Math.round(Math.min(base, (width - 2 * pad) / (length * advance)));
  const lineHeight = Math.round(fontSize * 1.075);
  return { text, fontSize, lineHeight, boxHeight: lineHeight + 8, letterSpacing: -fontSize * 0.0185 };
}
