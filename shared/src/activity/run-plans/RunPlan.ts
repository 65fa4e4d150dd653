import type { Phrase } from '../../localization/phrase.ts';
import type { Range } from '../../utils/range.ts';
import type { MondayFirst } from '../../utils/weekday.ts';

/** What a plan is made of, rebuilt from its settings whenever it is shown. */
export interface RunPlan {
  weeks: RunPlanWeek[];
  /** Race days. */
  events?: RunPlanEvent[];
}

export interface RunPlanWeek {
  index: number;
  phase: RunPhase;
  minutes: number;
  /** In the order of their dates. */
  runs: RunSession[];
  /** The share of its minutes that is run easily. */
  easyPercent: number;
}

/** The taper is the last weeks before a race. */
export type RunPhase = 'Base' | 'Build' | 'Peak' | 'Recovery' | 'Taper';

export type RunKind =
  | 'easy'
  | 'long'
  | 'intervals'
  | 'tempo'
  | 'progression'
  | 'hills'
  | 'run-walk'
  | 'event';

export interface RunSession {
  /** The same in every build, since it tells which sessions are done. */
  id: string;
  /** YYYY-MM-DD */
  date: string;
  day: MondayFirst;
  kind: RunKind;
  title: Phrase;
  minutes: number;
  estimatedKm: number | null;
  steps: RunStep[];
  /** What the steps are when each block is written out. */
  blocks?: RunBlock[];
  why: Phrase;
  /** Of its text on the server. */
  sessionKey?: string;
}

export type RunEffort = 'easy' | 'steady' | 'tempo' | 'threshold' | 'fast' | 'hard' | 'race';

export interface RunStep {
  label: Phrase;
  minutes: number;
  effort: RunEffort;
  phase?: 'warmup' | 'work' | 'recovery' | 'cooldown' | 'easy';
  /** Of the highest heart rate. */
  heartRatePercent?: Range;
  paceSecondsPerKm?: Range;
  targetKm?: number;
  guidance?: Phrase;
}

export interface RunBlock {
  label: Phrase;
  repetitions: number;
  steps: RunStep[];
}

export interface RunPlanEvent {
  date: string;
  /** Null for a race on the way to the plan's own. */
  distanceKm: number | null;
}
