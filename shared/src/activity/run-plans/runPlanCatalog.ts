import { type Phrase, phrase } from '../../localization/phrase.ts';
import { mondayFirst } from '../../utils/weekday.ts';
import type { RunPlanSettings } from './runPlanSettings.ts';

export type RunPlanMode = 'foundation' | 'return' | 'clinical' | 'base' | 'race' | 'endurance';

export interface RunPlanCatalogEntry {
  label: Phrase;
  mode: RunPlanMode;
  defaultWeeks: number;
  /** Of the race, or of what the plan leads to. */
  distanceKm?: number;
}

/** What people run for. The keys stand in plans that were saved and shared. */
export const RUN_PLAN_CATALOG: Readonly<Record<string, RunPlanCatalogEntry>> = {
  start: { label: phrase('Start running'), mode: 'foundation', defaultWeeks: 9 },
  'first-parkrun': { label: phrase('First parkrun'), mode: 'foundation', defaultWeeks: 9, distanceKm: 5 },
  return: { label: phrase('Back after a break'), mode: 'return', defaultWeeks: 8 },
  'return-parkrun': { label: phrase('Back to parkrun'), mode: 'return', defaultWeeks: 8, distanceKm: 5 },
  clinical: { label: phrase('Back after an injury'), mode: 'clinical', defaultWeeks: 10 },
  base: { label: phrase('Build a base'), mode: 'base', defaultWeeks: 8 },
  '5k': { label: phrase('5 km'), mode: 'race', defaultWeeks: 8, distanceKm: 5 },
  'faster-parkrun': { label: phrase('Faster parkrun'), mode: 'race', defaultWeeks: 8, distanceKm: 5 },
  '10k': { label: phrase('10 km'), mode: 'race', defaultWeeks: 12, distanceKm: 10 },
  '10-miles': { label: phrase('10 miles'), mode: 'race', defaultWeeks: 12, distanceKm: 16.1 },
  half: { label: phrase('Half marathon'), mode: 'race', defaultWeeks: 14, distanceKm: 21.1 },
  marathon: { label: phrase('Marathon'), mode: 'race', defaultWeeks: 18, distanceKm: 42.2 },
  ultra: { label: phrase('50 km ultra'), mode: 'endurance', defaultWeeks: 20, distanceKm: 50 },
  hyrox: { label: phrase('Functional fitness race'), mode: 'race', defaultWeeks: 12, distanceKm: 8 },
  norwegian: { label: phrase('Norwegian intervals'), mode: 'base', defaultWeeks: 8 },
  'custom-distance': { label: phrase('Another distance'), mode: 'race', defaultWeeks: 12 },
};

const CUSTOM_KM = 15;

export const runPlanMode = (goal: string): RunPlanMode => RUN_PLAN_CATALOG[goal]?.mode ?? 'base';

export const runGoalDistance = (goal: string, distanceKm?: number): number | undefined =>
  goal === 'custom-distance' ? distanceKm : RUN_PLAN_CATALOG[goal]?.distanceKm;

/** For people who don't run yet: short sessions of jogging and walking. */
export const isStartRunPlan = (goal: string) => runPlanMode(goal) === 'foundation';

export const runPlanTitle = ({ goal, weeks }: Pick<RunPlanSettings, 'goal' | 'weeks'>): Phrase =>
  phrase('{goal} in {weeks} weeks', { goal: RUN_PLAN_CATALOG[goal]?.label ?? phrase('Run plan'), weeks });

/** The settings that suit another goal. What only the old one needed goes. */
export function selectRunGoal(settings: RunPlanSettings, goal: string): RunPlanSettings {
  const {
    raceDate: _raceDate,
    bRace: _bRace,
    fastTrack: _fastTrack,
    intervalWorkSeconds: _work,
    intervalRecoverySeconds: _recovery,
    intervalRepetitions: _repetitions,
    ...kept
  } = settings;
  const { mode, defaultWeeks } = RUN_PLAN_CATALOG[goal] ?? { mode: 'base', defaultWeeks: settings.weeks };
  const isGentle = mode === 'foundation' || mode === 'return' || mode === 'clinical';
  return {
    ...kept,
    version: 2,
    goal,
    weeks: defaultWeeks,
    ...(isGentle && { days: [1, 3, 6].map(mondayFirst), longRunDay: mondayFirst(6) }),
    ...(goal.includes('parkrun') && { days: [1, 3, 5].map(mondayFirst), longRunDay: mondayFirst(5) }),
    ...(mode === 'foundation' && { experience: 'new', weeklyMinutes: 0, longestMinutes: 0 }),
    ...((mode === 'return' || mode === 'clinical') && { experience: 'returning' }),
    ...(goal === 'custom-distance' && { distanceKm: settings.distanceKm ?? CUSTOM_KM }),
  };
}
