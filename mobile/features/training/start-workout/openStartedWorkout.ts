import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { setTrainSection } from '#/shell/navigation/trainSection';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openWorkspaceFromDeepLink } from '#/shell/requests/openWorkspace';
import { markWorkoutStarting } from './workoutStarting';

/** Shows the workout that was just started, from any screen. */
export function openStartedWorkout(navigation: RootStackNavigation, params?: MainTabParams['WorkoutTab']) {
  markWorkoutStarting();
  setTrainSection('workout');
  navigation.popTo('MainTabs', { screen: 'WorkoutTab', ...(params && { params }) });
  openWorkspaceFromDeepLink('workout');
}
