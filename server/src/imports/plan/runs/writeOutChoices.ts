import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';
import { HEADS, writeWords } from './writeWords.ts';

const OR = /(?<!\p{L})(?:or|o)(?!\p{L})/iu;
const PACED = /(?<!\p{L})(?:easy|steady|gentle|suaves?|tranquil\p{L}*)(?!\p{L})/iu;
/** What one does for a way or a time, in the words of coaches. */
export const MOVES =
  /(?<!\p{L})(?:runs?|running|jog\p{L}*|parkrun|walk\p{L}*|bik\p{L}*|cycl\p{L}*|rides?|spin|turbo|trainer|swim\p{L}*|row(?:er|ing)?|cross[\s-]?train\p{L}*|elliptical|treadmill|correr|trot\p{L}*|carrera|rodaje|andar|camin\p{L}*|bici|cinta|el[ií]ptica|nadar|remo)(?!\p{L})/iu;
const RUNS = /(?<!\p{L})(?:runs?|running|jog|parkrun|5k|10k|marathon|correr|carrera|rodajes?)(?!\p{L})/iu;
/** What leads into a session is no choice of its own. */
const AROUND =
  /(?<!\p{L})(?:warm|start|begin|before|after|finish|calent|antes|despu[eé]s|empie|acab|termin)/iu;

/** "Parkrun or 7 km easy" is a run of 7 km, and "30 min walk or swim" a walk, with the choice in the words of the coach. */
export function writeOutChoices(lines: readonly PlanLine[]): PlanLine[] {
  const isOfRuns = lines.some(({ text }) => RUNS.test(text));
  return lines.map((line) => writeOutChoice(line, isOfRuns));
}

function writeOutChoice(line: PlanLine, isOfRuns: boolean): PlanLine {
  if (!['day', 'work', 'week'].includes(line.role) || AROUND.test(line.text)) return line;
  if (hasTag(line, 'sets', 'reps', 'load', 'rounds', 'step', 'title', 'kind', 'rest')) return line;
  const isOther = (text: string) => !MOVES.test(text) && !PACED.test(text) && !/cardio/i.test(text);
  if (line.marks.some(({ tag, text }) => tag === 'exercise' && isOther(text))) return line;
  const first = line.marks.findIndex(({ tag }) => !HEADS.includes(tag));
  const heads = line.marks.slice(0, Math.max(0, first));
  const from = heads.at(-1)?.end ?? 0;
  const said = line.text.slice(from).replaceAll(/^[\s:–-]+|[\s.!]+$/gu, '');
  const or = OR.exec(line.text.slice(from));
  if (!or) return line;
  const options = [cutLine(line, from, from + or.index), cutLine(line, from + or.index + or[0].length)];
  if (!options.every(({ text }) => MOVES.test(text) || (PACED.test(text) && /\d/.test(text)))) return line;
  // "Walk or bike, 45 min" says it of both.
  const own = options.find((option) => {
    const way = option.marks.find(({ tag }) => tag === 'time' || tag === 'distance');
    return way && !/,[^,]*$/.test(option.text.slice(0, way.start));
  });
  const meant = own ?? options[0];
  const way = [meant, ...options].flatMap(
    (option) => option?.marks.filter(({ tag }) => tag === 'time' || tag === 'distance') ?? [],
  )[0];
  const isNamed = ({ tag, text }: Mark) => tag === 'exercise' && !/parkrun/i.test(text);
  // "Spin class or 30 min steady cardio"
  const named = /cardio/i.test(meant?.text ?? '') ? [meant, ...options] : [meant];
  const name = named.flatMap((option) => option?.marks.find(isNamed)?.text ?? [])[0];
  // "This could be a walk or a swim" asks for neither.
  if (!way || (!name && !isOfRuns)) return line;
  const later = line.marks.filter((mark) => !heads.includes(mark) && HEADS.includes(mark.tag));
  return writeWords(line, heads, [
    ...later.flatMap(({ tag, text }) => [[tag, text] as const, ' ']),
    ['exercise', name ?? 'run'],
    ' ',
    [way.tag, way.text],
    ', ',
    ['note', said],
  ]);
}
