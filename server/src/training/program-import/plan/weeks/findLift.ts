import type { Subject } from './Week.ts';

const MOST_WORDS = 4;
/** Nobody rides in a "cycle for bench". */
const NO_LIFT =
  /^(?:cycle|ciclo|run|the|for|from|of|and|with|plan|de|y)(?!\p{L})|\s(?:and|of|for|the|with|y|de)$/iu;

/** The lift of "Squat cycle", where no line names it. */
export function findLift({ titles, isExercise }: Subject): string | undefined {
  for (const title of titles) {
    const words = title.match(/[\p{L}\d'’-]+/gu) ?? [];
    for (let at = 0; at < words.length; at += 1)
      for (let count = Math.min(MOST_WORDS, words.length - at); count > 0; count -= 1) {
        const name = words.slice(at, at + count).join(' ');
        if (!NO_LIFT.test(name) && isExercise(name)) return name;
        if (/^press$/i.test(name)) return 'overhead press';
      }
  }
  return undefined;
}
