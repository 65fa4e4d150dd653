/*
 * Combines what the entry says with the settings of the card into one object for its rows. The
 * entry is first reduced to flat facts, which are compared field by field, and the result is then
 * memoised with the other inputs. Rows therefore get the same object until a fact or setting
 * changes, and logging a value in a set doesn't by itself make a new one.
 */
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getWorkoutMeasurementSchema } from '@corvanta/shared/src/training/measurements/measurementSchema';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { isSharePlanned } from '@corvanta/shared/src/training/progression/trainingMaxShares';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useMemo } from 'react';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { useExercisePlateLoadingMode } from '#/components/amount-keyboard/exercisePlates';
import { haveSameFields } from '#/utils/haveSameItems';
import { getDistanceUnit } from '../getDistanceUnit';
import { isPushupExercise } from './isPushupExercise';
import type { CardFacts } from '../setRowFacts';

interface CardFactsOptions extends Pick<CardFacts, 'entryKey' | 'measurementSystem'> {
  editable?: boolean | undefined;
  /**
   * Left out, it follows the purpose: true for a correction and false otherwise. An explicit false
   * is kept.
   */
  isWorkoutLog?: boolean | undefined;
  keyboardGroupOrder?: number | undefined;
  swipeActionsEnabled?: boolean | undefined;
  effortScale?: EffortScale | undefined;
}

/** Gathers what the rows of a card share. */
export function useCardFacts({
  entryKey,
  measurementSystem,
  editable = true,
  isWorkoutLog,
  keyboardGroupOrder = 0,
  swipeActionsEnabled = true,
  effortScale = 'RPE',
}: CardFactsOptions): CardFacts {
  // The codes travel as one string because an array would be new at every read and never compare
  // as equal. Columns DISTANCE and REST give 'DISTANCE', which is split into ['DISTANCE'] below.
  // With no columns, splitting '' gives [''], and filter(Boolean) makes that an empty list. A code
  // must not contain a space.
  const entry = useEntryPart(entryKey, (one) => toEntryFacts(one, measurementSystem), haveSameFields);
  const { purpose } = useEntriesHolder();
  const plateLoadingMode = useExercisePlateLoadingMode(entry.exerciseCode);
  return useMemo(
    () => ({
      ...entry,
      entryKey,
      codes: entry.codes.split(' ').filter(Boolean),
      measurementSystem,
      plateLoadingMode,
      keyboardGroupOrder,
      effortScale,
      editable,
      isWorkoutLog: isWorkoutLog ?? purpose === 'correction',
      purpose,
      isShareOfMax: purpose === 'plan' && entry.isShareOfMax,
      canSwipe: editable && swipeActionsEnabled,
    }),
    [
      editable,
      effortScale,
      entry,
      entryKey,
      isWorkoutLog,
      keyboardGroupOrder,
      measurementSystem,
      plateLoadingMode,
      purpose,
      swipeActionsEnabled,
    ],
  );
}

/** Rests stand below the sets and not among their values. */
function toEntryFacts(entry: WorkoutDataEntry | undefined, system: MeasurementSystem) {
  // A missing entry still yields a full set of facts: empty code and columns, no distance unit,
  // and false for the flags.
  const columns = entry ? getWorkoutMeasurementSchema(entry) : [];
  return {
    exerciseCode: (entry && getResolvedWorkoutExerciseCode(entry)) ?? '',
    codes: columns
      .map((column) => column.measurementCode)
      .filter((code) => code !== 'REST')
      .join(' '),
    distanceUnit: entry ? getDistanceUnit(entry, system) : null,
    isWeightPerSide: entry?.isWeightPerSide === true,
    isShareOfMax: entry !== undefined && isSharePlanned(entry),
    isPushup: isPushupExercise(entry?.exerciseCode, entry?.exerciseName),
  };
}
