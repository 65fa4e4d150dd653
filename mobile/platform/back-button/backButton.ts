import { BackHandler } from 'react-native';

/**
 * Handles the phone's back button or gesture. The newest handler is asked first, and returning true means that it
 * has handled it. Returns a function that removes the handler.
 */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** The phone's back button closes a sheet by itself: only browsers have another one. */
export const onBrowserBack = (_handler: () => void) => () => {};

/** Only browsers leave the app by going back. */
export const keepBackWithin = () => {};
