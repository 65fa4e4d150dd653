/** Percent of the maximum heart rate. */
export interface HeartRateTarget {
  minPercent: number;
  maxPercent: number;
}
