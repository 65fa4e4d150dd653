import type { TrayContext } from '@corvanta/shared/src/nutrition/MealLine';
import type { MealTray } from './MealTray';

/** A logged meal takes along the photos that are still being read. Those that failed stay, to be tried again. */
export const withLoggedScans = (tray: MealTray, meal: TrayContext): MealTray => ({
  ...tray,
  scans: tray.scans.map((scan) => (scan.status === 'failed' || scan.meal ? scan : { ...scan, meal })),
});
