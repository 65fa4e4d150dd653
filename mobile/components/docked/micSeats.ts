import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A screen's own seat comes before that of the tab bar. */
export const SEAT_PRIORITY = { chrome: 1, screen: 2 } as const;
export type SeatPriority = keyof typeof SEAT_PRIORITY;

export interface SeatFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Seat {
  priority: SeatPriority;
  /** Counts up for the life of the app. */
  order: number;
  /** Where it is on the screen; nothing while it can't be seen. */
  measure: () => Promise<SeatFrame | null>;
}

const seats = createExternalStore<readonly Seat[]>({ initialValue: [] });
let registered = 0;

/** Offers a place for the microphone. Returns a function that takes it back. */
export function registerSeat(priority: SeatPriority, measure: Seat['measure']) {
  registered += 1;
  const seat: Seat = { priority, order: registered, measure };
  seats.update((others) => [...others, seat]);
  return Object.assign(() => void seats.update((all) => all.filter((one) => one !== seat)), {
    order: seat.order,
  });
}

const pickSeat = <Any extends Seat>(all: readonly Any[]): Any | undefined =>
  all.toSorted((a, b) => SEAT_PRIORITY[b.priority] - SEAT_PRIORITY[a.priority] || b.order - a.order)[0];

/** Which seat has the microphone, while that isn't parked on an edge. */
export const useSeatWithMic = () => pickSeat(useExternalStore(seats))?.order ?? null;

/** The seat that would take the microphone now, of those in view. */
export async function measureVisibleSeat(): Promise<SeatFrame | null> {
  const measured = await Promise.all(
    seats.getSnapshot().map(async (seat) => ({ ...seat, frame: await seat.measure().catch(() => null) })),
  );
  return pickSeat(measured.filter(({ frame }) => frame))?.frame ?? null;
}
