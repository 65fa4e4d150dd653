/*
 * Holds the vocabulary of derived titles and the table that links body regions to it. Scoring
 * finds a region by muscle group or by a pattern on the exercise's name; ranking then adds up the
 * scores by the region's label and day. Several regions may share a label, as quads, hamstrings
 * and calves share LEGS.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';

/** What a title may call a workout, from the whole body down to one part of it. */
export type PatternLabel =
  | 'FULL BODY'
  | 'UPPER BODY'
  | 'LOWER BODY'
  | 'PUSH'
  | 'PULL'
  | 'CHEST'
  | 'BACK'
  | 'SHOULDERS'
  | 'ARMS'
  | 'LEGS'
  | 'GLUTES';

/**
 * The record type demands an entry for each label, so a new label doesn't compile until it has its
 * phrase here.
 */
export const PATTERN_LABELS: Readonly<Record<PatternLabel, Phrase>> = {
  'FULL BODY': phrase('FULL BODY'),
  'UPPER BODY': phrase('UPPER BODY'),
  'LOWER BODY': phrase('LOWER BODY'),
  PUSH: phrase('PUSH'),
  PULL: phrase('PULL'),
  CHEST: phrase('CHEST'),
  BACK: phrase('BACK'),
  SHOULDERS: phrase('SHOULDERS'),
  ARMS: phrase('ARMS'),
  LEGS: phrase('LEGS'),
  GLUTES: phrase('GLUTES'),
};

/** The narrower labels that a broader one says already. */
export const COVERED: Readonly<Partial<Record<PatternLabel, readonly PatternLabel[]>>> = {
  'UPPER BODY': ['PUSH', 'PULL', 'CHEST', 'BACK', 'SHOULDERS', 'ARMS'],
  'LOWER BODY': ['LEGS', 'GLUTES'],
  PUSH: ['CHEST', 'SHOULDERS'],
  PULL: ['BACK', 'ARMS'],
  LEGS: ['GLUTES'],
};

/**
 * One row of the table. Without a day, as for legs and glutes, a region counts towards neither
 * PUSH nor PULL.
 */
export interface TrainedRegion {
  label: PatternLabel;
  /** The day of a split on which it is trained. */
  day?: 'PUSH' | 'PULL';
  /** Its muscle groups. */
  groups: readonly string[];
  /** What exercises for it are called, in normalised names. */
  names: RegExp;
  /**
   * Counts as 1 if absent. It matters only where a name matches several regions, as scores are
   * divided by their sum: "rear delt row" gives the shoulders 1.05 / 2.05, about 0.51, and the
   * back 0.49.
   */
  weight?: number;
  /** An exercise for the core is not one for it, too. */
  isBesideCore?: boolean;
}

/**
 * The word boundary stands only in front, so plurals such as "planks" and "crunches" match too.
 * Names must come normalised: "sit up" is written with a space and in lower case.
 */
const CORE =
  /\b(plank|crunch|sit up|hollow|dead bug|bird dog|russian twist|leg raise|knee raise|rollout|ab wheel|pallof|woodchop|v up|toes to bar|mountain climber)/;

/**
 * Biceps and triceps share the label ARMS but not the day, so triceps work still adds to PUSH. The
 * core's label keeps it out of the ranked parts, though its score still counts when the ranking
 * asks whether it makes up more than half.
 */
export const TRAINED_REGIONS = {
  core: { label: 'FULL BODY', groups: ['CORE'], names: CORE, weight: 1.15 },
  shoulders: {
    label: 'SHOULDERS',
    day: 'PUSH',
    groups: ['SHOULDERS'],
    names:
      /\b(shoulder press|overhead press|military press|arnold|lateral raise|front raise|rear delt|face pull|upright row|push press|handstand)/,
    weight: 1.05,
  },
  biceps: {
    label: 'ARMS',
    day: 'PULL',
    groups: ['BICEPS', 'FOREARMS'],
    names: /\b(biceps?|(hammer|preacher|concentration|spider|barbell|dumbbell|cable|ez bar) curl|wrist curl)/,
  },
  triceps: {
    label: 'ARMS',
    day: 'PUSH',
    groups: ['TRICEPS'],
    names: /\b(triceps?|skull ?crusher|push ?down|kickback|close grip bench|french press)/,
  },
  chest: {
    label: 'CHEST',
    day: 'PUSH',
    groups: ['CHEST'],
    names: /\b(bench press|chest|push up|pec deck|dips?$|incline press|decline press|(?<!rear delt )fly)/,
  },
  back: {
    label: 'BACK',
    day: 'PULL',
    groups: ['BACK'],
    names: /\b(rows?|pull up|chin up|pull ?down|pullover|lat prayer|muscle up)\b/,
  },
  quads: {
    label: 'LEGS',
    groups: ['QUADS', 'HIP_ADDUCTORS'],
    names: /\b(squat|lunge|leg press|leg extension|step up|pistol|wall sit)/,
    isBesideCore: true,
  },
  hamstrings: {
    label: 'LEGS',
    groups: ['HAMSTRINGS'],
    names: /\b(deadlift|leg curl|hamstring|good morning|nordic)/,
    isBesideCore: true,
  },
  glutes: {
    label: 'GLUTES',
    groups: ['GLUTES_AND_HIPS', 'HIP_ABDUCTORS'],
    names: /\b(glute|hip thrust|bridge|hip abduction|clamshell|donkey kick)/,
    isBesideCore: true,
  },
  calves: { label: 'LEGS', groups: ['CALVES_SHINS'], names: /\b(calf|calves|tibialis)/, isBesideCore: true },
  traps: { label: 'BACK', day: 'PULL', groups: ['TRAPEZIUS'], names: /\bshrug/, weight: 0.85 },
} as const satisfies Record<string, TrainedRegion>;

/**
 * Taken from the table's own keys, so a new row extends the type by itself.
 */
export type RegionKey = keyof typeof TRAINED_REGIONS;
