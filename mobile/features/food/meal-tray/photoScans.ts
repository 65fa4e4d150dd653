import { useStorePart } from '#/hooks/useStorePart';
import { haveSameItems } from '#/utils/haveSameItems';
import { changeTray, mealTray } from './tray/trays';
import type { PhotoScan } from './tray/PhotoScan';

export type { PhotoScan };

/** Photos of meals that are being read, or could not be. */
export const photoScans = {
  snapshot: () => mealTray.getSnapshot().scans,
  /** Adds one, or replaces what is known of it. */
  put: (scan: PhotoScan) =>
    changeTray((tray) => {
      const place = tray.scans.findIndex(({ id }) => id === scan.id);
      return { ...tray, scans: place < 0 ? [...tray.scans, scan] : tray.scans.with(place, scan) };
    }),
  remove: (id: string) =>
    changeTray((tray) => ({ ...tray, scans: tray.scans.filter((scan) => scan.id !== id) })),
};

export const usePhotoScans = () => useStorePart(mealTray, ({ scans }) => scans, haveSameItems);

/** The scans that wait in the tray. A meal that was logged takes its own along, unless they failed. */
export const trayScans = (scans: readonly PhotoScan[]) =>
  scans.filter(({ meal, status }) => !meal || status === 'failed');
