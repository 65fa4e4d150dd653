import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import {
  CommonActions,
  NavigationContainerRefContext,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { use, useCallback } from 'react';
import type { ExercisePickerRequest, PickedExercises } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Gives the picks to the screen that opened the picker, as its parameters, and goes back to it. */
export function useReturnPicks() {
  const navigation = useRootStackNavigation();
  const container = use(NavigationContainerRefContext);
  return useCallback(
    (request: ExercisePickerRequest, selectedExercises: readonly ExerciseListItem[]) => {
      // Only the whole state tells what is open inside a screen that has its own navigator.
      const state = container?.getRootState();
      const opener = state && findOpenScreen({ ...state, index: state.index - 1 });
      const picked: PickedExercises = {
        selectedExercises: [...selectedExercises],
        selectionContext: request.selectionContext,
        replacingEntryKey: request.replacingEntryKey,
        replacingExerciseCode: request.replacingExerciseCode,
        groupType: request.groupType,
        groupName: request.groupName,
        lastExerciseCode: request.lastExerciseCode,
      };
      if (opener) navigation.dispatch({ ...CommonActions.setParams(picked), ...opener });
      navigation.goBack();
    },
    [container, navigation],
  );
}

type AnyState = NavigationState | PartialState<NavigationState>;

/** The screen that a navigator shows, which may stand several navigators deep. */
function findOpenScreen(state: AnyState): { target: string; source: string } | undefined {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route?.state) return findOpenScreen(route.state);
  return route?.key && state.key ? { target: state.key, source: route.key } : undefined;
}
