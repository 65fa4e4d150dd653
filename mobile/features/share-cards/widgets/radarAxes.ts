/** A shape has at least three corners. */
export const MIN_RADAR_AXES = 3;
