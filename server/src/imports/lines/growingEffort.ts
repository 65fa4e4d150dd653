import { readEffort } from './effort.ts';
import { toCount } from './numbersInWords.ts';

const NUMBER = String.raw`(\d(?:[.,]\d)?|one|an?|half(?:\s+an?)?|un[oa]?|medio)(?![\p{L}\d])`;
/** "Drop 1", "+0.5" and "one less" */
const STEP = new RegExp(
  String.raw`(?:[+-]\s*|(?<!\p{L})(?:drop|lower|lose|take\s+off|minus|add|increase|up|baja(?:mos|ndo)?|quita(?:mos)?|sube|subi(?:mos|endo)|suma(?:mos)?)\s+(?:by\s+|it\s+by\s+)?)${NUMBER}|(?<!\p{L})${NUMBER}\s+(?:points?\s+|puntos?\s+)?(?:more|less|fewer|m[aá]s|menos)(?!\p{L})`,
  'iu',
);
const EACH_WEEK = /(?<!\p{L})(?:(?:each|every|per|an?|cada|por)\s+(?:week|semana)|weekly)(?!\p{L})/iu;
const LASTING = /(?<!\p{L})(?:for|over|durante)\s+(?:the\s+)?\S+\s+(?:weeks|semanas)(?!\p{L})/iu;
/** What else such a sentence says. */
const AROUND =
  /^(?:week|semana|1|first|primera|start(?:ing)?|begin|everything|all|lifts?|exercises?|at|with|in|on|the|and|then|from|there|of|by|rpe|rir|points?|reps?|we|empieza|empezamos|empezando|todo|con|a|en|la|el|de|y|luego|puntos?)$/iu;

export interface GrowingEffort {
  /** Of the first week. */
  rpe: number;
  /** So much harder is each further one. */
  step: number;
}

/** "Start at 3 RIR and drop 1 every week" and "week 1 at RPE 7, then add 0.5 each week" */
export function readGrowingEffort(line: string): GrowingEffort | undefined {
  const effort = readEffort(line);
  const others = line.replace(effort?.written ?? '', ' ');
  const step = EACH_WEEK.test(others) ? STEP.exec(others) : null;
  if (!effort || !step) return undefined;
  const left = others.replace(step[0], ' ').replace(EACH_WEEK, ' ').replace(LASTING, ' ');
  if (!(left.match(/[\p{L}\d]+/gu) ?? []).every((word) => AROUND.test(word))) return undefined;
  const by = step[1] ?? step[2] ?? '';
  return {
    rpe: effort.rpe,
    step: /^(?:half|medio)/i.test(by) ? 0.5 : toNumber(by) || toCount(by) || 1,
  };
}

const toNumber = (written = ''): number => Number(written.replace(',', '.')) || 0;
