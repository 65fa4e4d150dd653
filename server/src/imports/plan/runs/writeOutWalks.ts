import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readWalks, type Step, type Walks } from './readWalks.ts';
import type { PlanLine } from '../Told.ts';
import { HEADS as PLACES, type Word, writeWords } from './writeWords.ts';

const HEADS = [...PLACES, 'title'];
const AGAIN =
  /^\W*(?:do|repeat|haz|repite)\s+(?:(?:this|that|it|all|esto|todo|lo)\s+)*(?:twice|dos\s+veces|x?\s*\d+(?:\s+(?:times|veces))?)\W*$/iu;

/** A day of a program has no exercise twice, and who walks at its end doesn't run then. */
export const LAST_WALK = { en: 'Cool-down walk', es: 'Caminar para enfriar' };

/** The sets of a run, each with the walk behind it, and what is only walked. */
function writeSteps({ steps, sessions, isSpanish }: Walks): Word[] {
  const [run, walk] = isSpanish ? ['correr', 'andar'] : ['run', 'walk'];
  const first = steps.findIndex(({ isRun }) => isRun);
  const ahead = steps.slice(0, first).reduce((sum, { seconds }) => sum + seconds, 0);
  const words: Word[] = sessions ? [['often', `${sessions} ${isSpanish ? 'días' : 'runs'}`], ', '] : [];
  if (ahead) words.push(['exercise', 'walk'], ' ', ['time', `${ahead} s`], '; ');
  words.push(['exercise', 'run'], ': ');
  const parts: { step: Step; rest?: Step | undefined; count: number }[] = [];
  for (let at = first; at < steps.length; at += 1) {
    const [step, next] = [steps[at], steps[at + 1]];
    if (!step) break;
    // The last walk ends the session, unless it belongs to a round.
    const isRest = step.isRun && next && !next.isRun && (next.isRepeated || at + 2 < steps.length);
    const rest = isRest ? next : undefined;
    if (rest) at += 1;
    const last = parts.at(-1);
    const isSame =
      last?.step.isRun === step.isRun &&
      last.step.seconds === step.seconds &&
      last.rest?.seconds === rest?.seconds;
    if (last && isSame) last.count += 1;
    else parts.push({ step, rest, count: 1 });
  }
  for (const { step, rest, count } of parts) {
    if (!step.isRun && count === 1 && step === parts.at(-1)?.step) {
      words.push(['exercise', LAST_WALK[isSpanish ? 'es' : 'en']], ' ', ['time', `${step.seconds} s`]);
      break;
    }
    if (count > 1) words.push(['sets', String(count)], ' x ');
    words.push(['time', `${step.seconds} s`], ' ');
    if (rest) words.push(['rest', `${rest.seconds} s`], ' ');
    words.push(['note', rest ? `${run} / ${walk}` : step.isRun ? run : walk], ', ');
  }
  return words;
}

const ALWAYS = /(?<!\p{L})(?:always|every|each|siempre|cada)(?!\p{L})/iu;
const WALK = /^(?:brisk\s+)?(?:walk\p{L}*|anda\p{L}*|camin\p{L}*)$/iu;

/** "Always walk 5 min first and 5 min after": nobody rests for the second ones. */
const walkAround = (line: PlanLine): PlanLine =>
  ALWAYS.test(line.text) && listTexts(line, 'exercise').some((name) => WALK.test(name))
    ? {
        ...line,
        marks: line.marks.map((mark) => (mark.tag === 'rest' ? { ...mark, tag: 'time' as const } : mark)),
      }
    : line;

const WEEKS_BELOW = /^\W*(?:week|wk|semana|sem)\s*\|/iu;
const ROW = /^\W*(\d+)\s*\|/;

/** Below "Week | Warm up | Run" the second week is called "2". */
function nameWeeks(lines: readonly PlanLine[]): PlanLine[] {
  let isOfWeeks = false;
  return lines.map((line) => {
    const [all = '', number] = ROW.exec(line.text) ?? [];
    isOfWeeks = WEEKS_BELOW.test(line.text) || (isOfWeeks && number !== undefined);
    if (!isOfWeeks || !number) return line;
    const week: Mark = { tag: 'week', text: `Week ${number}`, start: 0, end: all.length };
    return { ...line, role: 'week', marks: [week, ...line.marks.filter(({ start }) => start >= all.length)] };
  });
}

/** "Run 2 - " */
const NUMBERED_RUN = /(?<!\p{L})(?:run|carrera)\s*#?([1-7])\s*(?:[:=–-]|is|es)\s/iu;

/** "Run 1 - 20 min" and "run 2 - 25 min" are two days, and "Tue: run 1: 20 min" names its day twice. */
function nameRuns(line: PlanLine): PlanLine {
  const label = NUMBERED_RUN.exec(line.text);
  if (!label || line.role === 'talk') return line;
  const end = label.index + label[0].length;
  // "Run 5 - 6 km"
  if (line.marks.some((mark) => mark.start < end && mark.end > end)) return line;
  const before = line.marks.filter((mark) => mark.end <= label.index);
  const behind = line.marks.filter((mark) => mark.start >= end);
  if (before.some(({ tag }) => tag === 'day')) return { ...line, marks: [...before, ...behind] };
  if (before.some(({ tag }) => tag !== 'week') || behind.length === 0) return line;
  const text = label[0].replace(/\s*(?:is|es)?\W+$/i, '');
  const day: Mark = { tag: 'day', text, start: label.index, end: label.index + text.length };
  return { ...line, role: before.length > 0 ? 'week' : 'day', marks: [...before, day, ...behind] };
}

/** "Run 1: 20 min, run 2: 25 min" is told in one line. */
function partRuns(line: PlanLine): PlanLine[] {
  const [, ...others] = [...line.text.matchAll(new RegExp(NUMBERED_RUN, 'giu'))].map(({ index }) => index);
  if (line.role === 'talk' || others.length === 0) return [line];
  return [0, ...others].map((start, at) => ({
    ...cutLine(line, start, others[at]),
    ...(at > 0 && { isFurther: true, isApart: false }),
  }));
}

/** "Week 5 - run 1: 20 min. Run 2: 25 min." are two days of the same week. */
function nameRunsOfWeeks(lines: readonly PlanLine[]): PlanLine[] {
  let week: Mark | undefined;
  return lines.flatMap(partRuns).map((written) => {
    const line = nameRuns(written);
    const [first] = line.marks;
    if (!line.isFurther) week = first?.tag === 'week' && hasTag(line, 'day') ? first : undefined;
    if (!week || !line.isFurther || line === written || first?.tag !== 'day') return line;
    const ahead = `${week.text} `;
    const moved = line.marks.map((mark) => ({
      ...mark,
      start: mark.start + ahead.length,
      end: mark.end + ahead.length,
    }));
    const head: Mark = { ...week, start: 0, end: week.text.length };
    return { ...line, role: 'week', text: ahead + line.text, marks: [head, ...moved] };
  });
}

/** "Run 2 min, walk 1 min, x 6" with each run and the walk behind it, in the order in which they are done. */
export function writeOutWalks(written: readonly PlanLine[]): PlanLine[] {
  const lines = nameRunsOfWeeks(nameWeeks(written));
  return lines.flatMap((line, index): PlanLine[] => {
    const before = lines[index - 1];
    if (line.isFurther && AGAIN.test(line.text) && before && writeOut(before, line.text) !== before)
      return [];
    const next = lines[index + 1];
    // "Week | Warm up | Run | Cool down"
    const isHead = line.text.includes('|') && !/\d/.test(line.text) && next && writeOut(next, '') !== next;
    if (isHead) return [{ ...line, role: 'talk', marks: [], isTold: true }];
    return [writeOut(line, next?.isFurther && AGAIN.test(next.text) ? next.text : '')];
  });
}

function writeOut(line: PlanLine, again: string): PlanLine {
  if (line.role === 'talk' || line.role === 'title') return line;
  // "1 min run, 2 min walk x 8" may have its rounds marked before all else.
  const said = line.marks.filter(({ tag }) => !HEADS.includes(tag) && tag !== 'rounds');
  const start = Math.min(...said.map((mark) => mark.start));
  const heads = line.marks.filter(({ tag, end }) => HEADS.includes(tag) && end <= start);
  const from = heads.at(-1)?.end ?? 0;
  const walks = readWalks(`${line.text.slice(from).replace(NUMBERED_RUN, '')} ${again}`);
  const isAround =
    line.role === 'rule' &&
    !hasTag(line, 'week', 'day') &&
    !walks?.steps.some(({ isRepeated }) => isRepeated);
  if (!walks || isAround || (walks.isCircuit && hasTag(line, 'rounds'))) return walkAround(line);
  const role = (['week', 'day'] as const).find((one) => heads.some(({ tag }) => tag === one)) ?? 'work';
  return { ...writeWords(line, heads, writeSteps(walks)), role };
}
