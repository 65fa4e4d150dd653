import type { LocalFile } from './localFile';

export interface DocumentWish {
  /** MIME types. The person may still choose others. */
  types: string[];
  several?: boolean;
}

export interface PickedDocument extends LocalFile {
  /** Null where the phone doesn't tell. */
  bytes: number | null;
}
