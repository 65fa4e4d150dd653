import type { LocalFile } from '#/platform/files/localFile';

export type UploadKind = 'IMAGE' | 'VIDEO' | 'GENERAL';

const DIRECTORIES: Record<UploadKind, string> = {
  IMAGE: 'media/images',
  VIDEO: 'media/videos',
  GENERAL: 'media/general',
};

/** What a file is, by its MIME type unless the caller knows, and the folder for its kind. */
export function mediaKindOf({ type }: Pick<LocalFile, 'type'>, known?: UploadKind) {
  const mediaType =
    known ?? (type.startsWith('image/') ? 'IMAGE' : type.startsWith('video/') ? 'VIDEO' : 'GENERAL');
  return { mediaType, directory: DIRECTORIES[mediaType] };
}
