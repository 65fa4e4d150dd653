export type WorkoutDataType = 'ExerciseVideo' | 'Callout' | 'ExerciseList' | 'PendingSync';
export type ExerciseGroupType = 'SUPERSET' | 'INTERVAL' | 'WARMUP' | 'COOLDOWN' | 'CIRCUIT' | 'SECTION';
export type SetType = 'normal' | 'warmup' | 'dropset' | 'myorep' | 'failure';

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
  /** Names the set among those of its entry, wherever it moves. */
  setKey?: string;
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
