import { metricsOf, textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';

/** One line on a side of a die, from the side's middle: where it starts, and how large it is. */
export interface FaceLine {
  text: string;
  x: number;
  y: number;
  /** Of the font's base size. */
  scale: number;
}

/** Letters whose widths are known beforehand, so that nothing waits for a font. */
export const DIE_FONT = { family: 'Inter-Bold', size: 16 } as const;
/** A line is as high as its capitals: then it stands in the middle, where a die is read. */
const LINE_HEIGHT = metricsOf(DIE_FONT.family).capHeight;

interface LineToFit {
  text: string;
  size: number;
}

/** Centres lines below each other. When one is too wide, all of them shrink. */
export function layoutLines(
  lines: readonly LineToFit[],
  gap: number,
  widest: number,
  reserve = 0,
): FaceLine[] {
  const widths = lines.map(({ text }) => textWidth(text, DIE_FONT));
  const fit = lines.reduce(
    (least, { size }, index) =>
      Math.min(least, widest / (((widths[index] ?? 0) * size) / DIE_FONT.size || 1)),
    1,
  );
  const total = lines.reduce((sum, { size }) => sum + size * fit * LINE_HEIGHT, 0);
  let top = -(total + gap * (lines.length - 1) + reserve) / 2 + reserve;
  return lines.map(({ text, size }, index) => {
    const scale = (size * fit) / DIE_FONT.size;
    const height = size * fit * LINE_HEIGHT;
    const y = top + height;
    top = y + gap;
    return { text, x: (-(widths[index] ?? 0) * scale) / 2, y, scale };
  });
}

/** How the app's mark stands above an amount: its height and the gap below it, as parts of the die. */
const MARK = { height: 0.2, gap: 0.05 };

export interface MarkPlacement {
  face: number;
  x: number;
  y: number;
  scale: number;
}

const amountLines = (size: number, main: string, caption: string, share: number) => [
  { text: main, size: size * share },
  { text: caption, size: size * 0.1 },
];

export function layoutMarkedAmountFace(
  size: number,
  main: string,
  caption: string,
  mark: { width: number; height: number },
): { lines: FaceLine[]; mark: Omit<MarkPlacement, 'face'> } {
  const height = size * MARK.height;
  const gap = size * MARK.gap;
  const lines = layoutLines(amountLines(size, main, caption, 0.33), size * 0.065, size * 0.64, height + gap);
  const first = lines[0];
  const top = (first?.y ?? 0) - (first?.scale ?? 0) * DIE_FONT.size * LINE_HEIGHT;
  const scale = height / mark.height;
  return { lines, mark: { x: (-mark.width * scale) / 2, y: top - gap - height, scale } };
}

export const layoutAmountFace = (size: number, main: string, caption: string): FaceLine[] =>
  layoutLines(amountLines(size, main, caption, 0.44), size * 0.07, size * 0.66);

/** A name of several words, each line as long as the others. */
export const layoutMoveFace = (size: number, lines: readonly string[]): FaceLine[] =>
  layoutLines(
    lines.map((text) => ({ text, size: size * (lines.length > 2 ? 0.16 : 0.185) })),
    size * 0.075,
    size * 0.68,
  );
