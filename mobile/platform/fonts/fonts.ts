import { loadAsync } from 'expo-font';

/** Resolves once text may be drawn with these families; the browser and the phone take the same files. */
export const loadFonts = (files: Record<string, string | number>): Promise<void> => loadAsync(files);
