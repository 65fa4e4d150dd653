import { loadAsync } from 'expo-font';

type FontFiles = Record<string, string | number>;

/** Resolves once text may be drawn with these families; the browser and the phone take the same files. */
export const loadFonts = (files: FontFiles): Promise<void> => loadAsync(files);

/** The browser fetches a family when text first asks for it, and shows that text in the fall-back meanwhile. */
export async function prepareTextFonts(files: FontFiles) {
  for (const [family, file] of Object.entries(files)) {
    document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap' }));
  }
}

/** An icon has no fall-back: it appears when it has fetched its font itself. */
export const prepareIconFonts = async (_files: FontFiles) => {};
