export interface JpegSize {
  /** If only one of them is given, the other follows. */
  width?: number | undefined;
  height?: number | undefined;
  /** The longer side at most. Smaller pictures keep their size. */
  longestEdge?: number | undefined;
  /** From 0 to 1. */
  quality: number;
}
