import type { ImageSource } from 'expo-image';

/** Ziv and Pinky act the same scenes. `mascotFor` says who accompanies a person. */
export type PicturesByMascot = Readonly<
  Record<'ziv' | 'pinky', Readonly<Record<string, ImageSource | number>>>
>;
