import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import type { Weeks } from '../../values/readWeeks.ts';
import { isOpen } from '../Entry.ts';
import { type Head, listWork, type PlanLine } from '../Fact.ts';
import { isSameExercise } from '../weeks/isSameExercise.ts';
import { type Now, tell, tellWhen } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { readPart } from './readPart.ts';

const KIND_OF_RUN = /interval|tempo|series|reps|fartlek/i;
const AROUND =
  /(?<!\p{L})(?:before|after|antes|despu[eé]s|tras)\s+(?:(?:de|del|the|your|each|every|any|el|la|las|los|cada|tus?)\s+)*$/iu;

/** "Before and after the intervals" and "after every run" name what stands elsewhere. */
const withoutPlaces = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.filter(({ tag, start }) => tag !== 'exercise' || !AROUND.test(line.text.slice(0, start))),
});

const GAIT =
  /(?<!\p{L})(?:walk|jog|cycle|anda|camina|trota|pedalea)(?=\s+(?:for\s+|durante\s+|(?:about|unos)\s+)*$)/iu;

const STRETCH = /(?<=^\W*(?:(?:and|then|y|luego)\s+)*)(?:stretch|estira\p{L}*)(?!\p{L})/iu;

/** "Anda 5 minutos" and "5 min walking" name what is done also where no mark does. */
function nameGait(line: PlanLine): PlanLine {
  const way = line.marks.find(({ tag }) => tag === 'time' || tag === 'distance');
  const found = hasTag(line, 'exercise')
    ? null
    : way
      ? GAIT.exec(line.text.slice(0, way.start))
      : STRETCH.exec(line.text);
  if (!found) return line;
  const [text] = found;
  const name: Mark = { tag: 'exercise', text, start: found.index, end: found.index + text.length };
  return { ...line, marks: [...line.marks, name].toSorted((one, other) => one.start - other.start) };
}

const HOW =
  /^\s+(?:with|at|con|a)\s+(?!(?:the\s+|el\s+)?(?:start|end|beginning|finish|principio|final)(?!\p{L}))[^,.;:()]*\p{L}(?=\s*(?:$|[,.;:()]))/iu;

/** "The bike for 10 minutes with low resistance" has no mark for how that is done. */
function noteHow(line: PlanLine): PlanLine {
  const at = line.marks.findLastIndex(({ tag }) => SETS.includes(tag));
  const [amount, next] = [line.marks[at], line.marks[at + 1]];
  const behind = line.text.slice(amount?.end, next?.tag === 'often' ? next.start : undefined);
  const [how = ''] = HOW.exec(behind) ?? [];
  if (!amount || !how || (next && amount.end + how.length > next.start)) return line;
  const end = amount.end + how.length;
  const note: Mark = { tag: 'note', text: how.trim(), start: end - how.trim().length, end };
  return { ...line, marks: line.marks.toSpliced(at + 1, 0, note) };
}

const JOINED = /,|(?<!\p{L})(?:and|y)(?!\p{L})/giu;

/** "Walk 5 minutes before, and stretch after it" tells one of each, and "walk 5 minutes before and after" doesn't. */
function partFrame(line: PlanLine, lead: string): readonly PlanLine[] {
  const parts = [...line.text.matchAll(JOINED)].map(({ index }) => [
    cutLine(line, 0, index),
    cutLine(line, index),
  ]);
  return (
    parts.find(
      ([first, last]) =>
        first &&
        last &&
        hasTag(first, 'exercise', ...SETS) &&
        // "Walk 5 minutes before and 10 after" is one walk as well.
        (hasTag(last, 'exercise', 'note') ||
          STRETCH.test(last.text) ||
          (hasTag(last, ...SETS) && !hasTag(first, 'exercise'))) &&
        tellWhen({ text: lead + first.text }) === 'before' &&
        tellWhen(last) === 'after',
    ) ?? [line]
  );
}

const ALWAYS = /(?<!\p{L})(?:always|siempre|on\s+top\s+of)(?!\p{L})/iu;

const OPTIONAL = /(?<!\p{L})(?:optional|opcional(?:es)?)(?!\p{L})/iu;

/** Tells what each session begins or ends with. */
export function tellFrame(now: Now, line: PlanLine, weeks?: Weeks, said: PlanLine = line, head?: Head) {
  // Of "warm up with a 5 min walk" the first words may have been read before.
  const lead = line.text.slice(0, Math.max(0, line.text.indexOf(said.text)));
  const parts = partFrame(withoutPlaces(said), lead);
  for (const [index, part] of parts.entries()) {
    const areLifts = hasTag(part, 'sets', 'reps');
    const told = readEntries(noteHow(nameGait(part)), now.context, areLifts);
    // "Intervals and tempo: 10 min easy before and after" begins with those that it is about.
    const first = areLifts ? 0 : told.findIndex((entry) => !isOpen(entry));
    const entries = told.slice(Math.max(0, first));
    // "Warm up 10 min before the intervals"
    for (const entry of entries)
      if (KIND_OF_RUN.test(entry.called)) entry.sets = entry.sets.map(({ target }) => ({ target }));
    if (head && ALWAYS.test(line.text)) for (const entry of entries) entry.isAlways = true;
    // "At the end of each day 3 rounds of sit-ups and planks"
    const group = hasTag(part, 'rounds') ? readPart(part, now.context.reading) : undefined;
    if (group) for (const entry of entries) entry.group = group;
    const [optional] = OPTIONAL.exec(part.text) ?? [];
    for (const { notes } of entries) if (optional) notes.push(optional);
    const isFirst = index === 0 && parts.length > 1;
    const when = isFirst ? 'before' : (tellWhen(part) ?? tellWhen(line));
    // "Planks always 3x40 s" says how those are done that stand above.
    const areAbove = entries.every((entry) =>
      listWork(now.facts).some((one) => isOpen(one) && isSameExercise(one, entry)),
    );
    tell(now, line, { weeks, head }, { is: 'work', entries, when: when ?? (areAbove ? undefined : 'after') });
  }
}
