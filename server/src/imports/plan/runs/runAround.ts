/*
 * Moves a warm-up and cool-down told once beside a session to the two ends of it, in English or
 * Spanish. AROUND finds the phrase, cutLine takes the text on either side of it as the session,
 * and writeWords builds the line anew behind its heads. A line without such a phrase comes back as
 * it is.
 */
import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';
import { HEADS, toWords, type Word, writeWords } from './writeWords.ts';

const AMOUNT = String.raw`\d+(?:[.,]\d+)?\s*(?:min\p{L}*|['’]|km?|mi(?:les?)?)(?!\p{L})`;
const BOTH = [
  String.raw`warm[\s-]?ups?\s*(?:and|&|\/|\+|,)\s*(?:cool|warm)[\s-]?downs?`,
  String.raw`w\/?u\s*(?:and|&|\/|\+|,)\s*c\/?d`,
  String.raw`calentamiento\s+(?:y|e)\s+(?:(?:de\s+)?vuelta\s+a\s+la\s+calma|enfriamiento)`,
  String.raw`before\s*(?:and|&|\/)\s*after`,
  String.raw`(?:either|each)\s+side`,
  String.raw`antes\s+y\s+despu[eé]s`,
].join('|');
/** "(Plus 10 min warm up & cool down)" and ", 2 km easy before and after" */
const AROUND = new RegExp(
  String.raw`[\s,;.(+]*(?:(?:plus|and|with|m[aá]s|y|con)\s+)?(?<way>${AMOUNT})\s+(?<how>(?:(?!warm|calent)\p{L}+\s+){0,3})(?:${BOTH})(?:\s+each)?[\s).]*`,
  'iu',
);
const SPANISH = /calent|antes/i;

/** "20 min tempo, plus 10 min warm up and cool down" begins and ends with these. */
export function runAround(line: PlanLine): PlanLine {
  const found = ['day', 'week', 'work'].includes(line.role) ? AROUND.exec(line.text) : undefined;
  const { way = '', how = '' } = found?.groups ?? {};
  const first = line.marks.findIndex(({ tag }) => ![...HEADS, 'title'].includes(tag));
  const heads = line.marks.slice(0, Math.max(0, first));
  const from = heads.at(-1)?.end ?? 0;
  if (!found || found.index < from) return line;
  const end = found.index + found[0].length;
  // With the phrase cut out, "20 min tempo, plus 10 min warm up and cool down" leaves "20 min
  // tempo", which then goes between "10 min warm-up" and "10 min cool-down".
  const session = [...toWords(cutLine(line, from, found.index)), ...toWords(cutLine(line, end))];
  // An amount has to stand before the phrase: without one there is no session to put between the
  // two ends.
  if (!hasTag({ marks: cutLine(line, from, found.index).marks }, 'time', 'distance')) return line;
  const [before, after] = SPANISH.test(found[0])
    ? ['calentamiento', 'vuelta a la calma']
    : ['warm-up', 'cool-down'];
  const tag = /min|['’]/i.test(way) ? 'time' : 'distance';
  const manner: Word[] = how.trim() ? [' ', ['note', how.trim()]] : [];
  return writeWords(line, heads, [
    [tag, way],
    ' ',
    ['kind', before],
    ', ',
    ...session,
    ', ',
    [tag, way],
    ' ',
    ['note', after],
    ...manner,
  ]);
}
