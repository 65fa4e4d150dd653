import type { MuscleDiagramReferenceAnatomy } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type { BodyOutline, EyeLine } from '@corvanta/shared/src/body/muscles/bodyViewData';
import { findEyeLine } from '@corvanta/shared/src/body/muscles/fitting/cutoutEyeLine';
import { traceAlphaContour } from '@corvanta/shared/src/body/muscles/traceAlphaContour';
import { readBodyPixels } from './bodyFiles';

// What is measured on a body's picture. A picture that can't be had rejects.

export async function traceMuscleDiagramCutoutOutline(imageUri: string): Promise<BodyOutline> {
  const { pixels, width, height } = await readBodyPixels(imageUri);
  return traceAlphaContour(pixels, width, height);
}

export async function detectMuscleDiagramCutoutEyeLine(
  imageUri: string,
  reference: MuscleDiagramReferenceAnatomy,
): Promise<EyeLine | null> {
  return reference.photoPupilDistance ? findEyeLine(await readBodyPixels(imageUri), reference) : null;
}
