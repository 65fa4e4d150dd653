import type { ShownStep } from '#/features/tours/guided-tours/TourOverlay';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** What lies over the app now. The workout knows the place, and the host draws above everything. */
export const shownHint = createExternalStore<(ShownStep & { onDone: () => void }) | null>({
  initialValue: null,
});
