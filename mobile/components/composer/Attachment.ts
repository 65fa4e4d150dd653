import type { LocalFile } from '#/platform/files/localFile';

/** A photo or a document that goes along with a text. */
export interface Attachment extends LocalFile {
  isDocument: boolean;
  /** Of a photo. */
  width?: number;
  height?: number;
}

export const MOST_ATTACHMENTS = 10;
