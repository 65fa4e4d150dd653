import type { Mark } from '../marks/tags.ts';
import type { Reading } from '../values/Reading.ts';
import type { Target } from '../values/WrittenSet.ts';
import type { Reps } from '../values/readAmounts.ts';
import type { Loads } from '../values/readLoads.ts';

export type Kind = 'warmup' | 'dropset' | 'backoff' | 'last' | 'other';

/** Sets that are written together, such as "3x5 60 kg". */
export interface SetGroup {
  sets?: number;
  reps?: Reps;
  way?: Target[];
  loads?: Loads;
  efforts?: number[];
  rest?: number;
  kind?: Kind | undefined;
  /** Those with the same number are done one after the other, so many times. */
  loop?:
    | {
        times: number;
        isInBrackets?: boolean;
        isOfSets?: boolean;
        /** Seconds of rest behind each time. */ pause?: number;
      }
    | undefined;
  isEasy?: boolean;
  /** "Then" leads to it. */
  isBehind?: boolean;
  /** Such as a pace. */
  said?: string[];
}

/** What the marks of an exercise have told so far, while they are read one after the other. */
export interface SetsSoFar {
  text: string;
  said: readonly Mark[];
  reading: Reading;
  groups: SetGroup[];
  /** The last group, which further marks belong to. */
  open: SetGroup;
  notes: { words: string; place: number }[];
  tempo: string | null;
  held: Kind | undefined;
  loop: SetGroup['loop'];
  /** "6 each leg" is kept in one note. */
  toldSide?: Mark;
  isWithin: boolean;
  isLabel: boolean;
  lastType: 'dropset' | 'failure' | undefined;
  isLoadFirst: boolean;
  hasLast: boolean;
  hasReps: boolean;
}

/** A mark with what stands around it. */
export interface Place {
  index: number;
  mark: Mark;
  words: string;
  /** The next mark that tells of sets. */
  next: Mark | undefined;
  /** The text between the mark before and this one. */
  gap: string;
  /** Something else may begin here. */
  isNew: boolean;
}

export const hasAim = ({ reps, way }: SetGroup) => Boolean(reps ?? way);

export function note({ notes, groups, open }: SetsSoFar, words: string, isAhead = false) {
  notes.push({ words, place: groups.length - (isAhead && hasAim(open) ? 0 : 1) });
}

/** Further sets follow. */
export function begin(now: SetsSoFar) {
  if (Object.keys(now.open).length > 0) now.groups.push((now.open = {}));
  if (now.held) now.open.kind = now.held;
  if (now.loop) now.open.loop = now.loop;
}
