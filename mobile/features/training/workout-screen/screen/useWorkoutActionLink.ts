import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { MainTabParams, WorkoutActionLink } from '#/shell/navigation/rootStackParams';
import {
  activeWorkoutStore,
  getActiveEntries,
  restStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { completeThroughSet, skipExercise } from '#/features/training/active-workout/setCompletion';
import {
  endRest,
  resumeWorkoutTimer,
  startWorkoutTimer,
} from '#/features/training/active-workout/workoutActions';
import { findLinkedEntry, readActionId } from './workoutActionLink';

const NO_LINK = {
  liveActivityWorkoutId: undefined,
  liveActivityAction: undefined,
  actionId: undefined,
  entryKey: undefined,
  exerciseIndex: undefined,
  setNumber: undefined,
  restEndsAtMs: undefined,
};

/** Does what a link of the workout's notification asks for, once, and only to the workout that it names. */
export function useWorkoutActionLink() {
  const navigation = useNavigation<NavigationProp<MainTabParams, 'WorkoutTab'>>();
  const { params } = useRoute<RouteProp<MainTabParams, 'WorkoutTab'>>();
  const lastActionId = useRef<string | null>(null);

  useEffect(() => {
    const actionId = params && readActionId(params);
    if (!actionId || actionId === lastActionId.current) return;
    lastActionId.current = actionId;
    // Any web page can open such a link, but only the app's own links know the workout's id.
    const isMeant = params.liveActivityWorkoutId?.trim() === activeWorkoutStore.getSnapshot()?.workoutId;
    if (isMeant) run(params);
    navigation.setParams(NO_LINK);
  }, [navigation, params]);
}

function run(link: WorkoutActionLink) {
  const entryKey = findLinkedEntry(getActiveEntries(), link);
  const setNumber = Number(link.setNumber);
  const actions = new Map<string | undefined, () => unknown>([
    ['completeSet', () => entryKey && setNumber > 0 && completeThroughSet(entryKey, setNumber)],
    ['skipExercise', () => entryKey && skipExercise(entryKey)],
    ['skipRest', () => restStore.getSnapshot()?.endsAtMs === Number(link.restEndsAtMs) && endRest()],
    ['resumeWorkout', () => resumeWorkoutTimer()],
    ['startWorkout', () => startWorkoutTimer()],
  ]);
  actions.get(link.liveActivityAction)?.();
}
