import type { MuscleDiagramReferenceAnatomy } from '../bodyFrame.ts';

/** Fits the whole view box into a picture, and gives its scale and the row of a height in it. */
export function mapViewBox({ viewBox }: MuscleDiagramReferenceAnatomy, width: number, height: number) {
  const [, minY = 0, boxWidth = 1, boxHeight = 1] = viewBox.split(/\s+/).map(Number);
  const scale = Math.min(width / boxWidth, height / boxHeight);
  const offset = (height - boxHeight * scale) / 2;
  return { scale, toRow: (y: number) => offset + (y - minY) * scale };
}
