import { breakLines, metricsOf, textWidth } from '@corvanta/shared/src/share-cards/fitText';
import type { VaviFont, VaviRect, VaviTextLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { box, CAPITALS, words } from './lookKit';

interface Stacked {
  layers: VaviTextLayer[];
  height: number;
}

const MOST_LINES = 5;

/** A title as it was set in wood: every line is as wide as the poster, and so has its own size. */
export function stackedTitle(text: string, font: VaviFont, room: VaviRect, gap: number): Stacked {
  const title = text.toUpperCase();
  const { capHeight } = metricsOf(font.family);
  const sizesOf = (lines: readonly string[]) =>
    lines.map((line) => (font.size * room.width) / textWidth(line, font));
  const heightOf = (sizes: readonly number[]) =>
    sizes.reduce((sum, size) => sum + size * capHeight + gap, -gap);
  const stacks = Array.from({ length: MOST_LINES }, (_, index) => breakLines(title, index + 1, font));
  // The more lines, the higher the stack: the highest that still has room.
  const fitting = stacks.filter((lines) => heightOf(sizesOf(lines)) <= room.height);
  const lines = fitting.at(-1) ?? [title];
  const sizes = sizesOf(lines);
  const shrink = Math.min(1, room.height / heightOf(sizes));
  let y = room.y;
  const layers = lines.map((line, index) => {
    const size = (sizes[index] ?? font.size) * shrink;
    const top = y;
    y += size * capHeight + gap;
    return words(`title-${index}`, line, { ...font, size }, box(room.x, top, room.width, size * capHeight), {
      ...CAPITALS,
      textAlign: 'center',
    });
  });
  return { layers, height: y - gap - room.y };
}
