import type { MealLineSpec, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { withBump } from './changeLines';
import type { MealTray } from './MealTray';
import type { PhotoScan } from './PhotoScan';

/** Adds a scan, or replaces what is known of it. */
export function withScan(tray: MealTray, scan: PhotoScan): MealTray {
  const place = tray.scans.findIndex(({ id }) => id === scan.id);
  return { ...tray, scans: place < 0 ? [...tray.scans, scan] : tray.scans.with(place, scan) };
}

export const withoutScan = (tray: MealTray, id: string): MealTray => ({
  ...tray,
  scans: tray.scans.filter((scan) => scan.id !== id),
});

/** Puts what was read in the photos' place, in one change: a restart in between would read them again. */
export const withScannedFoods = (
  tray: MealTray,
  id: string,
  foods: readonly MealLineSpec[],
  newId: () => string,
): MealTray =>
  foods.reduce((filled, spec) => withBump(filled, { spec, by: 1 }, newId), withoutScan(tray, id));

/** Photos that are read after their meal was logged, or only at another try, still go into it. */
export const withLoggedScans = (tray: MealTray, meal: TrayContext): MealTray => ({
  ...tray,
  scans: tray.scans.map((scan) => (scan.meal ? scan : { ...scan, meal })),
});

/** Gives back the photos of a meal that could not be logged. */
export const withUnloggedScans = (tray: MealTray, meal: TrayContext): MealTray => ({
  ...tray,
  scans: tray.scans.map(({ meal: own, ...scan }) => (own && own !== meal ? { ...scan, meal: own } : scan)),
});

/** Nobody reads the photos any more after a restart, but they can be tried again. */
export const withStoppedScans = (tray: MealTray): MealTray => ({
  ...tray,
  scans: tray.scans.map((scan) => ({ ...scan, status: 'failed' })),
});
