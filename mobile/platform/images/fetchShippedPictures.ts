/** Phones have the app's own pictures from the start. */
export const fetchShippedPictures = (_pictures: readonly number[]): Promise<unknown> => Promise.resolve();
