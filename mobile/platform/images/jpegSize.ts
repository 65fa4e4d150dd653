export interface JpegSize {
  /** With one of the two, the other follows. */
  width?: number | undefined;
  height?: number | undefined;
  /** From 0 to 1. */
  quality: number;
}
