/** Ziv and Pinky act the same scenes. `mascotFor` says who accompanies a person. */
export type PicturesByMascot = Readonly<Record<'ziv' | 'pinky', Readonly<Record<string, number>>>>;
