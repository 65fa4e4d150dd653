/** The value of one day of a goal. */
export interface GoalProgressEntry {
  creatorGoalProgressId: string;
  goalInstanceId: string;
  creatorProfileId?: string;
  /** YYYY-MM-DD. */
  entryDate: string;
  /** Set when an automatic source filled the value. */
  sourceKey?: string | null;
  /** An entry that was logged by hand and has come to 0 counts as deleted. */
  value: number;
  /** What others get in its place: runs count for them without what the person's privacy zones hide. */
  shownValue?: number;
  /** What was typed last, without what was counted by then, and when. */
  typed?: { value: number; at: string };
  /** What + and − have added, by the device that counted: see `dayCounts`. */
  counted?: Readonly<Record<string, { presses: number; added: number }>>;
  /** ISO 8601 text. */
  loggedAt?: string;
  note?: string | null;
  sourceAttribution?: string | null;
  updatedAt?: string;
}

/** What counts of an entry. Thousands of them are read without the rest. */
export type LoggedDay = Pick<
  GoalProgressEntry,
  'goalInstanceId' | 'entryDate' | 'sourceKey' | 'value' | 'loggedAt'
>;
