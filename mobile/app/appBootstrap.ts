import { loadThemePreferences } from '#/components/theme/themePreferences';
import { createBootstrap } from './bootstrap';
import { firstScreenLoads } from './firstScreenLoads';

/** The theme, which every screen is drawn in, and what else the first one waits for. */
export const appBootstrap = createBootstrap(async () => {
  const [themePreferences] = await Promise.all([
    loadThemePreferences(),
    ...firstScreenLoads.map((load) => load()),
  ]);
  return themePreferences;
});
