import { createContext, useContext, useState, type ReactNode, type RefObject } from 'react';
import type { RecordedLap } from '@corvanta/shared/src/training/laps/lapSets';
import type { ExerciseIntervalTargets } from '@corvanta/shared/src/training/workout/intervalTargets';
import type {
  ExerciseSet,
  MeasurementValue,
  SetType,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

/** What can be done to the exercises of a workout. Entries go by their key, sets by their number. */
export interface ExerciseEditor {
  /** The value is in the code's metric unit. Null clears it. */
  handleUpdateSet: (entryKey: string, setNumber: number, code: string, value: MeasurementValue) => void;
  /** Adds a set like the last one. */
  handleAddSet: (entryKey: string) => void;
  handleRemoveSet: (entryKey: string, setNumber: number) => void;
  /** Puts a removed set back in its place. `locked` are the codes of cells that planning left alone. */
  handleRestoreSet: (entryKey: string, set: ExerciseSet, locked?: readonly string[]) => void;
  handleToggleSetComplete: (entryKey: string, setNumber: number) => void;
  handleRemoveExercise: (entryKey: string) => void;
  handleUpdateSetType: (entryKey: string, setNumber: number, setType: SetType) => void;
  handleSetDropsetStart: (entryKey: string, setNumber: number, isStart: boolean) => void;
  handleUpdateNotes: (entryKey: string, notes: string) => void;
  /** The same rest after every set. */
  handlePlanRest: (entryKey: string, seconds: number) => void;
  handleUpdateIntervalTargets: (entryKey: string, targets: Partial<ExerciseIntervalTargets>) => void;
  /** Turns a column on or off. */
  handleToggleMeasurement: (entryKey: string, code: string) => void;
  /** Logs the weight of one side, such as one of two dumbbells, or the whole weight. */
  handleSetPerSide: (entryKey: string, isPerSide: boolean) => void;
  /** Opens the picker for another exercise in this place. */
  handleReplaceExercise: (entryKey: string) => void;
  /** Each lap becomes a done set, from this set on. */
  handleRecordLaps: (entryKey: string, setNumber: number, laps: RecordedLap[]) => void;
  handleUngroupExercise: (entryKey: string) => void;
  handleMoveExercise: (entryKey: string, direction: 'up' | 'down') => void;
  /** Shows the sets of an earlier workout as plans where nothing was touched yet. */
  handleMergeHistoryPlaceholders: (entryKey: string, sets: ExerciseSet[]) => void;
  /** Plans the open sets after those of an earlier workout. */
  handleApplyHistoryTargets: (entryKey: string, sets: ExerciseSet[]) => void;
  /** Picks one exercise of a choice list. */
  handleSelectExerciseListOption: (entryKey: string, exerciseCode: string) => void;
  /** Plans the exercise by a rule of its own, or by none: heavier each time, or shares of the training maximum. */
  handleSetRule: (entryKey: string, rule: 'linear' | 'percentTrainingMax' | null) => void;
  handleSetExcludeFromProgression?: ((entryKey: string, isExcluded: boolean) => void) | undefined;
}

const ExerciseEditorContext = createContext<Required<ExerciseEditor> | null>(null);

/** Gives cards one record of operations that never changes and always calls the newest handlers. */
export function ExerciseEditorProvider({
  handlersRef,
  children,
}: {
  handlersRef: RefObject<ExerciseEditor>;
  children: ReactNode;
}) {
  const [editor] = useState(() => forwardTo(handlersRef));
  return <ExerciseEditorContext value={editor}>{children}</ExerciseEditorContext>;
}

export const useExerciseEditor = () => useContext(ExerciseEditorContext);

const forwardTo = (handlers: RefObject<ExerciseEditor>): Required<ExerciseEditor> => ({
  handleUpdateSet: (...args) => handlers.current.handleUpdateSet(...args),
  handleAddSet: (...args) => handlers.current.handleAddSet(...args),
  handleRemoveSet: (...args) => handlers.current.handleRemoveSet(...args),
  handleRestoreSet: (...args) => handlers.current.handleRestoreSet(...args),
  handlePlanRest: (...args) => handlers.current.handlePlanRest(...args),
  handleToggleSetComplete: (...args) => handlers.current.handleToggleSetComplete(...args),
  handleRemoveExercise: (...args) => handlers.current.handleRemoveExercise(...args),
  handleUpdateSetType: (...args) => handlers.current.handleUpdateSetType(...args),
  handleSetDropsetStart: (...args) => handlers.current.handleSetDropsetStart(...args),
  handleUpdateNotes: (...args) => handlers.current.handleUpdateNotes(...args),
  handleUpdateIntervalTargets: (...args) => handlers.current.handleUpdateIntervalTargets(...args),
  handleToggleMeasurement: (...args) => handlers.current.handleToggleMeasurement(...args),
  handleSetPerSide: (...args) => handlers.current.handleSetPerSide(...args),
  handleReplaceExercise: (...args) => handlers.current.handleReplaceExercise(...args),
  handleRecordLaps: (...args) => handlers.current.handleRecordLaps(...args),
  handleUngroupExercise: (...args) => handlers.current.handleUngroupExercise(...args),
  handleMoveExercise: (...args) => handlers.current.handleMoveExercise(...args),
  handleMergeHistoryPlaceholders: (...args) => handlers.current.handleMergeHistoryPlaceholders(...args),
  handleApplyHistoryTargets: (...args) => handlers.current.handleApplyHistoryTargets(...args),
  handleSelectExerciseListOption: (...args) => handlers.current.handleSelectExerciseListOption(...args),
  handleSetRule: (...args) => handlers.current.handleSetRule(...args),
  handleSetExcludeFromProgression: (...args) => handlers.current.handleSetExcludeFromProgression?.(...args),
});
