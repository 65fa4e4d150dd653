import { AIMS, type Mark, type Tag } from '../../marks/tags.ts';
import { hasTag } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';

const SAME =
  /^\W*(?:the\s+|l[oa]s?\s+)?(?:same|ditto|idem|[ií]dem|igual|mism[oa]s?)(?:\s+(?:again|thing|scheme|percentages|porcentajes|(?:sets?|reps|series|repes|repeticiones)(?:\s+(?:and|y|&)\s+reps)?))?\W*$/iu;
const KEPT: readonly Tag[] = [...AIMS, 'sets', 'effort', 'tempo'];

/** What "squat 3x5 @ 80%" says beside its name. Another exercise has a weight of its own, but not another share. */
const isKept = ({ tag, text }: Mark) => KEPT.includes(tag) || (tag === 'load' && text.includes('%'));

const saysSets = (line: PlanLine) => hasTag(line, 'exercise') && hasTag(line, ...AIMS);

/** The marks from the first exercise that has sets to the next one. */
function readFirst({ marks }: PlanLine): Mark[] {
  const names = marks.flatMap(({ tag }, at) => (tag === 'exercise' ? at : []));
  for (const [place, at] of names.entries()) {
    const said = marks.slice(at + 1, names[place + 1]).filter(isKept);
    if (said.length > 0) return said;
  }
  return marks.filter(isKept);
}

/** "Paused bench same" has the sets of the exercise above, and "Day 2 Deadlift - same" those with which day 1 begins. */
export function repeatSets(lines: readonly PlanLine[]): PlanLine[] {
  const done: PlanLine[] = [];
  for (const line of lines) {
    const at = line.marks.findIndex(({ tag, text }) => tag === 'same' && SAME.test(text));
    const same = line.marks[at];
    const isOfExercise = line.marks[at - 1]?.tag === 'exercise' && ['work', 'day'].includes(line.role);
    const opening = done.findLastIndex(({ role }) => role === 'day');
    const model =
      at > 2 && hasTag({ marks: line.marks.slice(0, at) }, ...AIMS)
        ? { ...line, marks: line.marks.slice(0, at) }
        : line.role === 'day'
          ? done.slice(Math.max(0, opening)).find(saysSets)
          : done.findLast(saysSets);
    done.push(same && isOfExercise && model ? putInPlace(line, same, model, readFirst(model)) : line);
  }
  return done;
}

/** The line with the words of another one in place of "same". */
function putInPlace(line: PlanLine, same: Mark, model: PlanLine, said: readonly Mark[]): PlanLine {
  const [start = 0, end = 0] = [said[0]?.start, said.at(-1)?.end];
  const words = model.text.slice(start, end);
  const further = words.length - same.text.length;
  const move = (mark: Mark, by: number): Mark => ({ ...mark, start: mark.start + by, end: mark.end + by });
  return {
    ...line,
    text: line.text.slice(0, same.start) + words + line.text.slice(same.end),
    marks: line.marks.flatMap((mark) =>
      mark === same
        ? said.map((one) => move(one, same.start - start))
        : move(mark, mark.start > same.start ? further : 0),
    ),
  };
}

const SHARES = /^\d{2}(?:\s*[/,]\s*\d{2,3}){2,}\+?$/;

/** "Week 2: 70/80/90 x 3" are shares where the lifts above are told in percent. */
export function readShares(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isInShares = ({ tag, text }: Mark) => tag === 'load' && text.includes('%');
  const isOfMax = (line: PlanLine) =>
    hasTag(line, 'exercise') && (hasTag(line, 'best') || line.marks.some(isInShares));
  if (!lines.some(isOfMax)) return lines;
  const isShare = ({ tag, text }: Mark) => tag === 'load' && SHARES.test(text);
  return lines.map((line) =>
    hasTag(line, 'week') && !hasTag(line, 'exercise')
      ? {
          ...line,
          marks: line.marks.map((mark) => (isShare(mark) ? { ...mark, text: `${mark.text}%` } : mark)),
        }
      : line,
  );
}
