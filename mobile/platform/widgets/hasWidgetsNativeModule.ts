import { TurboModuleRegistry } from 'react-native';

/** Whether this build can draw home-screen widgets. */
export function hasWidgetsNativeModule(): boolean {
  try {
    return TurboModuleRegistry.get('AndroidWidget') !== null;
  } catch {
    return false;
  }
}
