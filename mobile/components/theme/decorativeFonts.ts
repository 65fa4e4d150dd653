import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { loadFonts } from '#/platform/fonts/fonts';
import { DECORATIVE_FONTS } from './decorativeFonts.table';

const loadedFamilies = createExternalStore<ReadonlySet<string>>({ initialValue: new Set() });

/** Those on their way, so that nobody who asks again fetches them again. */
const loading = new Map<string, Promise<void>>();

function loadFont(family: string, file: number): Promise<void> {
  const load = loading.get(family) ?? loadFonts({ [family]: file }).finally(() => loading.delete(family));
  loading.set(family, load);
  return load;
}

/** How often texts take on the fonts that are there while others are still on their way. */
const NEWS_MS = 2000;

/**
 * Loads these display fonts. Each can be used without the others: a file that can't be read, or takes long, keeps none of
 * them. Rejects when one can't be read, and the next call tries it again.
 */
export async function loadFontFamilies(families: readonly string[]): Promise<void> {
  const loaded = loadedFamilies.getSnapshot();
  const missing = Object.entries(DECORATIVE_FONTS).filter(
    ([family]) => families.includes(family) && !loaded.has(family),
  );
  if (missing.length === 0) return;
  const arrived: string[] = [];
  const tell = () =>
    loadedFamilies.update((current) =>
      arrived.every((family) => current.has(family)) ? current : new Set([...current, ...arrived]),
    );
  const news = setInterval(tell, NEWS_MS);
  const loads = await Promise.allSettled(
    missing.map(async ([family, file]) => {
      await loadFont(family, file);
      arrived.push(family);
    }),
  );
  clearInterval(news);
  tell();
  const failed = loads.find(({ status }) => status === 'rejected');
  if (failed?.status === 'rejected') throw failed.reason;
}

export const loadDecorativeFonts = () => loadFontFamilies(Object.keys(DECORATIVE_FONTS));

/** The display fonts that text may be drawn in by now. */
export const useLoadedFontFamilies = () => useExternalStore(loadedFamilies);

/** Whether text in this family would be drawn in letters that nobody has chosen. */
export const isMissingFont = (family: string, loaded: ReadonlySet<string>) =>
  family in DECORATIVE_FONTS && !loaded.has(family);

/** True once every display font is loaded. */
export const useDecorativeFontsLoaded = () =>
  useLoadedFontFamilies().size === Object.keys(DECORATIVE_FONTS).length;
