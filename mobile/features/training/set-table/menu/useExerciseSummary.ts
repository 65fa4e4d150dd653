import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { getExercises } from '@corvanta/shared/src/api/client/getExercises.generated';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  getResolvedWorkoutExerciseCode,
  isExerciseList,
  workoutExerciseDisplayName,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useRef } from 'react';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { pickExerciseCode } from './pickExerciseCode';

/** A list from which nothing was picked has no exercise to tell about. */
export const hasExerciseSummary = (entry: WorkoutDataEntry) =>
  !isExerciseList(entry) || getResolvedWorkoutExerciseCode(entry) !== null;

/** Opens the exercise's own page. An entry with a name alone is looked up first, once at a time. */
export function useExerciseSummary(showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const isLookingUp = useRef(false);

  return async (entry: WorkoutDataEntry) => {
    const name = workoutExerciseDisplayName(entry, '').trim();
    const fail = (description: Phrase) =>
      showAlert({ title: t('Exercise unavailable'), description: t(description) });
    const open = (exerciseCode: string) =>
      navigation.navigate('ExerciseDetail', {
        exerciseCode,
        ...(name && { exerciseName: name }),
        ...(entry.creatorProfileId && { creatorProfileId: entry.creatorProfileId }),
      });

    const code = getResolvedWorkoutExerciseCode(entry)?.trim();
    if (code) return open(code);
    if (!name) return fail(phrase('Could not open this exercise summary right now.'));
    if (isLookingUp.current) return;
    isLookingUp.current = true;
    try {
      const found = await findExerciseCode(name);
      if (found) open(found);
      else fail(phrase('Could not find this exercise summary.'));
    } catch (error) {
      reportUnexpected(error);
      console.error('Failed to resolve exercise detail:', error);
      fail(phrase('Could not open this exercise summary right now.'));
    } finally {
      isLookingUp.current = false;
    }
  };
}

async function findExerciseCode(name: string): Promise<string | undefined> {
  const { data } = await getExercises({ nameSearch: name, localeCode: 'en-US', pageIndex: 1, pageSize: 10 });
  return pickExerciseCode(data, name);
}
