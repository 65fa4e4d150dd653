import { hasTag, withoutTags } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { PERHAPS } from './Now.ts';

/** "Yo con 40 kg" and "I use a 16" */
const OF_SENDER =
  /(?<!\p{L})(?:yo(?:\s+(?:con|uso|hago|levanto|pongo|(?:voy|estoy)\s+con))?|i\s+(?:use|do|lift|did|used|(?:go|started|work)\s+(?:with|on|at))|i['’]?m\s+(?:on|at|using|doing|with)|mine\s+(?:is|are)|me)\s+(?:(?:an?|the|las?|el|los|una?)\s+)?$/iu;
/** "You did 80 last time so try 82.5" */
const OF_PAST =
  /(?<!\p{L})(?:(?:you|u)\s+(?:did|got|had|lifted|used)|hiciste|levantaste)\s+(?:\p{L}+\s+)?$/iu;
/** "Your openers minus 10 kg" */
const OF_OTHER = /(?:\p{L}+\s+){1,2}(?:minus|less|menos)\s*$/iu;
/** "Half the weight of day 1" */
const IS_PART =
  /^(?=.*(?<!\p{L})(?:half|mitad|third|tercio|quarter)(?!\p{L}))(?!.*(?:kilo|kg|lb|pound|lit)(?!\p{L}))/iu;
const OF_LIFT = /%\s*(?:of|de|del)?\s*$/iu;

/** Where the words begin that say of a weight that it's none to lift today, or only for whoever is ready for it. */
function findOther({ text, role }: PlanLine, mark: Mark, before: Mark | undefined): number | undefined {
  const lead = text.slice(0, mark.start);
  const found = OF_OTHER.exec(lead) ?? OF_SENDER.exec(lead) ?? OF_PAST.exec(lead);
  if (found || role === 'rule') return found?.index;
  if (IS_PART.test(mark.text)) return mark.start;
  const perhaps = PERHAPS.exec(lead);
  const isBehind = perhaps && (!before || perhaps.index >= before.end);
  return isBehind ? perhaps.index : undefined;
}

/** Whose weight it is, or when, stays with it in words. */
const keepOthers = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index, all) => {
    const start = mark.tag === 'load' ? findOther(line, mark, all[index - 1]) : undefined;
    return start === undefined
      ? mark
      : { tag: 'note', text: line.text.slice(start, mark.end), start, end: mark.end };
  }),
});

/** "Snatch pull: 95% of snatch, 4x3" asks for no snatches. */
const joinLift = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index, all) => {
    const before = all[index - 1];
    const isBase =
      mark.tag === 'exercise' &&
      before?.tag === 'load' &&
      OF_LIFT.test(before.text + line.text.slice(before.end, mark.start)) &&
      all.slice(0, index).some(({ tag }) => tag === 'exercise');
    return isBase ? { ...mark, tag: 'note', text: `${before.text} ${mark.text}` } : mark;
  }),
});

const isDone = (line: PlanLine | undefined): boolean => line?.role === 'work' || line?.role === 'more';
const GOES_ON = /^\W*(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s|drop|baja)(?!\p{L})/iu;

/** "Around 80%" and "then drop to 185 and do 3 sets of 8" are said of the exercise above. */
function goOn(line: PlanLine, above: PlanLine | undefined): PlanLine {
  const isLoad = line.marks.length > 0 && line.marks.every(({ tag }) => tag === 'load');
  const isFurther =
    line.role === 'work' && GOES_ON.test(line.text) && hasTag(line, 'load') && hasTag(line, 'reps');
  return isDone(above) && !hasTag(line, 'exercise') && ((isLoad && line.role === 'part') || isFurther)
    ? { ...line, role: 'more' }
    : line;
}

const BAR = /^\W*(?:(?:the|la)\s+)?(?:bar|barra)\W*$/iu;
/** "Start with just the bar" */
const nameBar = (line: PlanLine): PlanLine =>
  line.role === 'rule'
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'load' && BAR.test(mark.text) ? { ...mark, text: 'empty bar' } : mark,
        ),
      }
    : line;

/** Weights that somebody else lifts, or that somebody lifted or may lift one day, are none of today's. */
export function mendLoads(lines: readonly PlanLine[]): readonly PlanLine[] {
  return lines.map((written, index) => {
    const line = joinLift(goOn(nameBar(written), lines[index - 1]));
    // "I use 50 kg for the hip thrusts and 10 kg for the rest"
    const isOfSender = line.marks.some(
      ({ tag, start }) => tag === 'load' && OF_SENDER.test(line.text.slice(0, start)),
    );
    return isOfSender && line.role === 'rule' && !hasTag(line, ...SETS, 'step')
      ? withoutTags(line, 'load', 'exercise', 'of')
      : keepOthers(line);
  });
}
