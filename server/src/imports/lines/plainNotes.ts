import { isRule } from './planLines.ts';
import { readLength } from './planHeaders.ts';
import { ADDS_WEIGHT } from './stepsOfMany.ts';

const PART_OF_PLAN = /^(?:cycle|block|phase|mesocycle|ciclo|bloque|fase|mesociclo)\s*#?\d+\s*:?$/i;
const GREETING = /^(?:buen[oa]s\s+(?:d[ií]as|tardes|noches)|good\s+morning)\s*[,!:][^\d]*$/i;
/** "Run it for 4 weeks" */
const LASTS = /^(?:repeat|repetir|repite|run|do|follow|continue|add)\b(?!.*\dx\d)/i;
/** "Add 2x50 m to session 1 every week" */
const ADDS =
  /^(?:(?:(?:each|every|cada)\s+\p{L}+[\s,:]+)?(?:add|suma|a[nñ]ade)\s+\d|(?:repeat|repite|repetir)\s.*\b(?:add|sum|subi))/iu;

/** Whether a line that asks for no exercise is said of the plan or of its day. Undefined for any other line. */
export function findNoteKind(line: string): 'plan' | 'day' | undefined {
  if (PART_OF_PLAN.test(line) || (LASTS.test(line) && readLength(line))) return 'plan';
  if (ADDS.test(line) && isRule(line)) return 'plan';
  if (ADDS_WEIGHT.test(line)) return isRule(line) ? 'plan' : 'day';
  return GREETING.test(line) ? 'day' : undefined;
}
