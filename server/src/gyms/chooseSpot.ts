import { holdsPlace } from '@corvanta/shared/src/gyms/classes/holdsPlace';
import { badInput } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import type { StoredBooking } from './bookingRows.ts';
import type { Occurrence } from './openTimetable.ts';

/** The numbered place that somebody gets in a class: the wanted one, or else the first that is free. */
export function chooseSpot(
  { spotLabel, capacity }: Occurrence,
  taken: readonly StoredBooking[],
  wanted: number | undefined,
): number | null {
  if (!spotLabel) return null;
  const spots = new Set(taken.filter(holdsPlace).map(({ spot }) => spot));
  const free = Array.from({ length: capacity }, (_, place) => place + 1).filter((spot) => !spots.has(spot));
  if (wanted === undefined) return free[0] ?? null;
  if (wanted < 1 || wanted > capacity) throw badInput('spot', 'is not in this room');
  if (free.includes(wanted)) return wanted;
  throw new Refusal(409, 'Somebody has just taken this place.', 'spot_taken', { freeSpots: free });
}
