import type { ClassifyImportContent200KindEnum } from '../../api/valueSets/classifyImportContent200KindEnum.generated.ts';
import type { ExerciseGroupType, WorkoutDataType } from '../measurements/WorkoutDataEntry.ts';
import type { ProgramDayType } from '../workout/Workout.ts';

/** A program as one reading of its source tells it. */
export interface CanonicalProgram {
  programTitle: string;
  programDescription: string | null;
  programSlug: string | null;
  author: string | null;
  className: string | null;
  totalWeeks: number;
  totalDays: number;
  programWeeks: ImportedWeek[];
  /** What asks for something that nobody could make out. It stands among the notes, too. */
  unreadLines?: string[];
  /** The last two only of a finished import. */
  programContentTipTapJson?: unknown;
  programBackgroundImageMediaAssetId?: string | null;
}

export interface ImportedWeek {
  weekTitle?: string | null;
  weekNumber?: number | null;
  weekContent?: string | null;
  workoutProgramDays?: ImportedDay[] | null;
}

export interface ImportedDay {
  workoutTitle?: string | null;
  workoutDescription?: string | null;
  programDayType?: ProgramDayType | null;
  dayNumber?: number | null;
  weekNumber?: number | null;
  workoutData?: ImportedEntry[] | null;
}

export interface ImportedEntry {
  exerciseCode?: string | null;
  exerciseName?: string | null;
  isWeightPerSide?: boolean | null;
  exerciseNotes?: string | null;
  exerciseTempo?: string | null;
  /** What its percentages are of, where the source tells it. */
  trainingMaxKg?: number | null;
  /** The line of the source. */
  writtenAs?: string | null;
  /** What may stand in for it. */
  alternateExerciseCodes?: string[] | null;
  alternateExerciseNames?: string[] | null;
  /** The row is one slot of a choice among exercises. */
  choiceGroupId?: string | null;
  choiceGroupName?: string | null;
  choiceSlotNumber?: number | null;
  choiceSlotLabel?: string | null;
  choiceOptions?: ChoiceOption[] | null;
  measurementTemplate?: ImportedMeasurement[] | null;
  exerciseData?: ImportedSet[] | null;
  /** From 1. */
  exerciseOrder: number;
  exerciseGroupId?: string | null;
  exerciseGroupName?: string | null;
  exerciseGroupType?: ExerciseGroupType | null;
  workoutDataType?: WorkoutDataType | null;
  additionalData?: Record<string, unknown> | null;
}

export interface ChoiceOption {
  name: string;
  code: string | null;
}

export interface ImportedSet {
  setNumber: number;
  setType?: string | null;
  setMeasurements?: ImportedMeasurement[] | null;
}

export interface ImportedMeasurement {
  measurementCode: string;
  preferredUnit?: string | null;
  measurementValue?: number | string | null;
}

/** One reading of the source. The first is taken wherever nothing speaks for another. */
export interface ProgramImportCandidate {
  candidateId: string;
  canonicalProgram: CanonicalProgram;
}

export interface ProgramImportResult {
  candidates: ProgramImportCandidate[];
  content?: ProgramImportContent | null;
}

/** What the server writes about the program. */
export interface ProgramImportContent {
  programTitleSuggestion?: string | null;
  generatedDescription?: string | null;
  tipTapJson?: unknown;
  backgroundImageMediaAssetId?: string | null;
}

/** Where a plan comes from: one of these. */
export interface ImportSource {
  text?: string;
  url?: string;
  files?: { base64: string; contentType: string }[];
}

export interface ImportClassification {
  kind: ClassifyImportContent200KindEnum;
}
