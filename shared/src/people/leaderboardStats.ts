import { POUNDS_PER_KG } from '../units/poundsPerKg.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { formatMeasurementValue } from '../training/measurements/formatMeasurement.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { numberText } from '../units/numberText.ts';
import type { BuddyStanding, PersonStats } from './BuddyStanding.ts';

export type LeaderboardStat =
  | 'gains'
  | 'workouts'
  | 'steps'
  | 'minutes'
  | 'volume'
  | 'distance'
  | 'streak'
  | 'cheers';

interface StatOption {
  value: LeaderboardStat;
  /** A line icon by name; "xp" is the glyph of experience points. */
  icon:
    | 'xp'
    | 'barbell-outline'
    | 'footsteps-outline'
    | 'time-outline'
    | 'trending-up-outline'
    | 'map-outline'
    | 'flame-outline'
    | 'hand-left-outline';
  label: Phrase;
  color: string;
}

/** What people are ranked by, in the order in which it is offered. */
export const STAT_OPTIONS: readonly StatOption[] = [
  { value: 'gains', icon: 'xp', label: phrase('XP'), color: '#10B981' },
  { value: 'workouts', icon: 'barbell-outline', label: phrase('Workouts'), color: '#F59E0B' },
  { value: 'steps', icon: 'footsteps-outline', label: phrase('Steps'), color: '#3B82F6' },
  { value: 'minutes', icon: 'time-outline', label: phrase('Time trained'), color: '#8B5CF6' },
  { value: 'volume', icon: 'trending-up-outline', label: phrase('Weight lifted'), color: '#EF4444' },
  { value: 'distance', icon: 'map-outline', label: phrase('Distance'), color: '#06B6D4' },
  { value: 'streak', icon: 'flame-outline', label: phrase('Weeks in a row'), color: '#F97316' },
  { value: 'cheers', icon: 'hand-left-outline', label: phrase('High fives given'), color: '#EC4899' },
];

const optionOf = (stat: LeaderboardStat) => STAT_OPTIONS.find(({ value }) => value === stat);

export const getStatColor = (stat: LeaderboardStat): string => optionOf(stat)?.color ?? '#F59E0B';
export const getStatLabel = (stat: LeaderboardStat): Phrase => optionOf(stat)?.label ?? phrase('Workouts');

const FIELDS = { steps: 'periodSteps' } as const satisfies Partial<
  Record<LeaderboardStat, keyof PersonStats>
>;

export const readStat = ({ stats }: BuddyStanding, stat: LeaderboardStat): number =>
  stats?.[stat === 'steps' ? FIELDS.steps : stat] ?? 0;

export function getStatUnit(stat: LeaderboardStat, system: MeasurementSystem): string {
  switch (stat) {
    case 'volume':
      return system === 'imperial' ? 'lb' : 'kg';
    case 'minutes':
      return 'min';
    case 'gains':
      return 'XP';
    case 'distance': // its value has its unit
    case 'workouts':
    case 'steps':
    case 'streak':
    case 'cheers':
      return '';
  }
}

/** The value without its unit; a distance has it. */
export function formatStatValue(value: number, stat: LeaderboardStat, system: MeasurementSystem): string {
  if (stat === 'distance') return formatMeasurementValue(value, 'DISTANCE', system);
  const shown = stat === 'volume' && system === 'imperial' ? value * POUNDS_PER_KG : value;
  return numberText(Math.round(shown), {
    minimumFractionDigits: 0,
    maximumFractionDigits: 0,
    useGrouping: true,
  });
}

/** Those who did something, the most first. Who did the same shares a place. */
export function rankPeople(people: readonly BuddyStanding[], stat: LeaderboardStat) {
  const sorted = people
    .map((person) => ({ person, value: readStat(person, stat) }))
    .filter(({ value }) => value > 0)
    .toSorted((one, other) => other.value - one.value);
  return sorted.map((entry) => ({
    ...entry,
    rank: entry.person.ranks?.[stat] ?? sorted.findIndex(({ value }) => value === entry.value) + 1,
  }));
}
