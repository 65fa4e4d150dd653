import { type Phrase, phrase } from '../../localization/phrase.ts';
import { clamp } from '../../utils/clamp.ts';
import type { RunBlock, RunEffort, RunKind, RunSession, RunStep } from './RunPlan.ts';
import type { RunPlanSettings } from './runPlanSettings.ts';
import { expandRunBlocks, stepOf } from './runSteps.ts';
import { whyOf } from './whyOf.ts';

/** The shapes that a quality session may have. */
export type RunStyle =
  | 'fartlek'
  | 'cruise'
  | 'hiit'
  | 'pyramid'
  | 'sets'
  | 'distance'
  | 'ladder'
  | 'long-hiit'
  | 'progression'
  | 'hills';

/** Their hard work is bounded by the week's minutes. */
export const INTERVAL_STYLES: readonly RunStyle[] = ['hiit', 'long-hiit', 'pyramid', 'sets', 'distance'];

/** Equal efforts with a recovery after each. */
interface Repeated {
  work: number;
  recovery: number;
  cap: number;
  effort: RunEffort;
  label: Phrase;
  targetKm?: number;
}

const TITLES: Readonly<Record<RunStyle, { title: Phrase; kind: RunKind }>> = {
  fartlek: { title: phrase('Fartlek'), kind: 'intervals' },
  cruise: { title: phrase('Cruise intervals'), kind: 'tempo' },
  hiit: { title: phrase('Short intervals'), kind: 'intervals' },
  pyramid: { title: phrase('Pyramid'), kind: 'intervals' },
  sets: { title: phrase('Interval sets'), kind: 'intervals' },
  distance: { title: phrase('Distance repeats'), kind: 'intervals' },
  ladder: { title: phrase('Ladder'), kind: 'intervals' },
  'long-hiit': { title: phrase('Long intervals'), kind: 'intervals' },
  progression: { title: phrase('Progression run'), kind: 'progression' },
  hills: { title: phrase('Hill repeats'), kind: 'hills' },
};

const DEFAULT_EASY_PACE = 400;
/** How much faster than easy running the repeats over a distance are. */
const FAST_SHARE = 0.78;
const LEAST_WORK_SECONDS = 180;

/** Gives a quality run its steps. It lasts as long as before. */
export function prescribe(
  run: RunSession,
  settings: RunPlanSettings,
  style: RunStyle,
  place: number,
  workMinutes: number,
): RunSession {
  const total = Math.round(run.minutes * 60);
  const warmup = toMinute(clamp(total * 0.25, 480, 900));
  const cooldown = toMinute(clamp(total * 0.15, 300, 600));
  const room = Math.max(LEAST_WORK_SECONDS, total - warmup - cooldown);
  const budget = Math.max(LEAST_WORK_SECONDS, workMinutes * 60);
  const { block, summary, shape } = mainSet(style, settings, place, budget, room);
  const used = block.repetitions * block.steps.reduce((sum, step) => sum + step.minutes * 60, 0);
  const rest = Math.max(0, total - warmup - used);
  const blocks: RunBlock[] = [
    once(phrase('Warm up'), stepOf(phrase('Warm up'), warmup, { phase: 'warmup' })),
    block,
    // Whatever the main set leaves is run easily.
    once(phrase('Cool down'), stepOf(phrase('Cool down'), Math.max(cooldown, rest), { phase: 'cooldown' })),
  ];
  const { title, kind } = TITLES[shape];
  return {
    ...run,
    kind,
    title,
    blocks,
    steps: expandRunBlocks(blocks),
    why: phrase('{summary}. {reason}', { summary, reason: whyOf(kind, place) }),
  };
}

const toMinute = (seconds: number) => Math.round(seconds / 60) * 60;
const once = (label: Phrase, ...steps: RunStep[]): RunBlock => ({ label, repetitions: 1, steps });

interface MainSet {
  block: RunBlock;
  /** "6 × 400 m · 1 min 30 sec easy recovery" */
  summary: Phrase;
  /** What it has become, where the week left no room for what was asked. */
  shape: RunStyle;
}

function mainSet(
  style: RunStyle,
  settings: RunPlanSettings,
  place: number,
  budget: number,
  room: number,
): MainSet {
  const steps = steppedSet(style, budget, room);
  if (steps) return steps;
  const isStepped = style === 'pyramid' || style === 'ladder' || style === 'progression';
  for (const [shape, choices] of [
    [isStepped ? 'sets' : style, shapesOf(style, settings, place)],
    ['fartlek', EASIER],
  ] as const) {
    for (const choice of choices) {
      const set = repeats(choice, budget, room);
      if (set) return { ...set, shape };
    }
  }
  const seconds = toMinute(Math.min(budget, room));
  return {
    block: once(
      phrase('Main set'),
      stepOf(phrase('Steady effort'), seconds, { effort: 'steady', phase: 'work' }),
    ),
    summary: phrase('{time} at a steady effort', { time: durationText(seconds) }),
    shape: 'progression',
  };
}

/** For weeks that leave little room. */
const EASIER: readonly Repeated[] = [
  { work: 60, recovery: 60, cap: 6, effort: 'steady', label: phrase('Lively running') },
  { work: 30, recovery: 60, cap: 6, effort: 'steady', label: phrase('Lively running') },
];

function shapesOf(style: RunStyle, settings: RunPlanSettings, place: number): Repeated[] {
  switch (style) {
    case 'cruise':
      return [360, 240, 180].map((work) => ({
        work,
        recovery: 90,
        cap: 5,
        effort: 'tempo',
        label: phrase('Comfortably hard'),
      }));
    case 'hiit':
      return [{ work: 45, recovery: 75, cap: 12, effort: 'hard', label: phrase('Fast and light') }];
    case 'long-hiit':
      return [180, 120].map((work) => ({
        work,
        recovery: 120,
        cap: 6,
        effort: 'fast',
        label: phrase('Fast effort'),
      }));
    case 'distance': {
      const km = settings.goal === 'hyrox' ? 1 : [0.4, 0.6, 0.8][place % 3];
      const pace = (settings.easyPaceSecondsPerKm ?? DEFAULT_EASY_PACE) * FAST_SHARE;
      return [km ?? 0.4, 0.4, 0.2].map((targetKm) => ({
        work: Math.round(targetKm * pace),
        recovery: targetKm >= 0.8 ? 120 : 90,
        cap: 10,
        effort: settings.goal === 'hyrox' ? 'tempo' : 'fast',
        label: metresText(targetKm),
        targetKm,
      }));
    }
    case 'hills':
      return [60, 45].map((work) => ({
        work,
        recovery: 90,
        cap: 10,
        effort: 'hard',
        label: phrase('Uphill'),
      }));
    case 'sets':
    case 'pyramid':
    case 'ladder':
    case 'progression':
      return [120, 90].map((work) => ({
        work,
        recovery: 90,
        cap: 8,
        effort: 'fast',
        label: phrase('Fast effort'),
      }));
    case 'fartlek':
      return [{ work: 60, recovery: 60, cap: 10, effort: 'fast', label: phrase('Faster') }];
  }
}

/** Efforts of different lengths, where there is room for all of them. */
function steppedSet(style: RunStyle, budget: number, room: number): MainSet | null {
  if (style === 'progression') {
    const hard = toMinute(Math.min(budget, room * 0.75));
    if (hard < 8 * 60) return null;
    const steady = toMinute(hard * 0.6);
    return {
      block: once(
        phrase('Main set'),
        stepOf(phrase('Steady'), steady, { effort: 'steady', phase: 'work' }),
        stepOf(phrase('Comfortably hard'), hard - steady, { effort: 'tempo', phase: 'work' }),
      ),
      summary: phrase('{steady} steady, then {hard} comfortably hard', {
        steady: durationText(steady),
        hard: durationText(hard - steady),
      }),
      shape: style,
    };
  }
  const minutes = style === 'pyramid' ? [1, 2, 3, 2, 1] : style === 'ladder' ? [1, 2, 3, 4] : null;
  if (!minutes) return null;
  const steps = minutes.flatMap((length) => [
    stepOf(phrase('{minutes} min fast', { minutes: length }), length * 60, { effort: 'fast', phase: 'work' }),
    stepOf(phrase('Recovery · easy jog or walk'), Math.max(60, length * 30), { phase: 'recovery' }),
  ]);
  const work = minutes.reduce((sum, length) => sum + length * 60, 0);
  const all = steps.reduce((sum, step) => sum + step.minutes * 60, 0);
  if (work > budget || all > room) return null;
  return {
    block: once(phrase('Main set'), ...steps),
    summary: phrase('{minutes} min, jogging in between', { minutes: minutes.join('-') }),
    shape: style,
  };
}

/** As many as fit. Fewer than two are no repeats. */
function repeats(
  { work, recovery, cap, effort, label, targetKm }: Repeated,
  budget: number,
  room: number,
): Omit<MainSet, 'shape'> | null {
  const repetitions = Math.min(cap, Math.floor(budget / work), Math.floor(room / (work + recovery)));
  if (repetitions < 2) return null;
  const what = targetKm === undefined ? durationText(work) : metresText(targetKm);
  return {
    block: {
      label: phrase('Main set'),
      repetitions,
      steps: [
        stepOf(label, work, { effort, phase: 'work', ...(targetKm !== undefined && { targetKm }) }),
        stepOf(phrase('Recovery · easy jog or walk'), recovery, { phase: 'recovery' }),
      ],
    },
    summary: phrase('{count} × {effort} · {rest} easy recovery', {
      count: repetitions,
      effort: what,
      rest: durationText(recovery),
    }),
  };
}

const metresText = (km: number) => phrase('{metres} m', { metres: km * 1000 });

function durationText(all: number): Phrase {
  const [minutes, seconds] = [Math.floor(all / 60), Math.round(all % 60)];
  if (seconds === 0) return phrase('{minutes} min', { minutes });
  return minutes === 0
    ? phrase('{seconds} sec', { seconds })
    : phrase('{minutes} min {seconds} sec', { minutes, seconds });
}
