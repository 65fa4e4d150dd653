import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { type Place, type PlanLine, onWeekdays } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';
import { findWeeks } from './findWeeks.ts';
import { type Now, tell } from './Now.ts';
import { partSentences } from '../lines/partSentences.ts';
import { readRests } from './readRests.ts';
import { listCalled } from '../Entry.ts';

const THESE = /(?<!\p{L})(?:these|those|est[ao]s|es[ao]s)(?!\p{L})/iu;

/** "90 s between the 400s and 800s" */
const OF_WAYS =
  /(?:between|entre|after|tras)\s+(?:(?:the|los|las|each)\s+)?(\d+\s*(?:km?|m)?)(?:s|\s+ones)?(?![\p{L}\d])(?:\s+(?:and|y)\s+(?:(?:the|los|las)\s+)?(\d+\s*(?:km?|m)?))?/iu;

const WAY = /\d\s*m\s+(?:\p{L}+\s+)?(?:jog|walk|float|swim|trot|andando|suave)/iu;

const FOR_WHOM =
  /(?<!\p{L})(?:on|for)\s+(?:the\s+)?((?!(?:each|every|all|your|this|that|both|everything)(?!\p{L}))(?:\p{L}{3,}(?:\s+\p{L}+)?|\d(?:\s*(?:&|,|and)\s*\d)*))\s*$/iu;
const ALL = /(?<!\p{L})(?:all|any|every|tod[oa]s)\s+(?:(?:the|your|l[oa]s|tus)\s+)?$/iu;

/** "Between all squat sets" names front squats as well. */
const nameAll = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark): Mark =>
    mark.tag === 'exercise' && ALL.test(line.text.slice(0, mark.start))
      ? { ...mark, text: `all ${mark.text}` }
      : mark,
  ),
});

/** The exercises that are told by now. */
export const nameAbove = ({ facts }: Now): string[] => [
  ...new Set(facts.flatMap((fact) => (fact.is === 'work' ? listCalled(fact.entries) : []))),
];

/** Whom the words around a rest point at: "between the 400s" and "on these". */
function findWhom(now: Now, words: string): readonly string[] | undefined {
  const ways = OF_WAYS.exec(words)?.slice(1).filter(Boolean);
  if (ways || !THESE.test(words)) return ways;
  const above = nameAbove(now);
  return above.length > 0 ? above : ['main lift'];
}

/** Tells who rests how long. Where the words name nobody, it is who is given. */
export function tellRests(
  now: Now,
  said: PlanLine,
  place: Place,
  line: PlanLine,
  given: readonly string[] = [],
) {
  const rests = partSentences(nameAll(said)).flatMap(readRests);
  // "40 s each, 20 s rest" is behind each exercise.
  const usual = hasTag(said, 'time') ? 'exercise' : 'set';
  for (const { seconds, behind = usual, names, but, words } of rests) {
    const listNames = (...tags: Tag[]) => names.flatMap(({ tag, text }) => (tags.includes(tag) ? text : []));
    const weeks = findWeeks({ weeks: names.filter(({ tag }) => tag === 'week') }, now.lastWeek);
    const weekdays = listNames('day').flatMap((text) => readWeekdays(text));
    const head = weekdays.length > 0 ? onWeekdays(weekdays) : place.head;
    // "In the gym" is no day, and "3 min on the heavy day, 2 min on the light day" are two.
    const called = [
      ...listNames('exercise', 'of', ...(rests.length > 1 ? (['title'] as const) : [])),
      ...listNames('day').filter((text) => readWeekdays(text).length === 0),
    ];
    const isInTurn = names.some(({ tag }) => tag === 'turn');
    // "2 min on squats, 30 s on calves" and "2 min between sets for 1 & 2"
    const [, whom] = (names.length === 0 && FOR_WHOM.exec(words.join(' '))) || [];
    const own = whom ? [whom] : called;
    const of = isInTurn ? [] : (findWhom(now, words.join(' ')) ?? (own.length > 0 ? own : given));
    // "Leave a day in between", and not "200 m jog between the reps"
    if (seconds.length === 0 && called.every(areAll) && !WAY.test(said.text)) continue;
    // "Rest: 3 min, 2 min, 1 min" is told in the order of the exercises.
    const isListed = seconds.length > 1 && of.length === 0;
    for (const [index, one] of (isListed ? seconds : [seconds[0]]).entries())
      tell(
        now,
        line,
        { weeks: weeks ?? place.weeks, head },
        {
          is: 'rest',
          seconds: one,
          behind: isInTurn ? 'round' : behind,
          of: isListed ? [`exercise ${index + 1}`] : of,
          but: but.map(({ text }) => text),
          isKind: of === called && names.every(({ tag }) => tag === 'of'),
        },
      );
  }
}
