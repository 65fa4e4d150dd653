import { phrase } from '../../localization/phrase.ts';
import { clamp } from '../../utils/clamp.ts';
import { daysBetween } from '../../utils/localDay.ts';
import type { MondayFirst } from '../../utils/weekday.ts';
import { chooseHardDays, chooseRunDays } from './chooseRunDays.ts';
import { easyPercentOf } from './easyPercentOf.ts';
import { longRunDayOf } from './longRunDayOf.ts';
import { learnsToRun, type WeekLoad } from './planWeeklyMinutes.ts';
import { prescribe, type RunStyle } from './prescribe.ts';
import { DEFAULT_EASY_PACE, raceMinutes } from './raceMinutes.ts';
import type { RunPlanWeek, RunSession } from './RunPlan.ts';
import { runGoalDistance } from './runPlanCatalog.ts';
import { addRunDays, runDayOf, type RunPlanSettings, smallerRaceOf } from './runPlanSettings.ts';
import { isHard, minutesOf, NORWEGIAN_INTERVAL_DEFAULTS, norwegianSteps, stepOf } from './runSteps.ts';
import { runWalkSteps } from './runWalkSteps.ts';
import { whyOf } from './whyOf.ts';

/** Nobody gets fitter in the last days before a race, only more tired. */
const REST_OF_LONG_RUNS = 6;
const REST_OF_HARD_RUNS = 3;
/** A smaller race may have been as long as a half marathon. The first hard run comes more than a week after it. */
const REST_AFTER_SMALLER_RACE = 8;
/** Twenty minutes on the eve, forty the day before, and so on. */
const MINUTES_PER_DAY_LEFT = 20;

/** The runs of a week, on the person's days. */
export function buildWeek(
  settings: RunPlanSettings,
  load: WeekLoad,
  index: number,
  before?: RunPlanWeek,
): RunPlanWeek {
  const start = addRunDays(settings.startDate, index * 7);
  const { raceDate } = settings;
  const toRace = (date: string) => (raceDate ? daysBetween(date, raceDate) : Infinity);
  const smallerRace = smallerRaceOf(settings);
  const isClearOfSmallerRace = (date: string, restAfter: number) => {
    const ahead = smallerRace ? daysBetween(date, smallerRace) : Infinity;
    return ahead >= REST_OF_HARD_RUNS || -ahead >= restAfter;
  };
  const longDay = longRunDayOf(settings);
  const eve = before?.runs.find(({ date }) => date === addRunDays(start, -1));
  const isTired = (date: string) => date === start && eve?.steps.some(isHard) === true;
  const runDays = chooseRunDays(settings.days, longDay, load.runs);
  const dates = Array.from({ length: 7 }, (_value, day) => addRunDays(start, day)).filter(
    (date) =>
      date === raceDate || (toRace(date) > 0 && date !== smallerRace && runDays.includes(runDayOf(date))),
  );
  const hardDays = chooseHardDays(
    dates
      .filter(
        (date) =>
          toRace(date) >= REST_OF_HARD_RUNS &&
          isClearOfSmallerRace(date, REST_AFTER_SMALLER_RACE) &&
          !isTired(date),
      )
      .map(runDayOf),
    longDay === undefined ? [] : [longDay],
    load.qualityRuns,
  );
  // Whoever runs once a week runs half of that in the days before a race.
  const otherMinutes = load.runs > 1 ? (load.minutes - load.longMinutes) / (load.runs - 1) : load.minutes / 2;

  const runs = dates.map((date, place): RunSession => {
    const day = runDayOf(date);
    const basics = { id: `${date}-0`, date, day };
    if (date === raceDate) return raceOf(basics, settings);
    if (learnsToRun(settings)) {
      const { before, after } = load.learned;
      return runWalk(basics, before + ((after - before) * place) / dates.length, load.isLight, index);
    }
    const isLong =
      day === longDay && toRace(date) >= REST_OF_LONG_RUNS && isClearOfSmallerRace(date, REST_OF_HARD_RUNS);
    const most = toRace(date) * MINUTES_PER_DAY_LEFT;
    const easy = easyRun(
      basics,
      Math.min(isLong ? load.longMinutes : otherMinutes, most),
      isLong,
      settings,
      index,
    );
    if (!hardDays.includes(day)) return easy;
    if (settings.goal === 'norwegian') return norwegian(easy, settings, load);
    const style: RunStyle = (index + hardDays.indexOf(day)) % 2 === 0 ? 'sets' : 'cruise';
    return prescribe(easy, settings, style, index, load.hardMinutes);
  });
  const minutes = Math.round(runs.reduce((sum, run) => sum + run.minutes, 0));
  return { index, phase: load.phase, minutes, runs, easyPercent: easyPercentOf(runs, minutes) };
}

interface Basics {
  id: string;
  date: string;
  day: MondayFirst;
}

function runWalk(basics: Basics, progress: number, isLight: boolean, week: number): RunSession {
  const steps = runWalkSteps(progress, isLight);
  return {
    ...basics,
    kind: 'run-walk',
    title: steps.some(({ phase }) => phase === 'recovery') ? phrase('Run and walk') : phrase('Easy run'),
    minutes: Math.round(minutesOf(steps)),
    estimatedKm: null,
    steps,
    why: whyOf('run-walk', week),
  };
}

function easyRun(
  basics: Basics,
  length: number,
  isLong: boolean,
  { easyPaceSecondsPerKm: pace }: RunPlanSettings,
  week: number,
): RunSession {
  const minutes = Math.max(1, Math.round(length));
  const kind = isLong ? 'long' : 'easy';
  return {
    ...basics,
    kind,
    title: isLong ? phrase('Long run') : phrase('Easy run'),
    minutes,
    estimatedKm: Math.round((minutes * 600) / (pace ?? DEFAULT_EASY_PACE)) / 10,
    steps: [stepOf(isLong ? phrase('Long, easy running') : phrase('Easy running'), minutes * 60)],
    why: whyOf(kind, week),
  };
}

function raceOf(basics: Basics, settings: RunPlanSettings): RunSession {
  const km = runGoalDistance(settings.goal, settings.distanceKm) ?? 5;
  const minutes = raceMinutes(km, settings);
  return {
    ...basics,
    kind: 'event',
    title: phrase('Race day'),
    minutes,
    estimatedKm: km,
    steps: [stepOf(phrase('Race'), minutes * 60, { effort: 'race', phase: 'work', targetKm: km })],
    why: whyOf('event', 0),
  };
}

/** With as many efforts as fit into the long run's time and what the body can take. Where none does, the run stays easy. */
function norwegian(
  run: RunSession,
  settings: RunPlanSettings,
  { isLight, minutes, mostMinutes, longMinutes, qualityRuns }: WeekLoad,
): RunSession {
  const { intervalWorkSeconds, intervalRecoverySeconds, intervalRepetitions } = settings;
  const chosen = intervalRepetitions ?? NORWEGIAN_INTERVAL_DEFAULTS.repetitions;
  const most = isLight ? Math.max(1, chosen - 1) : chosen;
  const room = Math.min(longMinutes, run.minutes + (mostMinutes - minutes) / qualityRuns);
  const fitting = Array.from({ length: most }, (_none, place) =>
    norwegianSteps(intervalWorkSeconds, intervalRecoverySeconds, most - place),
  ).find((steps) => minutesOf(steps) <= Math.max(run.minutes, room) + 1);
  if (!fitting) return run;
  return {
    ...run,
    kind: 'intervals',
    title: phrase('Norwegian intervals'),
    steps: fitting,
    minutes: clamp(Math.round(minutesOf(fitting)), 1, 600),
  };
}
