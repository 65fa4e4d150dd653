// Written by content/faces/drawFaces.ts.
import type { ImageSource } from 'expo-image';
import noor from './noor.webp';
import tomas from './tomas.webp';
import ingrid from './ingrid.webp';
import kofi from './kofi.webp';
import mei from './mei.webp';

/** The drawn opponents. */
export const FACE_PICTURES = {
  noor,
  tomas,
  ingrid,
  kofi,
  mei,
} satisfies Record<string, ImageSource | number>;
