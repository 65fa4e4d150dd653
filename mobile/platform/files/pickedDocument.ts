import type { LocalFile } from './localFile';

export interface DocumentWish {
  /** MIME types. A person may choose others all the same. */
  types: string[];
  several?: boolean;
}

export interface PickedDocument extends LocalFile {
  /** Null where the phone doesn't tell. */
  bytes: number | null;
}
