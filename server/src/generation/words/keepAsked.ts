import type { OptimExercise } from '@corvanta/shared/src/optim/types';
import { toKnownWords } from './toKnownWords.ts';
import { FIRST_TIME } from './unfit.table.ts';

const COUNTS = ['two', 'three', 'four', 'five', 'six', 'seven', 'eight'];

/** "Only 4 exercises" */
function readCount(text: string): number {
  const [, count = ''] = new RegExp(`\\b(\\d{1,2}|${COUNTS.join('|')}) exercises\\b`, 'i').exec(text) ?? [];
  const place = COUNTS.indexOf(count.toLowerCase());
  return place < 0 ? Number(count) || Infinity : place + 2;
}

/** As many as somebody asks for. Whoever comes for the first time remembers five, and one for the core. */
export function keepAsked(exercises: readonly OptimExercise[], text: string): OptimExercise[] {
  const most = readCount(text);
  if (most < Infinity || !FIRST_TIME.test(toKnownWords(text))) return exercises.slice(0, Math.max(1, most));
  const ofPhase = (kind: OptimExercise['phase']) => exercises.filter(({ phase }) => phase === kind);
  const beyond = [...ofPhase('strength').slice(5), ...ofPhase('core').slice(1)];
  return exercises.filter((one) => !beyond.includes(one));
}
