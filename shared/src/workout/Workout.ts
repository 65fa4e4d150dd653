import type { CreatorProfile } from '../creator/CreatorProfile.ts';
import type { MediaAsset } from '../media/MediaAsset.ts';

export type WorkoutType = 'Template' | 'ProgramDay' | 'Log';
export type WorkoutDataType = 'ExerciseVideo' | 'Callout' | 'ExerciseList' | 'PendingSync';
export type ExerciseGroupType = 'SUPERSET' | 'INTERVAL' | 'WARMUP' | 'COOLDOWN' | 'CIRCUIT' | 'SECTION';
export type SetType = 'normal' | 'warmup' | 'dropset' | 'myorep' | 'failure';
export type ProgramDayType = 'Empty' | 'Workout' | 'Rest' | 'Cardio' | 'ActiveRecovery';

/**
 * A template, a day of a program or a logged session. It is the server's record as JSON: instants are ISO 8601
 * texts, durations whole seconds. Functions that change one return a copy.
 */
export interface Workout {
  workoutId?: string;
  workoutType?: WorkoutType;
  workoutTitle?: string | null;
  workoutDescription?: string | null;
  /** The readable end of the workout's public link. */
  workoutSlug?: string | null;
  /** In any order: readers sort by `exerciseOrder`. */
  workoutData?: WorkoutDataEntry[];
  workoutBackgroundImage?: MediaAsset | null;
  /** Sent when the cover changes. */
  workoutBackgroundImageId?: string;
  workoutMedia?: MediaAsset[];
  /** The page that an imported workout was made from. */
  workoutSourceUrl?: string | null;
  workoutSource?: { sourceCreatorProfile?: CreatorProfile | null } | null;
  creatorProfileId?: string;
  creatorProfile?: CreatorProfile | null;

  workoutLogStartedAt?: string | null;
  /** When the timer was last started or resumed, or null while it is paused. */
  workoutLogTimerStartedAt?: string | null;
  /** The seconds before the timer was last resumed. For a finished log, all of them. */
  workoutLogDuration?: number | null;
  /** Set once the log is finished. */
  workoutLogEndedAt?: string | null;
  /** The app paused the timer, not the user. */
  workoutLogAutoPaused?: boolean;
  /** The template or program day that a log was started from. */
  sourceWorkoutId?: string | null;

  workoutProgramId?: string | null;
  weekNumber?: number | null;
  dayNumber?: number | null;
  programDayType?: ProgramDayType | null;
  /** The exercise versions that a log started and ended with. */
  startingExerciseSerial?: string | null;
  finalExerciseSerial?: string | null;

  /** Only an explicit false hides a log from the feed. */
  showInFeed?: boolean;
  workoutAchievements?: WorkoutAchievement[] | null;
  userClaps?: number;
  totalClaps?: number;
  commentCount?: number;
  workoutSummary?: WorkoutSummary | null;
  workoutAnalytics?: { totalViews?: number; ratingAverage?: number | null } | null;
  muscleUsage?: MuscleUsage[] | null;
  pushupBattleResult?: PushupBattleResult | null;

  createdAt?: string;
  updatedAt?: string;
  /** The server version that this copy rests on. */
  serverUpdatedAt?: string | null;
  /** "start" while the server has not yet heard of the log's start. */
  syncAction?: string | null;
}

/** An exercise, or a special entry such as a video or a text card. */
export interface WorkoutDataEntry {
  /** Absent for an ordinary exercise. */
  workoutDataType?: WorkoutDataType | null;
  /** Compared trimmed and in upper case. */
  exerciseCode?: string;
  exerciseName?: string;
  exerciseTypeCode?: string;
  /** A sort key and nothing more: it starts at 0 in some records and at 1 in others. */
  exerciseOrder?: number;
  /** Entries with the same number form one group and carry the same type and name. */
  exerciseGroupId?: number | null;
  exerciseGroupType?: ExerciseGroupType | null;
  exerciseGroupName?: string | null;
  /** The logged weight is for one side, such as a dumbbell in each hand. */
  isWeightPerSide?: boolean;
  /** The columns that the entry records. */
  measurementTemplate?: SetMeasurement[];
  exerciseData?: ExerciseSet[];
  exerciseNotes?: string | null;
  exerciseTempo?: string | null;
  exerciseThumbnailUrl?: string | null;
  /** The picture is still being made. */
  exerciseThumbnailPending?: boolean;
  creatorProfileId?: string | null;
  /** Fields of the entry's kind and of features. Read them with their own functions. */
  additionalData?: Record<string, unknown> | null;
  alternateExerciseCodes?: string[];
  alternateExerciseNames?: string[];
  choiceGroupId?: string | null;
  choiceGroupName?: string | null;
  choiceSlotNumber?: number | null;
  choiceSlotLabel?: string | null;
  choiceOptions?: { name: string; code: string }[];
  /** Identifies the entry in the open workout. Read it with `getWorkoutEntryKey`. */
  entryKey?: string;
  /** Names the entry in a live partner session, which alone writes it. */
  collabId?: string;
}

export interface ExerciseSet {
  /** From 1, in list order, without gaps. */
  setNumber?: number;
  /** Absent or null for a working set. */
  setType?: SetType | null;
  /** Opens a new chain of drop or myo-rep sets even after a set of the same type. */
  isDropsetStart?: boolean | null;
  setCompleted?: boolean;
  setMeasurements?: SetMeasurement[];
  /** Names the set in a live partner session, which alone writes it. */
  collabSetId?: string;
}

/** A number, a text as typed, or null when nothing is logged. */
export type MeasurementValue = number | string | null;

/** One value of a set, in the stored unit of its code whatever the user sees. */
export interface SetMeasurement {
  measurementCode: string;
  measurementValue?: MeasurementValue;
  /** The planned value, shown in grey until one is logged. For repetitions it may be a range such as "8-12". */
  measurementPlaceholder?: MeasurementValue;
  /** The unit of entry and display, a code of the unit table. */
  preferredUnit?: string | null;
}

/** Totals from the server. Without them, readers compute totals from the entries. */
export interface WorkoutSummary {
  exerciseCount?: number;
  totalSets?: number;
  totalReps?: number;
  /** Kilograms. */
  totalVolume?: number;
  /** Seconds. */
  estimatedDuration?: number;
}

export interface MuscleUsage {
  muscleCode: string;
  targetPercentage?: number | null;
  isPrimary?: boolean;
}

/** A record or milestone that a log earned; further fields depend on its type. */
export interface WorkoutAchievement {
  achievementType: string;
  /** Missing if the whole workout achieved it. */
  exerciseCode?: string | null;
  measurementCode?: string | null;
  /** The unit of a value that is no measurement. */
  unit?: string | null;
  newValue?: number | null;
  previousValue?: number | null;
  /** The load of a record of repetitions, in kilograms. */
  weight?: number | null;
  setNumber?: number | null;
  [field: string]: unknown;
}

export interface PushupBattleResult {
  roomId: string;
  version: 1 | 2;
  game?: 'ONE_MIN_MAX' | 'FLAPPY_BURN';
  participants: PushupBattleParticipant[];
}

export interface PushupBattleParticipant {
  id: string;
  name: string;
  reps: number;
  isFinal: boolean;
  score?: number;
  survivedMs?: number;
}
