import { GYM_WEIGHT_CODES, TIME_CODES } from '../measurements/measurementGroups.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { setNumberOf } from '../workout/sets/setNumbers.ts';
import { makeCellKey } from './cellKey.ts';

/** One cell that a made-up partner fills. */
export interface DemoStep {
  cellKey: string;
  measurementCode: string;
  placeholder: number | null;
  /** The set's place in its exercise, from 0. */
  setIndex: number;
}

const MOST_STEPS = 12;
const NEVER_TYPED: ReadonlySet<string> = new Set(['RPE', 'REST']);

/** The first cells of the workout that somebody types into. */
export const buildSteps = (exercises: readonly WorkoutDataEntry[]): DemoStep[] =>
  exercises
    .flatMap(({ exerciseCode, exerciseData = [] }) =>
      exerciseData.flatMap((set, setIndex) =>
        (set.setMeasurements ?? []).flatMap(({ measurementCode, measurementPlaceholder }) =>
          exerciseCode && measurementCode && !NEVER_TYPED.has(measurementCode)
            ? {
                cellKey: makeCellKey(exerciseCode, setNumberOf(set, setIndex), measurementCode),
                measurementCode,
                placeholder: typeof measurementPlaceholder === 'number' ? measurementPlaceholder : null,
                setIndex,
              }
            : [],
        ),
      ),
    )
    .slice(0, MOST_STEPS);

/** What the first or the second made-up partner does there, in stored units. */
export function demoValue(
  { measurementCode: code, placeholder, setIndex }: DemoStep,
  partner: 'first' | 'second',
): number {
  const isFirst = partner === 'first';
  if (code === 'DISTANCE') return placeholder ?? 1;
  if (GYM_WEIGHT_CODES.has(code)) {
    const weight = Math.round(placeholder ?? 60) + (isFirst ? 5 : -5) + 5 * setIndex;
    return Math.max(5, 5 * Math.round(weight / 5));
  }
  if (code === 'REPS') {
    const reps = Math.round(placeholder ?? 8);
    return Math.max(1, isFirst ? reps + (setIndex === 0 ? 2 : 0) : reps + 1);
  }
  const isTime = TIME_CODES.has(code);
  const base = Math.round(placeholder ?? (isTime ? 30 : 10));
  return isFirst ? base : Math.max(1, base + (isTime ? 10 : 2));
}

/** What a field shows at a moment of typing. */
export interface KeystrokeFrame {
  atMs: number;
  text: string;
}

interface TypingOptions {
  /** Characters a second. */
  cps?: number;
  /** How often a wrong digit is typed first, and taken back. */
  errorRate?: number;
  startDelayMs?: number;
  random?: () => number;
}

/** A text as a person types it. */
export function simulateTyping(
  text: string,
  { cps = 8, errorRate = 0.14, startDelayMs = 240, random = Math.random }: TypingOptions = {},
): KeystrokeFrame[] {
  const interval = 1000 / cps;
  const jitter = () => interval * (0.6 + random() * 0.85);
  const frames: KeystrokeFrame[] = [];
  let shown = '';
  let at = startDelayMs;
  for (const character of Array.from(text)) {
    if (/\d/.test(character) && random() < errorRate) {
      const drawn = Math.floor(random() * 10);
      const wrong = drawn === Number(character) ? (drawn + 1) % 10 : drawn;
      const typedAt = at + jitter();
      const backAt = typedAt + interval * (1.1 + random());
      frames.push({ atMs: typedAt, text: `${shown}${wrong}` }, { atMs: backAt, text: shown });
      at = backAt + 0.6 * jitter();
    }
    shown += character;
    at += jitter();
    frames.push({ atMs: at, text: shown });
  }
  return frames.map((frame) => ({ ...frame, atMs: Math.round(frame.atMs) }));
}

export const typingDurationMs = (frames: readonly KeystrokeFrame[]) => frames.at(-1)?.atMs ?? 0;
