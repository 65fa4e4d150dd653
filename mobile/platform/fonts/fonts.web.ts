import characters from '@fontsource/inter/unicode.json';
import { LATIN_FILES } from './latinFonts.web';
import { latinFamily } from './toFontFamily.web';

type FontFiles = Record<string, string | number>;

/** The complete files of all families that text may be drawn with by now. */
export const FONT_FILES = new Map<string, string | number>();

/** Resolves once text may be drawn with these families; the browser and the phone take the same files. */
export async function loadFonts(files: FontFiles) {
  await Promise.all(Object.entries(files).map(([family, file]) => addFace(family, file).load()));
}

/** The build has the page declare the icons that the app names, in a small file of their own. */
export async function loadIconFont(family: string, file: string | number) {
  const declared = [...document.fonts].findLast((face) => face.family === family);
  if (declared && declared.status !== 'error') await declared.load();
  else await loadFonts({ [family]: file });
}

let isPrepared = false;

/** The files have stars, hearts and ticks, and no emoji. A browser would fetch 130 kilobytes to find that out. */
const BUT_EMOJI =
  'U+0-200C, U+200E-25FF, U+2605-2606, U+2661, U+2665, U+2713, U+2717, U+27C0-FE0E, U+FE10-1EFFF';

/**
 * Fetches the Latin files at once, and a complete one when a text first has a character that they lack. Until then
 * the text shows in a fallback font.
 */
export async function prepareTextFonts(files: FontFiles) {
  if (isPrepared) return;
  isPrepared = true;
  for (const [family, file] of Object.entries(files)) addFace(family, file, { unicodeRange: BUT_EMOJI });
  for (const [family, file] of Object.entries(LATIN_FILES)) {
    // The browser takes a character from the face that was added last.
    addFace(family, file, { unicodeRange: characters.latin });
    const face = addFace(latinFamily(family), file, { unicodeRange: characters.latin });
    face.load().catch(() => console.warn(`[Fonts] ${family} could not be fetched.`));
  }
}

function addFace(family: string, file: string | number, descriptors?: FontFaceDescriptors) {
  const face = new FontFace(family, `url(${file})`, { display: 'swap', ...descriptors });
  document.fonts.add(face);
  if (!FONT_FILES.has(family)) FONT_FILES.set(family, file);
  return face;
}
