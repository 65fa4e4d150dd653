/** A part of the window, in points from its top left corner. */
export interface WindowRegion {
  left: number;
  top: number;
  width: number;
  height: number;
}
