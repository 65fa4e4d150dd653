import { useIsFocused } from '@react-navigation/native';
import { useTrainSection } from '#/shell/navigation/trainSection';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';

/** The open workout stays mounted while other screens are in front; this tells when it is what the person sees. */
export function useIsWorkoutInView(): boolean {
  const isFocused = useIsFocused();
  const isWorkspaceActive = useIsWorkspaceActive('workout');
  return useTrainSection() === 'workout' && isWorkspaceActive && isFocused;
}
