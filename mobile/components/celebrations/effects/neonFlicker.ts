/*
 * Plans how the tubes of a neon sign flicker on and tells how bright one is at a given moment.
 * planNeon stretches the fixed sequences at random and derives cue times from the stretched steps,
 * so cues and light stay together. levelOf then replays a tube from its steps alone.
 */
import { span } from '../kit/motion';

/** Each step takes a tube to a level within so many milliseconds. Above 1 it is brighter than it will stay. */
export type FlickerStep = readonly [level: number, ms: number];

/**
 * Every sequence ends at level 1, the steady light, which levelOf returns from then on. The long
 * step in `days` holds that level for a while before a late dip.
 */
const SEQUENCES = {
  frame: [
    [0.65, 50],
    [0.06, 80],
    [0.35, 45],
    [0.04, 150],
    [1.26, 55],
    [0.1, 50],
    [1.22, 80],
    [1, 240],
  ],
  icon: [
    [0.55, 45],
    [0.06, 75],
    [0.85, 40],
    [0.05, 95],
    [1.34, 60],
    [0.16, 45],
    [1.26, 70],
    [1, 250],
  ],
  number: [
    [0.5, 45],
    [0.05, 90],
    [0.75, 40],
    [0.08, 60],
    [0.4, 50],
    [0.03, 170],
    [1.35, 60],
    [0.2, 45],
    [1.32, 70],
    [1, 260],
  ],
  days: [
    [0.6, 40],
    [0.15, 55],
    [1.15, 45],
    [1, 200],
    [1, 940],
    [0.55, 50],
    [1, 130],
  ],
  name: [
    [0.55, 45],
    [0.1, 70],
    [1.2, 50],
    [1, 220],
  ],
} as const satisfies Record<string, readonly FlickerStep[]>;

const STARTS = { frame: 160, icon: 560, number: 900, days: 1500, name: 1750 };

export interface Tube {
  startMs: number;
  steps: readonly FlickerStep[];
}

const sum = (steps: readonly FlickerStep[]) => steps.reduce((total, [, ms]) => total + ms, 0);

/** No two signs come on alike. */
export function planNeon() {
  // One factor from 0.85 to 1.15 stretches all steps of a tube, keeping its rhythm; start times
  // stay fixed.
  const jitter = (name: keyof typeof SEQUENCES): Tube => {
    const factor = 0.85 + Math.random() * 0.3;
    const steps: readonly FlickerStep[] = SEQUENCES[name];
    return {
      startMs: STARTS[name],
      steps: steps.map(([level, ms]) => [level, Math.max(16, Math.round(ms * factor))]),
    };
  };
  const [frame, icon, number, days, name] = [
    jitter('frame'),
    jitter('icon'),
    jitter('number'),
    jitter('days'),
    jitter('name'),
  ];
  // Gives the end of the first `count` steps, so the counts below depend on the order in
  // SEQUENCES. With a factor of 1 the frame catches at 160 + 380 = 540 ms.
  const after = ({ startMs, steps }: Tube, count: number) => startMs + sum(steps.slice(0, count));
  return {
    tubes: { frame, icon, number, days, name },
    tFrameFlash: after(frame, 1),
    tFrameCatch: after(frame, 5),
    tNumFlash: after(number, 1),
    tNumCatch: after(number, 7),
    tNameCatch: after(name, 3),
  };
}

/**
 * Walks the steps and blends from the level reached before to the next, beginning at 0.
 */
export function levelOf(ms: number, { startMs, steps }: Tube): number {
  'worklet';
  let from = 0;
  let at = startMs;
  for (const [level, length] of steps) {
    if (ms < at + length) return from + (level - from) * span(ms, at, at + length);
    from = level;
    at += length;
  }
  return from;
}
