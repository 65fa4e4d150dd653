import { MEDIA_BASE_URL } from '#/lib/content/contentHost';

/** An exercise's picture, by its code in the catalogue. */
export const exercisePicture = (code: string) => `${MEDIA_BASE_URL}/exercises/${code}.webp`;
