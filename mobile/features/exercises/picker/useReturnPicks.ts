import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { CommonActions, type NavigationState, type PartialState, type Route } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ExercisePickerRequest, PickedExercises } from '#/shell/navigation/rootStackParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Gives the picks to the screen that opened the picker, as its parameters, and goes back to it. */
export function useReturnPicks() {
  const navigation = useRootStackNavigation();
  return useCallback(
    (request: ExercisePickerRequest, selectedExercises: readonly ExerciseListItem[]) => {
      const { routes, index } = navigation.getState();
      const opener = findOpenScreen(routes[index - 1]);
      if (!opener) return;
      const picked: PickedExercises = {
        selectedExercises: [...selectedExercises],
        selectionContext: request.selectionContext,
        replacingEntryKey: request.replacingEntryKey,
        replacingExerciseCode: request.replacingExerciseCode,
        groupType: request.groupType,
        groupName: request.groupName,
        lastExerciseCode: request.lastExerciseCode,
      };
      navigation.dispatch({ ...CommonActions.setParams(picked), source: opener });
      navigation.goBack();
    },
    [navigation],
  );
}

type AnyRoute = Partial<Route<string>> & { state?: NavigationState | PartialState<NavigationState> };

/** The key of the screen that a route shows, which may stand several navigators deep. */
function findOpenScreen(route: AnyRoute | undefined): string | undefined {
  const inner = route?.state;
  const shown = inner?.routes[inner.index ?? inner.routes.length - 1];
  return shown ? findOpenScreen(shown) : route?.key;
}
