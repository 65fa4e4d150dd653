import { useIsFocused } from '@react-navigation/native';
import { useTrainSection } from '#/shell/navigation/trainSection';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';

/** Whether the person sees the open workout. It stays mounted behind other screens. */
export function useIsWorkoutInView(): boolean {
  const isFocused = useIsFocused();
  const isWorkspaceActive = useIsWorkspaceActive('workout');
  return useTrainSection() === 'workout' && isWorkspaceActive && isFocused;
}
