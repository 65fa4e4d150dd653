/** Every side of a body is drawn in a frame of 532 by 940 units. What isn't the front is the back. */
export const FRAME_WIDTH = 532;
export const FRAME_HEIGHT = 940;

/** Somebody's own picture fills the frame with so many pixels for each unit: enough for the largest map on a phone. */
export const PICTURE_SCALE = 1.25;

export type BodySide = 'front' | 'back';

export interface FramePoint {
  x: number;
  y: number;
}

/** The drawn head of a front, in units of the frame. */
export interface FrontHead {
  headTopY: number;
  /** Where the neck begins. */
  necklineY: number;
  headWidthAtEyes: number;
}

export const MASCULINE_FRONT_HEAD: FrontHead = { headTopY: 46, necklineY: 190, headWidthAtEyes: 82 };
export const FEMININE_FRONT_HEAD: FrontHead = { headTopY: 47, necklineY: 175, headWidthAtEyes: 73 };
export const BACK_NECKLINE_Y = 190;
export const FEM_BACK_NECKLINE_Y = 175;

/** How far apart pupils are, as a part of the head's width. */
const PUPIL_DISTANCE = 0.35;

const frontHeadOf = (isFeminine: boolean) => (isFeminine ? FEMININE_FRONT_HEAD : MASCULINE_FRONT_HEAD);

/** Where the frame begins from the left. */
export function getFrameLeft(side: string, isFeminine: boolean): number {
  if (isFeminine) return -25;
  return side === 'front' ? 0 : -45;
}

export const getMuscleDiagramViewBox = (side: string, isFeminine: boolean) =>
  `${getFrameLeft(side, isFeminine)} 0 ${FRAME_WIDTH} ${FRAME_HEIGHT}`;

export function getMuscleDiagramNecklineY(side: string, isFeminine: boolean): number {
  if (side === 'front') return frontHeadOf(isFeminine).necklineY;
  return isFeminine ? FEM_BACK_NECKLINE_Y : BACK_NECKLINE_Y;
}

/** What somebody's own body is measured against. */
export interface MuscleDiagramReferenceAnatomy {
  viewBox: string;
  headTopY: number;
  necklineY: number;
  /** Only a front has eyes. */
  photoPupilDistance?: number;
}

export function getMuscleDiagramReferenceAnatomy(
  side: string,
  isFeminine: boolean,
): MuscleDiagramReferenceAnatomy {
  const { headTopY, headWidthAtEyes } = frontHeadOf(isFeminine);
  return {
    viewBox: getMuscleDiagramViewBox(side, isFeminine),
    headTopY,
    necklineY: getMuscleDiagramNecklineY(side, isFeminine),
    ...(side === 'front' && { photoPupilDistance: headWidthAtEyes * PUPIL_DISTANCE }),
  };
}
