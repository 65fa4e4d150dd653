/** What a line does in a plan. */
export const ROLES = ['work', 'more', 'part', 'day', 'week', 'title', 'rule', 'talk'] as const;
export type Role = (typeof ROLES)[number];

/** What some of its words say. */
export const TAGS = [
  'exercise',
  'sets',
  'reps',
  'time',
  'distance',
  'load',
  'rest',
  'effort',
  'tempo',
  'side',
  'best',
  'kind',
  'or',
  'rounds',
  'clock',
  'turn',
  'number',
  'title',
  'day',
  'week',
  'often',
  'step',
  'same',
  'of',
  'note',
] as const;
export type Tag = (typeof TAGS)[number];
/** What a set aims for. */
export const AIMS: readonly Tag[] = ['reps', 'time', 'distance'];
/** What tells how often and how long something is done. */
export const SETS: readonly Tag[] = ['sets', ...AIMS];
/** Most words only join others. */
export const NONE = '-';
export type WordTag = Tag | typeof NONE;

export interface Mark {
  tag: Tag;
  text: string;
  start: number;
  end: number;
}

export interface MarkedLine {
  role: Role;
  text: string;
  marks: readonly Mark[];
}
