import { easyPercentOf } from './easyPercentOf.ts';
import { INTERVAL_STYLES, prescribe, type RunStyle } from './prescribe.ts';
import type { RunPhase, RunPlan, RunPlanWeek, RunSession } from './RunPlan.ts';
import { runGoalDistance, runPlanMode } from './runPlanCatalog.ts';
import type { RunPlanSettings } from './runPlanSettings.ts';
import { isHard, minutesOf } from './runSteps.ts';

/** The order in which a plan's quality sessions take their shapes. */
export const RUN_STYLE_ROTATIONS: Readonly<
  Record<NonNullable<RunPlanSettings['sessionFocus']>, readonly RunStyle[]>
> = {
  balanced: [
    'fartlek',
    'cruise',
    'hiit',
    'pyramid',
    'cruise',
    'sets',
    'distance',
    'ladder',
    'long-hiit',
    'progression',
  ],
  intervals: ['fartlek', 'hiit', 'pyramid', 'sets', 'distance', 'ladder', 'long-hiit', 'cruise'],
  tempo: ['cruise', 'progression', 'cruise', 'ladder', 'progression', 'cruise'],
};

const MARATHON_KM = 42;
/** Hard intervals are at most this share of a week. */
const HARD_SHARE = { normal: 0.08, challenging: 0.12 };

const isQuality = ({ kind, steps }: RunSession) => kind !== 'event' && steps.some(isHard);

/** Gives each quality session the shape that its turn, the ground and the goal ask for. */
export function restyle(plan: RunPlan, settings: RunPlanSettings): RunPlan {
  let turn = 0;
  const weeks = plan.weeks.map((week): RunPlanWeek => {
    const hardRuns = week.runs.filter((run) => run.steps.some(isHard)).length;
    let ofWeek = 0;
    const runs = week.runs.map((run) => {
      if (!isQuality(run)) return run;
      const style = styleOf(settings, turn, ofWeek, week.phase);
      turn += 1;
      ofWeek += 1;
      const workMinutes = workMinutesOf(run, week, settings, style, hardRuns);
      const asked = settings.goal === 'hyrox' ? { ...settings, sessionFocus: 'tempo' as const } : settings;
      return prescribe(run, asked, style, turn - 1, workMinutes);
    });
    return { ...week, runs, easyPercent: easyPercentOf(runs, week.minutes) };
  });
  return { ...plan, weeks };
}

/** Each rule goes before those above it. */
function styleOf(settings: RunPlanSettings, turn: number, ofWeek: number, phase: RunPhase): RunStyle {
  const { goal, terrain, sessionFocus = 'balanced' } = settings;
  const isOdd = turn % 2 === 1;
  const rotation = RUN_STYLE_ROTATIONS[sessionFocus];
  const isLong =
    runPlanMode(goal) === 'endurance' || (runGoalDistance(goal, settings.distanceKm) ?? 0) >= MARATHON_KM;
  if (phase === 'Taper') return 'fartlek';
  if (goal === 'hyrox') return 'distance';
  if (terrain === 'hilly') return isOdd ? 'cruise' : 'hills';
  if (ofWeek > 0) return 'cruise';
  if (isLong) return isOdd ? 'progression' : 'cruise';
  return rotation[turn % rotation.length] ?? 'cruise';
}

function workMinutesOf(
  run: RunSession,
  week: RunPlanWeek,
  { sessionFocus, goal, difficulty = 'normal' }: RunPlanSettings,
  style: RunStyle,
  hardRuns: number,
): number {
  const planned = minutesOf(run.steps.filter(isHard));
  const isBounded = INTERVAL_STYLES.includes(style) && sessionFocus !== 'tempo' && goal !== 'hyrox';
  return isBounded
    ? Math.min(planned, (week.minutes * HARD_SHARE[difficulty]) / Math.max(1, hardRuns))
    : planned;
}
