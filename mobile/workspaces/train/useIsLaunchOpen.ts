import { useIsFocused } from '@react-navigation/native';
import { useTrainSection } from '#/shell/navigation/trainSection';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';

/** Whether the person is where a workout begins. That page stays mounted while they are elsewhere. */
export function useIsLaunchOpen(): boolean {
  const isFocused = useIsFocused();
  const isOnShow = useTrainSection() === 'workout';
  return useIsWorkspaceActive('workout') && isFocused && isOnShow;
}
