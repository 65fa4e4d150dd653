import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { SETS, type Mark, type Tag } from '../../../marks/tags.ts';
import { isCalled } from '../../../names/isCalled.ts';
import { isHold } from '../../../work/isHold.ts';
import { BACK_OFF } from '../../../work/readMark.ts';
import type { PlanLine } from '../../Fact.ts';
import { WARM_UP } from '../../facts/readPart.ts';

/** "Warm up to 90x3" is lifted, and "warm up with the bar" names nothing that is. */
function liftWarmUp(line: PlanLine): PlanLine {
  const isWarmUp =
    line.role === 'part' &&
    listTexts(line, 'title').some((title) => WARM_UP.test(title)) &&
    hasTag(line, 'load') &&
    !hasTag(line, 'exercise', 'time', 'distance', 'rounds', 'turn');
  if (!isWarmUp) return line;
  if (!hasTag(line, 'reps')) return { ...line, role: 'rule', marks: [] };
  const marks = line.marks.map((mark): Mark => (mark.tag === 'title' ? { ...mark, tag: 'kind' } : mark));
  return { ...line, role: 'work', marks };
}

const isAlone = ({ marks }: PlanLine, tag: Tag): boolean => marks.length === 1 && marks[0]?.tag === tag;
/** "10 times" below "hold for 5 s" repeats that, and no circuit. */
function countHold(line: PlanLine, above: PlanLine | undefined): PlanLine {
  const isOfHold =
    line.role === 'part' && isAlone(line, 'rounds') && above?.marks.some((mark) => isHold(above.text, mark));
  return isOfHold
    ? { ...line, role: 'more', marks: line.marks.map((mark) => ({ ...mark, tag: 'reps' })) }
    : line;
}

/** "Back-off sets are 10% lighter" */
const lighten = (line: PlanLine): PlanLine =>
  listTexts(line, 'kind').some((kind) => BACK_OFF.test(kind)) && !hasTag(line, 'exercise', 'often', 'week')
    ? { ...line, marks: line.marks.map((mark) => (mark.tag === 'step' ? { ...mark, tag: 'load' } : mark)) }
    : line;

/** "In weeks 3 and 4 with 5 kg on the belt", among exercises, is said of the one above. */
function weighAbove(line: PlanLine, above: PlanLine | undefined, next: PlanLine | undefined): PlanLine {
  const name = above?.marks.findLast(({ tag }) => tag === 'exercise');
  const isAmong =
    line.role === 'rule' && !line.isApart && above?.role === 'work' && next?.role === 'work' && !next.isApart;
  if (!isAmong || !name || !hasTag(line, 'load') || hasTag(line, 'exercise', 'of', 'step', 'same', ...SETS))
    return line;
  const { length } = line.text;
  return { ...line, marks: [...line.marks, { ...name, start: length, end: length }] };
}

/** "3x5 squat 60, bench 45" is done, and no rule, where no other line names any exercise. */
const SHORT = /^\W*(?:\S+\s+){0,7}\S+$/;

function doOnly(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const others = lines.filter((one) => one !== line && one.role !== 'rule' && one.role !== 'talk');
  const isOnly =
    hasTag(line, 'exercise') &&
    hasTag(line, 'sets') &&
    !hasTag(line, 'day', 'week', 'often', 'step', 'of') &&
    !others.some((one) => hasTag(one, 'exercise'));
  // "Deadlift 1x5 at 120, every Tuesday 2.5 kg more" begins with what is done, and stands nowhere else.
  const [name, sets] = line.marks;
  const isOwn =
    name?.tag === 'exercise' &&
    sets?.tag === 'sets' &&
    hasTag(line, 'step') &&
    !hasTag(line, 'week', 'of') &&
    !others.some((one) => listTexts(one, 'exercise').some((called) => isCalled(called, name.text)));
  // "10 mins on the cross trainer" begins the list that it stands in.
  const next = lines[index + 1];
  const isFirst =
    !line.isFurther &&
    next?.role === 'work' &&
    !next.isApart &&
    !next.isFurther &&
    hasTag(line, 'exercise') &&
    hasTag(line, 'time', 'distance') &&
    line.marks.every(({ tag }) => tag === 'exercise' || tag === 'time' || tag === 'distance') &&
    SHORT.test(line.text);
  return line.role === 'rule' && (isOnly || isOwn || isFirst) ? { ...line, role: 'work' } : line;
}

/** "Tues: intervals." and behind it "wk 1 6x400 m, wk 2 8x400 m" is done on that day. */
const doByWeek = (line: PlanLine, above: PlanLine | undefined): PlanLine =>
  line.role === 'rule' &&
  line.isFurther === true &&
  above?.role === 'day' &&
  !hasTag(above, ...SETS) &&
  line.marks[0]?.tag === 'week' &&
  hasTag(line, ...SETS) &&
  !hasTag(line, 'exercise', 'of', 'step', 'same', 'day')
    ? { ...line, role: 'work' }
    : line;

const AFTER =
  /(?<!\p{L})(?:after|before|tras|antes\s+de|despu[eé]s\s+de)\s+(?:(?:the|your|los|las|el|la)\s+)*$/iu;
/** "After the pull-ups always 3 negatives" counts the negatives, and "3x10 rows after the pull-ups" the rows. */
const withoutPlace = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.filter((mark, index, all) => {
    if (mark.tag !== 'exercise' || !AFTER.test(line.text.slice(0, mark.start))) return true;
    const next = all[index + 1];
    const isNamed = (one: Mark) => one.tag === 'exercise';
    if (next && SETS.includes(next.tag))
      return (
        !/^[\s\p{L}]*$/u.test(line.text.slice(mark.end, next.start)) || !all.slice(index + 2).some(isNamed)
      );
    const isBehind = hasTag(line, ...SETS) && all.slice(0, index).some(isNamed);
    return line.role === 'rule' || !isBehind || all[index - 1]?.tag === 'rest';
  }),
});

const ROW = /(?<=^|\s)\d{1,3}(?:\s+\d{1,3}){2,}\+?(?=\W*$)/u;
/** "Mon 6 6 4 4 5+" is one list, and tells no sets and no date. */
function joinRow(line: PlanLine): PlanLine {
  const found = hasTag(line, 'reps') && !hasTag(line, 'exercise') ? ROW.exec(line.text) : null;
  if (!found) return line;
  const [text] = found;
  const start = found.index;
  const before = line.marks
    .filter((mark) => mark.start < start)
    .map((mark) => {
      const end = Math.min(mark.end, start);
      return { ...mark, end, text: line.text.slice(mark.start, end).trim() };
    });
  return { ...line, marks: [...before, { tag: 'reps', text, start, end: start + text.length }] };
}

const LEFT =
  /could\s+(?:still\s+)?(?:have\s+)?(?:do|done)\s+\d+\s+more|podr[ií]as\s+(?:hacer|haber\s+hecho)\s+\d+\s+m[aá]s/iu;
/** "Stop when you could have done 3 more" tells how hard it is. */
const tellEffort = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'note' && LEFT.test(mark.text) ? { ...mark, tag: 'effort' } : mark,
  ),
});

/** "Starting weights" says nothing that the list below it doesn't. */
const IS_HEADING =
  /^\W*(?:(?:your|my|the|tus|mis|los)\s+)?(?:(?:start(?:ing)?|training|working)\s+(?:weights?|loads?|max(?:es)?)|pesos?\s+(?:iniciales|de\s+inicio))\W*$/iu;

const OF_BELOW = /(?:\s(?:of|de)|each|cada\s+un[oa])\s*:\s*$/iu;
const sayAfter = (line: PlanLine, amounts: readonly Mark[]): PlanLine => {
  let [text, from] = ['', 0];
  const marks = line.marks.flatMap((mark): Mark[] => {
    text += line.text.slice(from, mark.end);
    from = mark.end;
    const own = { ...mark, start: text.length - (mark.end - mark.start), end: text.length };
    const said = mark.tag === 'exercise' ? amounts : [];
    const added = said.map((amount): Mark => {
      const start = text.length + 1;
      text += ` ${amount.text}`;
      return { ...amount, start, end: text.length };
    });
    return [own, ...added];
  });
  return { ...line, text: text + line.text.slice(from), marks };
};

/** "After the main lift 3x12 of:" is told once for all exercises that the days below it list. */
function giveBelow(lines: readonly PlanLine[]): readonly PlanLine[] {
  const at = lines.findIndex(
    (line) =>
      line.role === 'rule' &&
      OF_BELOW.test(line.text) &&
      hasTag(line, 'sets') &&
      hasTag(line, 'reps') &&
      !hasTag(line, 'exercise', 'week', 'load', 'step'),
  );
  const isOpen = (line: PlanLine) =>
    line.role === 'day' && hasTag(line, 'day') && hasTag(line, 'exercise') && !hasTag(line, ...SETS);
  const end = lines.findIndex((line, index) => index > at && !isOpen(line));
  const last = end < 0 ? lines.length : end;
  if (at < 0 || last - at < 2) return lines;
  const amounts = (lines[at]?.marks ?? []).filter(({ tag }) => SETS.includes(tag));
  return lines.flatMap((line, index) =>
    index === at ? [] : index > at && index < last ? sayAfter(line, amounts) : line,
  );
}

/** The lines with what they say of others put where it belongs. */
export const mendAmounts = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  giveBelow(lines)
    .filter(({ text }) => !IS_HEADING.test(text))
    .map(doOnly)
    .map(joinRow)
    .map(withoutPlace)
    .map(tellEffort)
    .map(lighten)
    .map((line, index, all) => {
      const above = all[index - 1];
      return doByWeek(weighAbove(countHold(liftWarmUp(line), above), above, all[index + 1]), above);
    });
