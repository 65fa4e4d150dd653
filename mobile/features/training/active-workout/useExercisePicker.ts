import { takeBackChange } from '@corvanta/shared/src/training/workout/joining/takeBackChange';
import { findWorkoutEntry, getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { toast } from '#/components/toast/toast';
import { recordSequenceEdge } from '#/db/exercises/exerciseSequences';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { ExercisePickerRequest, PickedExercises } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useEntriesHolder } from './EntriesHolder';
import { hasUserLoggedContent } from './hasUserLoggedContent';
import { applyPickedExercises, findReplaced, pickedSequence } from './pickedExercises';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Opens the picker for the workout on screen. */
export function useExercisePicker() {
  const navigation = useRootStackNavigation();
  const { name, getSnapshot } = useEntriesHolder();
  return useCallback(
    (request: Omit<ExercisePickerRequest, 'selectionContext'> = {}) => {
      const entries = getSnapshot();
      const codes = entries.flatMap((entry) => entry.exerciseCode ?? []);
      const { replacingEntryKey } = request;
      const replaced = replacingEntryKey && findWorkoutEntry(entries, replacingEntryKey);
      navigation.navigate('ExercisePicker', {
        selectionContext: name,
        currentExerciseCodes: codes,
        lastExerciseCode: codes.at(-1),
        ...(replaced && { replacingExerciseCode: replaced.exerciseCode }),
        ...request,
      });
    },
    [getSnapshot, name, navigation],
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

/** Any screen whose parameters the picker may fill. */
type PickingRoutes = { Screen: PickedExercises | undefined };

/** Takes over what the picker brings back with the screen's parameters. */
export function usePickedExercises() {
  const navigation = useNavigation<NavigationProp<PickingRoutes, 'Screen'>>();
  const { params } = useRoute<RouteProp<PickingRoutes, 'Screen'>>();
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const { t } = useLocalization();
  const { name, getSnapshot, update, view, purpose } = useEntriesHolder();

  useEffect(() => {
    if (!params?.selectedExercises || params.selectionContext !== name) return;
    for (const [from, to] of pickedSequence(getSnapshot(), params)) {
      void recordSequenceEdge(userId, from, { exerciseCode: to }).catch(reportUnexpected);
    }
    const before = getSnapshot();
    const replaced = findReplaced(before, params);
    update((entries) => applyPickedExercises(entries, params, createUuidV4, purpose));
    navigation.setParams(NOTHING_PICKED);
    const after = getSnapshot();
    if (!replaced || after === before || !hasUserLoggedContent([replaced])) return;
    const replacedKey = getWorkoutEntryKey(replaced);
    const next = after.find((entry) => !findWorkoutEntry(before, getWorkoutEntryKey(entry)));
    if (next && view.getSnapshot().focusedEntryKey === replacedKey) {
      view.update((shown) => ({ ...shown, focusedEntryKey: getWorkoutEntryKey(next) }));
    }
    // The other exercise may measure its sets otherwise, and then has no place for what was logged.
    toast.info(t('Exercise swapped'), undefined, {
      label: t('Undo'),
      onPress: () => update((entries) => takeBackChange(before, after, entries)),
    });
  }, [getSnapshot, name, navigation, params, purpose, t, update, userId, view]);
}
