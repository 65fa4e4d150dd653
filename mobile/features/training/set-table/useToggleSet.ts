import {
  findFirstToTick,
  findMissingWork,
  isWeightMissing,
} from '@corvanta/shared/src/training/workout/log/missingWork';
import { findWorkoutEntry } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useCallback } from 'react';
import { type EntriesHolder, useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import type { AmountKeyboard } from '#/components/amount-keyboard/createAmountKeyboard';
import { toSetFieldId } from '#/components/amount-keyboard/setFieldId';
import { useAmountKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useIsSecondTap } from '#/hooks/useIsSecondTap';
import { haptics } from '#/lib/haptics/haptics';

interface ToggleSetOptions {
  entryKey: string;
  setNumber: number;
  getSet: () => ExerciseSet | undefined;
  /** There is nothing to log yet. */
  onRefused: () => void;
}

/** Ticks a set or opens it again. A set that says nothing of what was done is asked first. */
export function useToggleSet({ entryKey, setNumber, getSet, onRefused }: ToggleSetOptions) {
  const editor = useExerciseEditor();
  const keyboard = useAmountKeyboard();
  const holder = useEntriesHolder();
  const isSecondTap = useIsSecondTap();
  return useCallback(() => {
    // It would open the set again, or say that no weight was lifted.
    if (isSecondTap()) return;
    const set = getSet();
    const toggle = () => editor?.handleToggleSetComplete(entryKey, setNumber);
    if (set?.setCompleted) {
      haptics.light();
      keyboard?.dismissKeyboardCommitting(); // first, since it ticks the set that was typed into
      toggle();
      return;
    }
    const { asked, lacksWeight, missingWork } = findGaps(holder, entryKey, setNumber);
    const fieldOf = (code: string) => toSetFieldId(entryKey, asked, code);
    // When the person answers what the tick asked for, the set is ticked by itself.
    const toggleIfAnswered = () => {
      const now = findGaps(holder, entryKey, setNumber);
      if (getSet()?.setCompleted === false && !now.lacksWeight && !now.missingWork) toggle();
    };
    const ask = (code: string) => {
      onRefused();
      const field = keyboard?.getField(fieldOf(code));
      if (!keyboard || !field) return;
      field.open();
      // People who can't see the keyboard appear hear the name of the field.
      field.focus();
      onceLeft(keyboard, fieldOf(''), toggleIfAnswered);
    };
    // Views without fields show the weight beside their button.
    if (lacksWeight && keyboard?.getField(fieldOf('WEIGHT'))) {
      // Ticking the set again without answering means that no weight was lifted.
      const isAsked = keyboard.request.getSnapshot()?.inputId === fieldOf('WEIGHT');
      if (!isAsked) return ask('WEIGHT');
      editor?.handleUpdateSet(entryKey, asked, 'WEIGHT', 0);
    }
    if (missingWork) return ask(missingWork);
    haptics.success();
    toggle();
    keyboard?.dismissKeyboardCommitting();
  }, [editor, entryKey, getSet, holder, isSecondTap, keyboard, onRefused, setNumber]);
}

/**
 * The missing values of the sets that a tick completes, and the number of the set that one answer fills for all of
 * them.
 */
function findGaps({ getSnapshot, purpose }: EntriesHolder, entryKey: string, setNumber: number) {
  const all = findWorkoutEntry(getSnapshot(), entryKey)?.exerciseData ?? [];
  // A corrected set is ticked alone.
  const sets = purpose === 'correction' ? all.filter((set) => set.setNumber === setNumber) : all;
  const first = findFirstToTick(sets, setNumber);
  const asked = first?.setNumber ?? setNumber;
  return {
    asked,
    lacksWeight: first !== undefined && isWeightMissing(sets, asked),
    missingWork: findMissingWork(first?.setMeasurements),
  };
}

/** Runs once the keyboard has left the set's fields. */
function onceLeft({ request }: AmountKeyboard, fieldsOfSet: string, run: () => void) {
  const stop = request.subscribe(() => {
    if (request.getSnapshot()?.inputId.startsWith(fieldsOfSet)) return;
    stop();
    run();
  });
}
