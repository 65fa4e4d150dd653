import {
  type BodySide,
  FRAME_HEIGHT,
  getFrameLeft,
  getMuscleDiagramNecklineY,
  getMuscleDiagramReferenceAnatomy,
  PICTURE_SCALE,
} from '@corvanta/shared/src/body/muscles/bodyFrame';
import { followKnots } from '@corvanta/shared/src/body/muscles/bodyViewData';
import type { MuscleDiagramView } from './MuscleDiagramView';

/**
 * Moves the drawn head to where the picture has its own, over the eyes where they were found. It is never smaller than
 * the neck asks for: the eyes may be measured wrongly, and the face is to stay covered.
 */
export function fitHead(
  { neckYMap, eyeLine }: Pick<MuscleDiagramView, 'neckYMap' | 'eyeLine'>,
  side: BodySide,
  isFeminine: boolean,
) {
  const eyes = side === 'front' ? eyeLine : null;
  if (!neckYMap && !eyes) return '';
  const { headTopY, photoPupilDistance } = getMuscleDiagramReferenceAnatomy(side, isFeminine);
  const neckline = getMuscleDiagramNecklineY(side, isFeminine);
  const toPicture = (y: number) => (neckYMap ? followKnots(neckYMap, y / FRAME_HEIGHT) * FRAME_HEIGHT : y);
  const byNeck = (toPicture(neckline) - toPicture(headTopY)) / (neckline - headTopY);
  const byEyes = eyes && photoPupilDistance ? eyes.interocular / PICTURE_SCALE / photoPupilDistance : 0;
  const scale = Math.max(byNeck, byEyes);
  const middle = isFeminine ? 231.9 : side === 'front' ? 266 : 225;
  const middleInPicture = eyes ? eyes.centerX / PICTURE_SCALE + getFrameLeft(side, isFeminine) : middle;
  return `translate(${middleInPicture - middle * scale} ${toPicture(neckline) - neckline * scale}) scale(${scale})`;
}
