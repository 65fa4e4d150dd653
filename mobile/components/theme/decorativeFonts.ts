import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { loadFonts } from '#/platform/fonts/fonts';
import { DECORATIVE_FONTS } from './decorativeFonts.table';

const loadedFamilies = createExternalStore<ReadonlySet<string>>({ initialValue: new Set() });

/** Loads these display fonts. Rejects when a file can't be read, and the next call tries again. */
export async function loadFontFamilies(families: readonly string[]): Promise<void> {
  const loaded = loadedFamilies.getSnapshot();
  const missing = Object.fromEntries(
    Object.entries(DECORATIVE_FONTS).filter(([family]) => families.includes(family) && !loaded.has(family)),
  );
  if (Object.keys(missing).length === 0) return;
  await loadFonts(missing);
  loadedFamilies.update((current) => new Set([...current, ...Object.keys(missing)]));
}

export const loadDecorativeFonts = () => loadFontFamilies(Object.keys(DECORATIVE_FONTS));

/** The display fonts that text may be drawn in by now. */
export const useLoadedFontFamilies = () => useExternalStore(loadedFamilies);

/** True once every display font is loaded. */
export const useDecorativeFontsLoaded = () =>
  useLoadedFontFamilies().size === Object.keys(DECORATIVE_FONTS).length;
