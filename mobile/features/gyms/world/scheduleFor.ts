import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import type { Gym, GymClass } from './GymWorld';

export interface ScheduleEntry {
  gymClass: GymClass;
  timeLabel: Phrase;
  availability: Phrase;
  /** Tells the gyms apart where there are several. */
  badge?: { label: string; color: string };
}

/** A day's classes in their order: those of one gym, or of all. */
export function scheduleFor(
  classes: readonly GymClass[],
  gyms: readonly Gym[],
  selection: string,
): ScheduleEntry[] {
  const isAll = selection === 'all';
  const chosen = isAll ? classes : classes.filter(({ gymId }) => gymId === selection);
  const hasBadges = isAll && new Set(chosen.map(({ gymId }) => gymId)).size > 1;
  return chosen
    .toSorted((one, other) => one.startMinutes - other.startMinutes || one.title.localeCompare(other.title))
    .map((gymClass) => {
      const gym = hasBadges && gyms.find(({ id }) => id === gymClass.gymId);
      return {
        gymClass,
        timeLabel: formatMinuteClock(gymClass.startMinutes),
        availability: availabilityOf(gymClass),
        ...(gym && { badge: { label: gym.shortName, color: gym.brandColor } }),
      };
    });
}

function availabilityOf(gymClass: GymClass): Phrase {
  const { booked, capacity, done } = gymClass;
  if (booked === undefined || capacity === undefined) return phrase('Walk in');
  const places = placesLine(booked, capacity, gymClass.waitlist);
  return done ? phrase('{places} · Done', { places }) : places;
}

function placesLine(booked: number, capacity: number, waiting = 0): Phrase {
  if (booked < capacity) return phrase('{booked} of {capacity} booked', { booked, capacity });
  return waiting > 0 ? phrase('Full, {count} on waitlist', { count: waiting }) : phrase('Full');
}
