import { takeBackReplacement } from '@corvanta/shared/src/workout/replaceExercise';
import { findWorkoutEntry, getWorkoutEntryKey } from '@corvanta/shared/src/workout/workoutEntries';
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { toast } from '#/components/toast/toast';
import { recordSequenceEdge } from '#/db/exercises/exerciseSequences';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { ExercisePickerRequest, MainTabParams } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getActiveEntries, getActiveEntry } from './activeWorkoutStore';
import { hasUserLoggedContent } from './hasUserLoggedContent';
import { updateEntries, updateSets } from './workoutActions';
import { applyPickedExercises, findReplaced, pickedSequence } from './pickedExercises';

const PICK_FOR_WORKOUT = 'activeWorkout';

/** Opens the picker for the open workout. */
export function useExercisePicker() {
  const navigation = useRootStackNavigation();
  return useCallback(
    (request: Omit<ExercisePickerRequest, 'selectionContext'> = {}) => {
      const entries = getActiveEntries();
      const codes = entries.flatMap((entry) => entry.exerciseCode ?? []);
      const { replacingEntryKey } = request;
      const replaced = replacingEntryKey && findWorkoutEntry(entries, replacingEntryKey);
      navigation.navigate('ExercisePicker', {
        selectionContext: PICK_FOR_WORKOUT,
        currentExerciseCodes: codes,
        lastExerciseCode: codes.at(-1),
        ...(replaced && { replacingExerciseCode: replaced.exerciseCode }),
        ...request,
      });
    },
    [navigation],
  );
}

const NOTHING_PICKED = {
  selectedExercises: undefined,
  selectionContext: undefined,
  groupType: undefined,
  groupName: undefined,
  replacingExerciseCode: undefined,
  replacingEntryKey: undefined,
  lastExerciseCode: undefined,
  currentExerciseCodes: undefined,
};

/** Takes over what the picker brings back with the tab's parameters. */
export function usePickedExercises() {
  const navigation = useNavigation<NavigationProp<MainTabParams, 'WorkoutTab'>>();
  const { params } = useRoute<RouteProp<MainTabParams, 'WorkoutTab'>>();
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const { t } = useLocalization();

  useEffect(() => {
    if (!params?.selectedExercises || params.selectionContext !== PICK_FOR_WORKOUT) return;
    for (const [from, to] of pickedSequence(getActiveEntries(), params)) {
      void recordSequenceEdge(userId, from, { exerciseCode: to }).catch(() => {});
    }
    const replaced = findReplaced(getActiveEntries(), params);
    updateEntries((entries) => applyPickedExercises(entries, params, createUuidV4));
    navigation.setParams(NOTHING_PICKED);
    const entryKey = replaced ? getWorkoutEntryKey(replaced) : '';
    const swapped = getActiveEntry(entryKey);
    if (!replaced || !swapped || !hasUserLoggedContent([replaced])) return;
    // The other exercise may measure its sets otherwise, and then has no place for what was logged.
    toast.info(t('Exercise swapped'), undefined, {
      label: t('Undo'),
      onPress: () => updateSets(entryKey, (now) => takeBackReplacement(replaced, swapped, now)),
    });
  }, [navigation, params, t, userId]);
}
