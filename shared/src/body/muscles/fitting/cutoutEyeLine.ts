import type { MuscleDiagramReferenceAnatomy } from '../bodyFrame.ts';
import type { EyeLine } from '../bodyViewData.ts';
import type { Pixels } from '../../../media/png.ts';
import { LEAST_ALPHA } from '../traceAlphaContour.ts';
import { detectMuscleDiagramEyeLine } from './eyeLine.ts';
import { mapViewBox } from './frameMapping.ts';

/** The neckline lies a little above where a real neck ends. */
const BELOW_NECKLINE = 10;

/** The eyes on a picture that fills the frame of the map. Only a front has some. */
export function findEyeLine(
  { pixels, width, height }: Pixels,
  reference: MuscleDiagramReferenceAnatomy,
): EyeLine | null {
  if (!reference.photoPupilDistance) return null;
  const { scale, toRow } = mapViewBox(reference, width, height);
  const firstPixel = pixels.findIndex((alpha, at) => at % 4 === 3 && alpha > LEAST_ALPHA);
  return detectMuscleDiagramEyeLine({
    pixels,
    width,
    height,
    topRow: firstPixel < 0 ? 0 : Math.floor(firstPixel / 4 / width),
    bottomRow: toRow(reference.necklineY) + BELOW_NECKLINE,
    expectedInterocularPx: reference.photoPupilDistance * scale,
  });
}
