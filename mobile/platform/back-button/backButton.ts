import { BackHandler } from 'react-native';

/**
 * The phone's back button or gesture. A handler that returns true has dealt with it; the latest one is asked first.
 * Returns the function that stops listening.
 */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
