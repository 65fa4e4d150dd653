import type { LocalFile } from '#/platform/files/localFile';

export interface ImportInput {
  text: string;
  attachments: readonly ImportAttachment[];
}

export interface ImportAttachment extends LocalFile {
  isDocument: boolean;
  /** Of a photo. */
  width?: number;
  height?: number;
}

export const MOST_ATTACHMENTS = 10;

export const hasContent = ({ text, attachments }: ImportInput) =>
  text.trim() !== '' || attachments.length > 0;
