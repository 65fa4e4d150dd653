import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';

/** Photos of a meal that are being read into foods. */
export interface PhotoScan {
  id: string;
  /** Files on this device. The first one is shown. */
  photoUris: readonly string[];
  /** What the person said about the photos. */
  hint?: string;
  status: 'reading' | 'failed';
  /** The meal that was logged before the photos could be read. Their foods go there, too. */
  meal?: TrayContext;
}
