import { clamp } from '../utils/clamp.ts';
import type { MondayFirst } from '../utils/weekday.ts';
import { prescribe, type RunStyle } from './prescribe.ts';
import { restyle } from './restyle.ts';
import type { RunPlan, RunPlanEvent, RunPlanWeek, RunSession } from './RunPlan.ts';
import { runGoalDistance, runPlanMode } from './runPlanCatalog.ts';
import { addRunDays, runDayOf, type RunPlanDocument, type RunPlanSettings } from './runPlanSettings.ts';
import { easyPercentOf } from './easyPercentOf.ts';
import { longRunDayOf } from './longRunDayOf.ts';
import { minutesOf, norwegianSteps, stepOf } from './runSteps.ts';
import { runWalkSteps } from './runWalkSteps.ts';
import { validateRunPlan } from './validateRunPlan.ts';
import { whyOf } from './whyOf.ts';
import { planWeeklyMinutes, type WeekLoad } from './planWeeklyMinutes.ts';

/** The plan of a document. The same document always gives the same plan. */
export const buildRunPlan = (document: RunPlanDocument): RunPlan =>
  document.settings.version === 3 ? buildRunPlanV3(document) : buildRunPlanV2(document);

/** Newer plans vary their quality sessions by focus and terrain. */
export function buildRunPlanV3(document: RunPlanDocument): RunPlan {
  const plan = buildRunPlanV2(document);
  return document.settings.goal === 'norwegian' ? plan : restyle(plan, document.settings);
}

export function buildRunPlanV2(document: RunPlanDocument): RunPlan {
  const { settings, reviews } = validateRunPlan(document);
  const loads = planWeeklyMinutes(settings, reviews);
  const weeks = loads.map((load, index) => buildWeek(settings, load, index, loads.length));
  const distanceKm = runGoalDistance(settings.goal, settings.distanceKm) ?? 5;
  const events: RunPlanEvent[] = [];
  if (settings.bRace) events.push({ date: settings.bRace, distanceKm: Math.min(10, distanceKm) });
  if (settings.raceDate) events.push({ date: settings.raceDate, distanceKm });
  return { weeks, ...(events.length > 0 && { events }) };
}

const LEAST_EASY_MINUTES = 20;
const DEFAULT_EASY_PACE = 400;
/** Races are run faster than easy days. */
const RACE_PACE_SHARE = 0.88;

function buildWeek(settings: RunPlanSettings, load: WeekLoad, index: number, count: number): RunPlanWeek {
  const start = addRunDays(settings.startDate, index * 7);
  const dates = Array.from({ length: 7 }, (_value, day) => addRunDays(start, day)).filter((date) =>
    settings.days.includes(runDayOf(date)),
  );
  const longDay = longRunDayOf(settings);
  const raceDate = index === count - 1 ? settings.raceDate : undefined;
  const hardDays = chooseHardDays(settings.days, raceDate ? runDayOf(raceDate) : longDay, load.qualityRuns);
  const progress = count > 1 ? index / (count - 1) : 0;

  const isRunWalk = runPlanMode(settings.goal) === 'foundation' || settings.experience === 'new';
  const others = dates.filter((date) => runDayOf(date) !== longDay).length;
  const easyMinutes = Math.max(LEAST_EASY_MINUTES, (load.minutes - load.longMinutes) / Math.max(1, others));
  const runs = dates.map((date): RunSession => {
    const day = runDayOf(date);
    const isLong = day === longDay;
    const basics = {
      id: `${date}-0`,
      date,
      day,
      minutes: Math.round(isLong ? load.longMinutes : easyMinutes),
    };
    if (date === raceDate) return raceOf(basics, settings);
    if (isRunWalk) {
      const steps = runWalkSteps(progress);
      const minutes = Math.round(minutesOf(steps));
      return {
        ...basics,
        kind: 'run-walk',
        title: 'Run and walk',
        minutes,
        estimatedKm: null,
        steps,
        why: whyOf('run-walk', index),
      };
    }
    const kind = isLong ? 'long' : 'easy';
    const easy: RunSession = {
      ...basics,
      kind,
      title: isLong ? 'Long run' : 'Easy run',
      estimatedKm: kmOf(basics.minutes, settings),
      steps: [stepOf(isLong ? 'Long, easy running' : 'Easy running', basics.minutes * 60)],
      why: whyOf(kind, index),
    };
    if (!hardDays.includes(day)) return easy;
    if (settings.goal === 'norwegian') return norwegian(easy, settings);
    const style: RunStyle = (index + hardDays.indexOf(day)) % 2 === 0 ? 'sets' : 'cruise';
    return prescribe({ ...easy, why: whyOf('intervals', index) }, settings, style, index, load.hardMinutes);
  });
  const minutes = Math.round(runs.reduce((sum, run) => sum + run.minutes, 0));
  return { index, phase: load.phase, minutes, runs, easyPercent: easyPercentOf(runs, minutes) };
}

/** Sunday and Monday are neighbours, too. */
const daysApart = (a: number, b: number) => Math.min(Math.abs(a - b), 7 - Math.abs(a - b));

/** Days for hard runs that touch neither each other nor the long run. */
function chooseHardDays(days: readonly MondayFirst[], longDay: MondayFirst | undefined, quota: number) {
  const taken: MondayFirst[] = [];
  for (const day of days.toSorted((a, b) => a - b)) {
    const isFree = [...taken, ...(longDay === undefined ? [] : [longDay])].every(
      (other) => daysApart(day, other) >= 2,
    );
    if (taken.length < quota && isFree) taken.push(day);
  }
  return taken;
}

const kmOf = (minutes: number, { easyPaceSecondsPerKm }: RunPlanSettings) =>
  Math.round((minutes * 600) / (easyPaceSecondsPerKm ?? DEFAULT_EASY_PACE)) / 10;

type Basics = Pick<RunSession, 'id' | 'date' | 'day' | 'minutes'>;

function raceOf(basics: Basics, settings: RunPlanSettings): RunSession {
  const km = runGoalDistance(settings.goal, settings.distanceKm) ?? 5;
  const pace = (settings.easyPaceSecondsPerKm ?? DEFAULT_EASY_PACE) * RACE_PACE_SHARE;
  const minutes = Math.round((km * pace) / 60);
  return {
    ...basics,
    kind: 'event',
    title: 'Race day',
    minutes,
    estimatedKm: km,
    steps: [stepOf('Race', minutes * 60, { effort: 'race', phase: 'work', targetKm: km })],
    why: whyOf('event', 0),
  };
}

function norwegian(run: RunSession, settings: RunPlanSettings): RunSession {
  const steps = norwegianSteps(
    settings.intervalWorkSeconds,
    settings.intervalRecoverySeconds,
    settings.intervalRepetitions,
  );
  return {
    ...run,
    kind: 'intervals',
    title: 'Norwegian intervals',
    steps,
    minutes: clamp(Math.round(minutesOf(steps)), 1, 600),
  };
}
