import { loadAsync } from 'expo-font';

type FontFiles = Record<string, string | number>;

/** Resolves once text may be drawn with these families; the browser and the phone take the same files. */
export const loadFonts = (files: FontFiles): Promise<void> => loadAsync(files);

/** Makes the families ready that every screen is drawn in. */
export const prepareTextFonts = loadFonts;

export const loadIconFont = (family: string, file: string | number): Promise<void> =>
  loadFonts({ [family]: file });
