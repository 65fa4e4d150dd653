import { clamp } from '../../utils/clamp.ts';
import type { VaviPhotoStyle, VaviSlotTransform } from '../VaviDocument.ts';

/** A photo or clip that fills its slot, unmoved. */
export const IDENTITY_SLOT_TRANSFORM: VaviSlotTransform = { scale: 1, x: 0, y: 0 };

const MOST_ZOOM = 5;

interface Size {
  width: number;
  height: number;
}

/** How large a picture is when it just covers its slot. Until its size is known it is taken to be cut already. */
export function coverSize(picture: Size | null, slot: Size): Size {
  if (!picture || !(picture.width > 0 && picture.height > 0)) return slot;
  const scale = Math.max(slot.width / picture.width, slot.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** Keeps a picture that is moved or enlarged over the whole slot. */
export function limitSlotTransform(
  { scale, x, y }: VaviSlotTransform,
  cover: Size,
  slot: Size,
): VaviSlotTransform {
  'worklet';
  const zoom = Math.min(MOST_ZOOM, Math.max(1, scale));
  const mostX = Math.max(0, (cover.width * zoom - slot.width) / 2);
  const mostY = Math.max(0, (cover.height * zoom - slot.height) / 2);
  return {
    scale: zoom,
    x: Math.min(mostX, Math.max(-mostX, x)),
    y: Math.min(mostY, Math.max(-mostY, y)),
  };
}

/** The largest blur and the longest motion, as parts of the slot. */
const BLUR_REACH = 0.05;
const MOTION_REACH = 0.24;
/** What is less than half a point can't be seen. */
const LEAST = 0.5;
const MOTION_STEPS = 5;

export interface PhotoCopy {
  dx: number;
  dy: number;
}

/** A photo is blurred by drawing it several times, each a little aside. */
export function buildPhotoCopies(
  { blur, motionBlurX, motionBlurY }: VaviPhotoStyle,
  width: number,
  height: number,
): PhotoCopy[] {
  const part = (percent: number) => clamp(percent / 100, 0, 1);
  const radius = part(blur) * Math.min(width, height) * BLUR_REACH;
  const motionX = part(motionBlurX) * width * MOTION_REACH;
  const motionY = part(motionBlurY) * height * MOTION_REACH;
  const copies: PhotoCopy[] = [{ dx: 0, dy: 0 }];
  if (motionX > LEAST || motionY > LEAST) {
    for (let step = 1; step <= MOTION_STEPS; step++) {
      const along = (step / MOTION_STEPS) * 0.5;
      copies.push(
        { dx: along * motionX, dy: along * motionY },
        { dx: -along * motionX, dy: -along * motionY },
      );
    }
  }
  if (radius > LEAST) copies.push(...ring(6, radius * 0.55), ...ring(8, radius));
  return copies;
}

const ring = (count: number, radius: number): PhotoCopy[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI;
    return { dx: Math.cos(angle) * radius, dy: Math.sin(angle) * radius };
  });
