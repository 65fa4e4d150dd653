import { addDaysYmd, parseYmd, toLocalYmd } from '../../utils/localDay.ts';
import { type MondayFirst, mondayFirst, mondayFirstOf } from '../../utils/weekday.ts';

/** A plan as it is stored and sent. Its weeks are built from it anew each time. */
export interface RunPlanDocument {
  settings: RunPlanSettings;
  reviews: RunPlanCheckIn[];
}

export type RunExperience = 'new' | 'returning' | 'regular';

export interface RunPlanSettings extends RunPlanOptions {
  version: 1 | 2 | 3;
  /** A key of `RUN_PLAN_CATALOG`. */
  goal: string;
  weeks: number;
  /** YYYY-MM-DD. Week n begins n times seven days later. */
  startDate: string;
  /** Running days. */
  days: MondayFirst[];
  /** What the person ran lately: minutes a week, and their longest run. */
  weeklyMinutes: number;
  longestMinutes: number;
  easyPaceSecondsPerKm: number | null;
  experience: RunExperience;
  raceDate?: string;
}

/** In the order in which a plan's key has them: it never changes. */
export interface RunPlanOptions {
  sessionFocus?: 'balanced' | 'intervals' | 'tempo';
  terrain?: 'flat' | 'rolling' | 'hilly';
  difficulty?: 'normal' | 'challenging';
  distanceKm?: number;
  longRunDay?: MondayFirst;
  intervalWorkSeconds?: number;
  intervalRecoverySeconds?: number;
  intervalRepetitions?: number;
  maxWeeklyMinutes?: number;
  maxLongRunMinutes?: number;
  /** The date of a smaller race on the way. */
  bRace?: string;
  /** Grows faster, for people who come back to what they ran before. */
  fastTrack?: boolean;
}

/** How a week went. */
export interface RunPlanCheckIn {
  week: number;
  completedMinutes: number;
  longestMinutes: number;
  /** How hard the easy runs felt, 1 to 10. */
  easyRpe: number | null;
  pain: boolean;
}

export const defaultRunPlanSettings = (startDate = toLocalYmd()): RunPlanSettings => ({
  version: 1,
  goal: '10k',
  weeks: 12,
  startDate,
  days: [1, 3, 6].map(mondayFirst),
  weeklyMinutes: 90,
  longestMinutes: 40,
  easyPaceSecondsPerKm: null,
  experience: 'regular',
});

export const addRunDays = addDaysYmd;
export const runDayOf = (date: string): MondayFirst => mondayFirstOf(parseYmd(date));

export const runPlanEndDate = ({ startDate, weeks }: Pick<RunPlanSettings, 'startDate' | 'weeks'>) =>
  addRunDays(startDate, weeks * 7 - 1);

/** The smaller race, as long as it is on the way to the plan's own. */
export const smallerRaceOf = ({ bRace = '', startDate, raceDate }: RunPlanSettings): string | undefined =>
  bRace >= startDate && (raceDate === undefined || bRace < raceDate) ? bRace : undefined;

/** The settings with a race, or without one. */
export function withRaceDay(
  { raceDate: _old, ...settings }: RunPlanSettings,
  date?: string,
): RunPlanSettings {
  return date ? { ...settings, raceDate: date } : settings;
}
