import { inTime } from '@corvanta/shared/src/utils/inTime';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { loadAppFonts } from './appFonts';
import { loadFontFamilies } from './decorativeFonts';
import { getThemeFontFamilies } from './getThemeFont';
import { readThemePreferences } from './readThemePreferences';
import type { ThemePreferences } from './themeTypes';

const STORAGE_KEY = 'theme-preferences-v1';
/** On a slow connection the text shows in the browser's font first. */
const PATIENCE_MS = 1500;

let loading: Promise<ThemePreferences> | undefined;

/**
 * Loads the person's choices and the fonts of the first frame. Rejects when the device's storage can't be read.
 * Without a font, the text shows in the system's own.
 */
export const loadThemePreferences = () => (loading ??= load());

async function load(): Promise<ThemePreferences> {
  try {
    const preferences = readThemePreferences(await keyValueStore.get(STORAGE_KEY));
    const fonts = [loadAppFonts(), loadFontFamilies(getThemeFontFamilies(preferences.colorTheme))];
    await inTime(Promise.allSettled(fonts), PATIENCE_MS, () => {});
    return preferences;
  } catch (error) {
    loading = undefined;
    throw error;
  }
}

export function saveThemePreferences(preferences: ThemePreferences) {
  keyValueStore
    .set(STORAGE_KEY, JSON.stringify(preferences))
    .catch((error: unknown) => console.warn('[Theme] The choice lasts until the app closes.', error));
}
