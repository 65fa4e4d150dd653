/** The high fives of a workout, an activity or a post after somebody gave some. */
export interface Claps {
  /** The caller's own. */
  userClaps: number;
  totalClaps: number;
}
