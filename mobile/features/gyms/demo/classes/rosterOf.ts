import { type DemoPerson, PEOPLE } from '../people.table';
import type { GymClass } from '../../world/GymWorld';

/** Those who come to classes: whoever works at a gym runs them. */
const GUESTS = (Object.keys(PEOPLE) as DemoPerson[]).slice(12).map((person) => PEOPLE[person]);

/** Who has booked a class of the demo: always the same people, and others in each class. */
export function rosterOf({ id, booked = 0 }: Pick<GymClass, 'id' | 'booked'>): string[] {
  const start = Array.from(id).reduce((sum, character) => sum + character.charCodeAt(0) * 7, 0);
  return Array.from(
    { length: Math.min(booked, GUESTS.length) },
    (_, index) => GUESTS[(start + index) % GUESTS.length] ?? '',
  );
}
