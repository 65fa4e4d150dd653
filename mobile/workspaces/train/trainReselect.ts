import type { TrainSection } from '#/shell/navigation/trainSection';

interface TrainState {
  section: TrainSection;
  workoutHasExercises: boolean;
  launchPanelVisible: boolean;
  discoverOpen?: boolean;
}

/** What a press on the Train tab does while it is open. */
export function resolveTrainReselect({
  section,
  workoutHasExercises,
  launchPanelVisible,
  discoverOpen = false,
}: TrainState) {
  if (section !== 'workout') return 'workout-section';
  if (workoutHasExercises) return 'workout-menu';
  if (!launchPanelVisible) return null;
  return discoverOpen ? 'close-discover' : 'start-workout';
}
