// Written by content/faces/drawFaces.ts.
import type { ImageSource } from 'expo-image';
import leo from './leo.webp';

/** The drawn partners. */
export const FACE_PICTURES = {
  leo,
} satisfies Record<string, ImageSource | number>;
