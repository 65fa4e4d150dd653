let holder: string | null = null;

/** One tour at a time: false while another one is shown. */
export function acquireTourLock(tourId: string): boolean {
  if (holder !== null && holder !== tourId) return false;
  holder = tourId;
  return true;
}

export function releaseTourLock(tourId: string) {
  if (holder === tourId) holder = null;
}

export const isTourShown = () => holder !== null;
