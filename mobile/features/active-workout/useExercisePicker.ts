import { findWorkoutEntry } from '@corvanta/shared/src/workout/workoutEntries';
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { recordSequenceEdge } from '#/db/exerciseSequences';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useAuth } from '#/lib/session/useAuth';
import type { ExercisePickerRequest, MainTabParams } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getActiveEntries } from './activeWorkoutStore';
import { updateEntries } from './workoutActions';
import { applyPickedExercises, pickedSequence } from './screen/pickedExercises';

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

  useEffect(() => {
    if (!params?.selectedExercises || params.selectionContext !== PICK_FOR_WORKOUT) return;
    for (const [from, to] of pickedSequence(getActiveEntries(), params)) {
      void recordSequenceEdge(userId, from, { exerciseCode: to }).catch(() => {});
    }
    updateEntries((entries) => applyPickedExercises(entries, params, createUuidV4));
    navigation.setParams(NOTHING_PICKED);
  }, [navigation, params, userId]);
}
