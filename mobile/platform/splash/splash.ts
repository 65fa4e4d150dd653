import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// Without a splash screen, or when it is gone already, there is nothing to do.
const ignore = () => {};

/** Keeps the splash screen until `hideSplash`; to be called before anything is drawn. */
export const keepSplash = () => void preventAutoHideAsync().catch(ignore);
export const hideSplash = () => void hideAsync().catch(ignore);
