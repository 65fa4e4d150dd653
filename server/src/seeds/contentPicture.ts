import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';

/** A picture of the app's own content, by its path there. */
export const contentPicture = (path: string) => ({
  fileUrl: `${CONTENT_HOST}${path}`,
  fileFormat: 'image/webp',
  width: 1024,
  height: 1024,
});
