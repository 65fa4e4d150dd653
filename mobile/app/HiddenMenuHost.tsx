import { useSecretDebugCode } from '#/features/debug/access/useSecretDebugCode';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Waits for the code that opens the hidden menu. */
export function HiddenMenuHost() {
  const navigation = useRootStackNavigation();
  useSecretDebugCode(() => navigation.navigate('DebugMenu'));
  return null;
}
