import { loadThemePreferences } from '#/components/theme/themePreferences';
import { peekDeletedAccount } from '#/lib/session/deletedAccount';
import { openDeviceStore } from '#/platform/storage/deviceStore';
import { createBootstrap } from './bootstrap';
import { firstScreenLoads } from './firstScreenLoads';

/** The theme, which every screen is drawn in, and what else the first one waits for. */
export const appBootstrap = createBootstrap(async () => {
  // Without it nobody would be signed in.
  await openDeviceStore();
  if (peekDeletedAccount() !== null) await leaveNothingBehind();
  const [themePreferences] = await Promise.all([
    loadThemePreferences(),
    ...firstScreenLoads.map((load) => load()),
  ]);
  return themePreferences;
});

/** What the app's modules have read belongs to the deleted account, so the app starts once more. */
async function leaveNothingBehind() {
  const [{ eraseDeletedAccount }, { restartApp }] = await Promise.all([
    import('./eraseDeletedAccount'),
    import('#/platform/restart/restartApp'),
  ]);
  await eraseDeletedAccount();
  await restartApp();
}
