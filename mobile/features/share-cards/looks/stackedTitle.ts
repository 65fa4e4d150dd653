import { breakLines, metricsOf, reachOf, textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviFont, VaviRect, VaviTextLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, words } from './lookKit';

interface Stacked {
  layers: VaviTextLayer[];
  height: number;
}

const MOST_LINES = 5;
const CLEARANCE = 8;

/** A title as it was set in wood: every line is as wide as the poster, and so has its own size. */
export function stackedTitle(text: string, font: VaviFont, room: VaviRect, gap: number): Stacked {
  const title = text.toUpperCase();
  const { capHeight } = metricsOf(font.family);
  const sizesOf = (lines: readonly string[]) =>
    lines.map((line) => (font.size * room.width) / textWidth(line, font));
  /** What is free above a line: its accents stand there, and what hangs down from the line before. */
  const gapAbove = (lines: readonly string[], sizes: readonly number[], index: number) => {
    const accents = reachOf(lines[index] ?? '').above * (sizes[index] ?? 0);
    const tails = reachOf(lines[index - 1] ?? '').below * (sizes[index - 1] ?? 0);
    if (index === 0) return Math.max(0, accents - gap);
    return accents + tails > 0 ? Math.max(gap, accents + tails + CLEARANCE) : gap;
  };
  const heightOf = (lines: readonly string[], sizes: readonly number[]) =>
    sizes.reduce((sum, size, index) => sum + size * capHeight + gapAbove(lines, sizes, index), 0);
  const stacks = Array.from({ length: MOST_LINES }, (_, index) => breakLines(title, index + 1, font));
  // The more lines, the higher the stack: the highest that still has room.
  const fitting = stacks.filter((lines) => heightOf(lines, sizesOf(lines)) <= room.height);
  const lines = fitting.at(-1) ?? [title];
  const natural = sizesOf(lines);
  const shrink = Math.min(1, room.height / heightOf(lines, natural));
  const sizes = natural.map((size) => size * shrink);
  let y = room.y;
  const layers = lines.map((line, index) => {
    const size = sizes[index] ?? font.size;
    const top = y + gapAbove(lines, sizes, index);
    y = top + size * capHeight;
    return words(`title-${index}`, line, { ...font, size }, box(room.x, top, room.width, size * capHeight), {
      ...CAPITALS,
      textAlign: 'center',
    });
  });
  return { layers, height: y - room.y };
}
