import { inEnglish, type Phrase, phrase } from '../../localization/phrase.ts';
import { isYmd } from '../../utils/localDay.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { RUN_PLAN_CATALOG } from './runPlanCatalog.ts';
import {
  addRunDays,
  type RunPlanDocument,
  runDayOf,
  runPlanEndDate,
  type RunPlanOptions,
  type RunPlanSettings,
} from './runPlanSettings.ts';

export const INCOMPLETE_PLAN = phrase('This plan link is invalid or incomplete.');

/** Settings that no plan can be built from, with what to change. */
export class InvalidRunPlan extends Error {
  override readonly name = 'InvalidRunPlan';
  readonly problems: readonly Phrase[];
  constructor(problems: readonly Phrase[]) {
    super(problems.map(inEnglish).join(' '));
    this.problems = problems;
  }
}

/** What to tell whoever opened a plan that can't be read. */
export const runPlanProblem = (error: unknown): Phrase =>
  (error instanceof InvalidRunPlan && error.problems[0]) || INCOMPLETE_PLAN;

export const MOST_WEEKS = 52;
/** In minutes, of people who run already. */
export const LEAST_WEEKLY = 30;
export const LEAST_LONGEST = 10;
export const MOST_LONGEST = 1000;
const MOST_REVIEWS = 60;

/** Gives the document back, or throws `InvalidRunPlan`. Plans come from strangers' links, too. */
export function validateRunPlan(document: RunPlanDocument): RunPlanDocument {
  const { settings, reviews } = document;
  const problems =
    isPlain(settings) && reviews.length <= MOST_REVIEWS && reviews.every(isCheckIn)
      ? problemsOf(settings)
      : [INCOMPLETE_PLAN];
  if (problems.length > 0) throw new InvalidRunPlan(problems);
  return document;
}

/** What people can set right themselves. */
export function problemsOf(settings: RunPlanSettings): Phrase[] {
  const { experience, weeklyMinutes, longestMinutes, raceDate, days, goal, weeks, startDate } = settings;
  const problems: Phrase[] = [];
  if (days.length === 0) problems.push(phrase('Choose at least one running day.'));
  const isRaceWeek =
    raceDate === undefined ||
    (raceDate >= addRunDays(startDate, (weeks - 1) * 7) &&
      raceDate <= runPlanEndDate(settings) &&
      days.includes(runDayOf(raceDate)) &&
      goal !== 'base');
  if (!isRaceWeek) {
    problems.push(
      phrase(
        'Choose a race on a selected running day in the final week, or adjust the start date and plan length.',
      ),
    );
  }
  const hasHistory =
    weeklyMinutes >= LEAST_WEEKLY && longestMinutes >= LEAST_LONGEST && longestMinutes <= weeklyMinutes;
  if (experience !== 'new' && !hasHistory) {
    problems.push(
      phrase(
        'Enter at least 30 recent minutes per week and a longest run of 10 minutes or more, no longer than your weekly total.',
      ),
    );
  }
  if (experience === 'new' && (weeklyMinutes !== 0 || longestMinutes !== 0)) {
    problems.push(phrase('New runners start with a run/walk foundation and no assumed running history.'));
  }
  return problems;
}

/** Whether every field is of its kind and size, so that nothing that is built of them grows without end. */
function isPlain(settings: RunPlanSettings): boolean {
  const { version, goal, weeks, startDate, days, weeklyMinutes, longestMinutes, raceDate } = settings;
  const { easyPaceSecondsPerKm: pace, experience } = settings;
  return (
    [1, 2, 3].includes(version) &&
    Object.hasOwn(RUN_PLAN_CATALOG, goal) &&
    isWhole(weeks, 1, MOST_WEEKS) &&
    isYmd(startDate) &&
    days.every((day) => isWhole(day, 0, 6)) &&
    new Set(days).size === days.length &&
    isWhole(weeklyMinutes, 0, 2000) &&
    isWhole(longestMinutes, 0, MOST_LONGEST) &&
    (pace === null || isWhole(pace, 120, 1500)) &&
    ['new', 'returning', 'regular'].includes(experience) &&
    (raceDate === undefined || isYmd(raceDate)) &&
    readRunPlanOptions(settings) !== null
  );
}

const isCheckIn = ({ week, completedMinutes, longestMinutes, easyRpe }: RunPlanDocument['reviews'][number]) =>
  isWhole(week, 0, MOST_WEEKS) &&
  isWhole(completedMinutes, 0, 10_000) &&
  isWhole(longestMinutes, 0, 10_000) &&
  (easyRpe === null || isWhole(easyRpe, 1, 10));

const isWhole = (value: unknown, low: number, high: number): value is number =>
  Number.isInteger(value) && (value as number) >= low && (value as number) <= high;
const among = (low: number, high: number) => (value: unknown) => isWhole(value, low, high);
const oneOf =
  (...values: string[]) =>
  (value: unknown) =>
    values.some((one) => one === value);

/** In the order in which a key has them. */
const OPTIONS: { readonly [Option in keyof Required<RunPlanOptions>]: (value: unknown) => boolean } = {
  sessionFocus: oneOf('balanced', 'intervals', 'tempo'),
  terrain: oneOf('flat', 'rolling', 'hilly'),
  difficulty: oneOf('normal', 'challenging'),
  distanceKm: (value) => typeof value === 'number' && value >= 1 && value <= 250,
  longRunDay: among(0, 6),
  intervalWorkSeconds: among(20, 1800),
  intervalRecoverySeconds: among(10, 900),
  intervalRepetitions: among(1, 20),
  maxWeeklyMinutes: among(30, 2000),
  maxLongRunMinutes: among(10, 600),
  bRace: isYmd,
  fastTrack: (value) => typeof value === 'boolean',
};

/** The options among some settings, or null when one makes no sense. */
export function readRunPlanOptions(value: unknown): RunPlanOptions | null {
  if (!isRecord(value)) return null;
  const options = Object.entries(OPTIONS).filter(([option]) => value[option] !== undefined);
  if (options.some(([option, isRight]) => !isRight(value[option]))) return null;
  return Object.fromEntries(options.map(([option]) => [option, value[option]]));
}
