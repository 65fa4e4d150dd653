import { hasTag, withoutTags } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import { listNumbers } from '../../../values/numbers.ts';
import type { PlanLine } from '../../Fact.ts';
import { PERHAPS } from '../../facts/Now.ts';

/** "Yo con 40 kg" and "I use a 16" */
const OF_SENDER =
  /(?<!\p{L})(?:yo(?:\s+(?:con|uso|hago|levanto|pongo|(?:voy|estoy)\s+con))?|i\s+(?:use|do|lift|did|used|(?:go|started|work)\s+(?:with|on|at))|i['’]?m\s+(?:on|at|using|doing|with)|mine\s+(?:is|are)|me):?\s+(?:(?:an?|the|las?|el|los|una?)\s+)?$/iu;
/** "You did 80 last time so try 82.5" */
const OF_PAST =
  /(?<!\p{L})(?:(?:you|u)\s+(?:did|got|had|lifted|used|ended|finished)|last\s+(?:time|week|session)|was|were|used\s+to\s+be|era|antes|hiciste|levantaste|la\s+[uú]ltima\s+vez|la\s+semana\s+pasada)(?:\s+\p{L}+){0,2}\s+$/iu;
/** "Your openers minus 10 kg" */
const OF_OTHER = /(?:\p{L}+\s+){1,2}(?:minus|less|menos)\s*$/iu;
/** "Half the weight of day 1" and "90% of Friday's weight" */
const IS_PART =
  /^(?=.*(?<!\p{L})(?:half|mitad|third|tercio|quarter)(?!\p{L}))(?!.*(?:kilo|kg|lb|pound|lit)(?!\p{L}))|%\s+(?:of|de)\s.*(?:(?:mon|tues|wednes|thurs|fri|satur|sun)day|(?:day|d[ií]a)\s*\d|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)/iu;
/** "Same deal but 10 lbs" is as much as said above of what grows there. */
const DEAL = /(?:deal|idea|rule|regla)$/iu;
const FOR_ME = /^\s*(?:for|para)\s+(?:me|m[ií])(?!\p{L})/iu;
/** The words that say of a weight that it's none to lift today, or only for whoever is ready for it. */
function findOther(
  { text, role }: PlanLine,
  at: number,
  marks: readonly Mark[],
): [number, number] | undefined {
  const [before, mark, next] = [marks[at - 1], marks[at], marks[at + 1]];
  const lead = text.slice(0, mark?.start);
  if (mark?.tag === 'same' && DEAL.test(mark.text)) {
    const isMore =
      next?.tag === 'load' && /^\s*,?\s*(?:but|pero)\s*$/iu.test(text.slice(mark.end, next.start));
    return [mark.start, isMore ? next.end : mark.end];
  }
  if (mark?.tag !== 'load') return undefined;
  // Only "last time 60 kg" is what to lift now as well.
  const isPast = marks.slice(at + 1).some(({ tag }) => tag === 'load');
  const found = OF_OTHER.exec(lead) ?? OF_SENDER.exec(lead) ?? (isPast ? OF_PAST.exec(lead) : null);
  if (found) return [found.index, mark.end];
  if (role === 'rule') return undefined;
  const [forMe] = FOR_ME.exec(text.slice(mark.end)) ?? [];
  if (forMe) return [mark.start, mark.end + forMe.length];
  if (IS_PART.test(mark.text)) return [mark.start, mark.end];
  // "1 kg to start with, 2 kg once 10 feels easy"
  const isOnce =
    next?.tag === 'note' && PERHAPS.exec(next.text)?.index === 0 && !text.slice(mark.end, next.start).trim();
  if (isOnce && marks.slice(0, at).some(({ tag }) => tag === 'load')) return [mark.start, next.end];
  const perhaps = PERHAPS.exec(lead);
  // "If you've only got 20 min, all with the 16 kg bell" is no condition for the bell.
  if (WITH_ALL.test(lead)) return undefined;
  return perhaps && (!before || perhaps.index >= before.end) ? [perhaps.index, mark.end] : undefined;
}

const WITH_ALL = /,\s+(?:(?:it['’]s\s+)?all|everything|todo)\s+(?:with|con)(?!\p{L})[^,;.]*$/iu;

/** Whose weight it is, or when, stays with it in words. */
function keepOthers(line: PlanLine): PlanLine {
  const notes = line.marks.flatMap((_mark, index): Mark[] => {
    const [start, end] = findOther(line, index, line.marks) ?? [];
    return start === undefined || end === undefined
      ? []
      : [{ tag: 'note', text: line.text.slice(start, end), start, end }];
  });
  const left = line.marks.filter(
    (mark) => !notes.some(({ start, end }) => mark.start < end && mark.end > start),
  );
  return { ...line, marks: [...left, ...notes].toSorted((one, other) => one.start - other.start) };
}

const WORK_UP =
  /(?<!\p{L})(?:work|build|ramp)\p{L}*\s+up\s+to\s+(?:an?\s+)?(?:heavy|top|tough|hard)(?!\p{L})/iu;
const THEN = /(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu;
/** "Work up to a heavy set of 3, then 2x3 at 85%" takes the share of what was lifted before. */
function nameTop(line: PlanLine): PlanLine {
  const top = WORK_UP.exec(line.text)?.index;
  return top === undefined
    ? line
    : {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'load' && /^\d+\s*%$/.test(mark.text) && THEN.test(line.text.slice(top, mark.start))
            ? { ...mark, text: `${mark.text} of that` }
            : mark,
        ),
      };
}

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

const OWN =
  /^\W*(?:i|yo)\s+(?:did|do|lift|use|used|hice|hago|uso|levanto)(?!\p{L}).*?(?=(?<!\p{L})(?:you|u|so|t[uú])(?!\p{L}))/iu;
const READER = /^(?:you|u|yourself|t[uú]|ti)$/iu;

/** "I did bench 185 3x8, so do 135 3x8" asks for the second, and "35s for you" for no exercise. */
function withoutOwn(line: PlanLine): PlanLine {
  const [own = ''] = OWN.exec(line.text) ?? [];
  const marks = line.marks.filter(({ tag, text, end }) =>
    tag === 'exercise' ? !READER.test(text) : !own || end > own.length,
  );
  return {
    ...line,
    marks,
    role: own && hasTag(line, 'exercise') && hasTag({ marks }, 'sets') ? 'work' : line.role,
  };
}

const ADDS = /(?<!\p{L})(?:add|put|plus|sube|suma|a[nñ]ade|pon)\s+$/iu;
/** "Put 10 on the squat and 5 on the bench every time" tells no effort and no repetitions. */
const markSteps = (line: PlanLine): PlanLine =>
  line.role === 'rule' && hasTag(line, 'often')
    ? {
        ...line,
        marks: line.marks.map((mark) => {
          const isStep = /^\d+(?:[.,]\d+)?$/.test(mark.text) && ADDS.test(line.text.slice(0, mark.start));
          return isStep ? { ...mark, tag: 'step', text: `add ${mark.text}` } : mark;
        }),
      }
    : line;

/** "Add 2.5 kg each session. 5 kg for deadlifts" adds these as often. */
function growAsAbove(line: PlanLine, above: PlanLine | undefined): PlanLine {
  const [amount, ...others] = line.marks.filter(
    ({ tag, text }) => tag !== 'exercise' && !(tag === 'often' && IS_LENGTH.test(text)),
  );
  const often = above?.marks.find(({ tag }) => tag === 'often');
  const words = line.marks.reduceRight(
    (left, { start, end }) => left.slice(0, start) + left.slice(end),
    line.text,
  );
  const isGrowth =
    line.role !== 'talk' &&
    (amount?.tag === 'load' || amount?.tag === 'step') &&
    others.length === 0 &&
    hasTag(line, 'exercise') &&
    ONLY_FOR.test(words) &&
    listNumbers(amount.text).every((number) => number <= MOST_STEP) &&
    above?.role === 'rule' &&
    above.marks.some(({ tag, text }) => tag === 'step' && GROWS.test(text));
  if (!often || !amount || !isGrowth) return line;
  const text = GROWS.test(amount.text) ? amount.text : `add ${amount.text}`;
  const marks = line.marks.map((mark): Mark => (mark === amount ? { ...mark, tag: 'step', text } : mark));
  const end = line.text.length;
  return { ...line, role: 'rule', marks: [...marks, { ...often, start: end, end }] };
}
const MOST_STEP = 20;
const IS_LENGTH = /^\d+\s+(?:weeks|semanas)$/i;
const ONLY_FOR = /^\W*(?:(?:and|but|for|on|the|to|by|go|up|y|pero|en|para|el|la|los|las)(?!\p{L})\W*)*$/iu;
const GROWS = /^\W*(?:add|put|plus|(?:goes?\s+)?up|increase|sube|suma|a[nñ]ade|pon)(?!\p{L})/iu;

/** "Numbers are mine obviously, use your own" */
const ARE_MINE =
  /(?<!\p{L})(?:numbers|weights|loads|pesos)\s+(?:here\s+|below\s+|above\s+)?(?:are|son)\s+(?:all\s+)?(?:mine|m[ií]os)(?!\p{L})/iu;

/** Then they stand in words beside their exercises, and so does whose they are on each day. */
function withoutMine(line: PlanLine): PlanLine {
  if (ARE_MINE.test(line.text)) {
    const { text } = line;
    return { ...line, role: 'rule', marks: [{ tag: 'note', text, start: 0, end: text.length }] };
  }
  const isKilos = ({ tag, text }: Mark) => tag === 'load' && /\d/.test(text) && !text.includes('%');
  return { ...line, marks: line.marks.map((mark) => (isKilos(mark) ? { ...mark, tag: 'note' } : mark)) };
}

/** Weights that somebody else lifts, or that somebody lifted or may lift one day, are none of today's. */
export function mendLoads(lines: readonly PlanLine[]): readonly PlanLine[] {
  const told = lines.some(({ text }) => ARE_MINE.test(text)) ? lines.map(withoutMine) : lines;
  return told.map((written, index, all) => {
    const above = all[index - 1];
    const line = goOn(nameTop(nameBar(markSteps(withoutOwn(growAsAbove(written, above))))), above);
    // "I use 50 kg for the hip thrusts and 10 kg for the rest"
    const isOfSender = line.marks.some(
      ({ tag, start }) =>
        tag === 'load' &&
        (OF_SENDER.test(line.text.slice(0, start)) || OF_PAST.test(line.text.slice(0, start))),
    );
    return isOfSender && line.role === 'rule' && !hasTag(line, ...SETS, 'step')
      ? withoutTags(line, 'load', 'exercise', 'of')
      : keepOthers(line);
  });
}
