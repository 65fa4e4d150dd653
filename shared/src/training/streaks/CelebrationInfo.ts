/** What a celebration is about. Its texts are in the reader's language. */
export interface CelebrationInfo {
  goalName: string;
  /** The number that people read, from 1 to 9999. */
  streakDays: number;
  /** Decides in its place how much happens. */
  intensityDays?: number | undefined;
  iconKind: string;
  iconValue: string;
  /** Six hexadecimal digits behind a number sign. */
  accent: string;
  headline: string;
  subline: string;
}
