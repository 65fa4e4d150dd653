import { inDigits } from '../values/numbers.ts';
import { PART_OF_BODY } from '../names/lifts.ts';
import { MOVED_ON } from '../values/readWeightChange.ts';
import { isWithin, joinMarks, putMark, toMark } from './putMark.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

/** "2 min", "as long as you need" and "full" */
const IS_REST =
  /\d|min|sec|seg|hour|hora|day|d[ií]a|rest|descans|paus|break|recup|recover|breath|respir|long|need|necesi|full|complet|enough|little|none|poco/i;

/** "2 min on the big ones" and "as long as your form holds" name one rest at most. */
const joinRests = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    if (mark.tag !== 'rest' || IS_REST.test(inDigits(mark.text))) return [...joined, mark];
    const isName = before?.tag === 'of' && /^ones?$/i.test(mark.text);
    return isName
      ? [...joined.slice(0, -1), { ...before, end: mark.end, text: text.slice(before.start, mark.end) }]
      : [...joined, { ...mark, tag: 'note' }];
  }, []);

const BELOW =
  /(?<!\p{L})(?:under|below|less\s+than|beyond|above|over|past|por\s+debajo\s+de|pases?\s+de)\s+$/iu;

const AS_LONG = /(?<!\p{L})as\s+long\s+$/iu;

/** "As long as it stays under RPE 9" asks for no RPE 9. */
const withoutLimits = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.filter(({ tag, start }) => {
    const before = text.slice(0, start);
    return !(tag === 'effort' && BELOW.test(before)) && !(tag === 'same' && AS_LONG.test(before));
  });

const BAND = /^(?:(?:the|la)\s+)?(?:\p{L}+\s+)?(?:bands?|(?:gomas?|bandas?)(?:\s+\p{L}+)?)$/iu;
/** "Move on to the red band" names no exercise. */
const noteBands = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => (mark.tag === 'exercise' && BAND.test(mark.text) ? { ...mark, tag: 'note' } : mark));

const AND = /(?:\s+(?:and|y))?(?:^|\s+)(?:and|y|the|las?|los|el)$/iu;

/** "2 more reps on everything and the plank 50 s" and "2 sets of everything the first week" */
const cutNames = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, index) => {
    // "For squat/bench"
    if (mark.tag === 'exercise' && mark.text.startsWith('/'))
      return { ...mark, text: mark.text.slice(1), start: mark.start + 1 };
    const text = mark.tag === 'of' ? mark.text.replace(AND, '') : mark.text;
    if (text === mark.text) return mark;
    // "2 sets for the first two weeks"
    const isOfNext = /^(?:week|often)$/.test(marks[index + 1]?.tag ?? '');
    return text ? { ...mark, text, end: mark.start + text.length } : isOfNext ? [] : mark;
  });

const AFTER = /(?<!\p{L})(?:after|despu[eé]s\s+de|tras|pasad[ao]s?)\s+(?:the\s+|las?\s+)?$/iu;

/** "After the first week" begins with the second. */
const startAfter = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => {
    const start = mark.tag === 'week' ? AFTER.exec(text.slice(0, mark.start))?.index : undefined;
    return start === undefined ? mark : { ...mark, start, text: text.slice(start, mark.end) };
  });

/** "Main lifts off your maxes (squat 120, bench 90)" and "squat 120, bench 90, OHP 55" name each one's own. */
const pairMaxes = ({ marks }: MarkedLine): readonly Mark[] => {
  const maxes = marks.filter(({ tag, text }) => tag === 'best' && /^\d/.test(text));
  if (maxes.length < 2) return marks;
  return marks.flatMap((mark, index) => {
    const isOfAll = mark.tag === 'of' && marks[index + 1]?.tag === 'exercise';
    const isMax = mark.tag === 'load' && /^\d+$/.test(mark.text) && marks[index - 1]?.tag === 'exercise';
    return isOfAll ? [] : isMax ? { ...mark, tag: 'best' } : mark;
  });
};

const COUNTED =
  /(?<!\p{L})(?:sessions?|workouts?|days?|weeks?|blocks?|phase|sesi[oó]n|entreno|d[ií]a|semana|bloque|fase)\s+$/iu;

/** "I do 3 rounds, start with 2" weighs nothing, and neither does "session 2". */
const withoutCounts = ({ text, marks }: MarkedLine): readonly Mark[] => {
  const hasRounds = marks.some(({ tag }) => tag === 'rounds');
  return marks.filter(
    (mark) =>
      !(
        mark.tag === 'load' &&
        /^\d$/.test(mark.text) &&
        (hasRounds || COUNTED.test(text.slice(0, mark.start)))
      ),
  );
};

const FIRST_WEEK =
  /(?<!\p{L})(?:(?:in|en)\s+)?(?:(?:the|la)\s+)?(?:(?:week|semana)\s+1|(?:first|1st)\s+week|primera\s+semana)(?=\s*,?\s+(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s|add|up|sum)(?!\p{L}))/iu;

/** "5k week 1 then add 1k each week" begins with 5 km. */
function withoutFirstWeek({ text, marks }: MarkedLine): readonly Mark[] {
  const found = marks.some(({ tag }) => tag === 'step') ? FIRST_WEEK.exec(text) : null;
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  return marks.filter((mark) => mark.end <= start || mark.start >= end);
}

const STARTS = /^\W*(?:start|begin|empieza|empezamos)\s+(?:\p{L}+\s+)?\d/iu;
const NO_LIFT = String.raw`(?:the|el|la|all|everything|each|both|them|these|those|time|weeks?|(?:mon|tues|wednes|thurs|fri|satur|sun)days?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo|tod[oa]s?|cada|semana|then|that|this|main|others?|rest|good|quality|speed|form)(?!\p{L})`;
const ON_LIFT = new RegExp(
  String.raw`^\s*(?:on|for|to|en|al?)\s+(?:(?:the|el|las?|los)\s+)?((?!${NO_LIFT})\p{L}{3,})(?=\W*(?:$|[,;.]|\s(?:and|y)\s))`,
  'iu',
);

const RISE = /^\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?)$/i;

/** "Start with 40 kg on the squat and 30 on the row", "4x8 on hip thrusts and 4x6 on sumos" and "5 kg to the squat and 2 kg to the dumbbells" name all. */
const nameBehind = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, index) => {
    const isOfLift =
      (mark.tag === 'load' && STARTS.test(text)) ||
      (mark.tag === 'reps' && marks[index - 1]?.tag === 'sets') ||
      (mark.tag === 'step' && RISE.test(mark.text));
    const [said = '', name = ''] =
      (isOfLift && ON_LIFT.exec(text.slice(mark.end, marks[index + 1]?.start))) || [];
    const end = mark.end + said.length;
    return name ? [mark, { tag: 'exercise' as const, text: name, start: end - name.length, end }] : mark;
  });

const HOURS = /^(.*\s)?(\d\s?(?:h|hrs?|hours?|horas?)(?:\s?\d\d)?)$/iu;

/** Of "wk 1 2h, wk 2 2h30" each week has its time. */
const readHours = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark): Mark[] => {
    const [, week = '', hours = ''] = (['week', 'step'].includes(mark.tag) && HOURS.exec(mark.text)) || [];
    if (!hours || (mark.tag === 'week') !== Boolean(week)) return [mark];
    const start = mark.start + week.length;
    return [
      ...(week ? [{ ...mark, text: week.trim(), end: mark.start + week.trimEnd().length }] : []),
      { tag: 'time', text: hours, start, end: mark.end },
    ];
  });

const LAST_REPS =
  /(?<!\p{L})(?:last|[uú]ltimas?)\s+(?:(?:\d|two|three|few|couple(?:\s+of)?|dos|tres)\s+)?(?:reps?|repes?|repetici\p{L}+)\s(?:[^.;,]*\s)?(?:should|must|has|have|need|feels?|tienen?|deben?|cuest\p{L}+)(?!\p{L})[^.;,]*/iu;
const NEEDS =
  /(?<!\p{L})(?<!(?:if|when(?:ever)?|as|si)\s)(?:you(?:['’]ll)?(?:\s+(?:only|just|will))*\s+need|necesit\p{L}+)(?!\p{L})/iu;
/** "The last 2 reps should be hard" and "you only need a bench" ask for nothing. */
function withoutAdvice({ text, marks }: MarkedLine): readonly Mark[] {
  if (marks.every(({ tag }) => tag === 'exercise') && NEEDS.test(text)) return [];
  const { 0: said, index } = LAST_REPS.exec(text) ?? { 0: '', index: 0 };
  const end = index + said.length;
  return marks.filter((mark) => mark.tag === 'rest' || mark.start >= end || mark.end <= index);
}

const OF_NUMBER =
  /^(.*(?:last|final|first|second|third|next|[uú]ltima|primera|segunda|tercera|pr[oó]xima)\s+(?:week|semana))\s+(\d{1,2})$/iu;
const COUNTED_BEHIND: readonly (readonly [Tag, RegExp])[] = [
  ['rounds', /^\s+(?:rounds?|rondas?|vueltas?)(?!\p{L})/iu],
  ['sets', /^\s+(?:sets?|series?)(?!\p{L})/iu],
  ['reps', /^\s+(?:reps?|repes|repeticiones)(?!\p{L})/iu],
];

/** "La última semana 5 vueltas" counts rounds, and no weeks. */
function partWeekCounts({ text, marks }: MarkedLine): readonly Mark[] {
  for (const mark of marks) {
    const [, week = '', count = ''] = (mark.tag === 'week' && OF_NUMBER.exec(mark.text)) || [];
    const behind = text.slice(mark.end);
    const [tag, unit] = COUNTED_BEHIND.find(([, words]) => count && words.test(behind)) ?? [];
    if (!tag || !unit) continue;
    const [start, end] = [mark.end - count.length, mark.end + (unit.exec(behind)?.[0].length ?? 0)];
    const own: readonly Mark[] = [
      { ...mark, text: week, end: mark.start + week.length },
      { tag, text: text.slice(start, end), start, end },
    ];
    return marks.flatMap((one) =>
      one === mark ? own : one.start >= end || one.end <= mark.start ? one : [],
    );
  }
  return marks;
}

const BACK_TO =
  /^(?:(?:go|come)\s+)?(?:(?:back|down|drop|baja|vuelve)\s+)+(?:to|al?)\s+(?:el\s+)?(\d{1,3}(?:[.,]\d+)?\s*%)/iu;
/** "Back to 65%" is an easier week, and a weight. */
const weighBack = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark) => {
    const [said = '', share] = (mark.tag === 'step' && BACK_TO.exec(mark.text)) || [];
    const start = mark.start + said.length - (share?.length ?? 0);
    return share
      ? [
          { ...mark, text: 'back', end: start },
          { ...mark, tag: 'load', text: share, start },
        ]
      : mark;
  });

const IN_SESSION = /(?<!\p{L})(?:session|day|workout|sesi[oó]n|d[ií]a|entreno)\s+$/iu;

/** The number of "everything in session 1" belongs to it, and weighs nothing. */
const nameSessions = (line: MarkedLine): readonly Mark[] =>
  joinMarks(line, ({ tag }, mark) =>
    tag === 'of' && /^(?:\d|[A-F])$/.test(mark.text) && IN_SESSION.test(line.text.slice(0, mark.start))
      ? tag
      : undefined,
  );

const LISTED = /^\s*(?:,|(?:,\s*)?(?:and|y|e)(?!\p{L}))\s*(?:(?:the|las?|los|el)\s+)?$/iu;
const THE = /^(?:the|las?|los|el)\s+/iu;

/** Of "leg press, the chest and pulldowns" the second is named like the others. */
const nameInLists = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark, index) => {
    const [before, next] = [marks[index - 1], marks[index + 1]];
    const isNamed =
      mark.tag === 'note' &&
      before?.tag === 'exercise' &&
      next?.tag === 'exercise' &&
      THE.test(mark.text) &&
      mark.text.split(/\s+/).length < 4 &&
      LISTED.test(text.slice(before.end, mark.start)) &&
      LISTED.test(text.slice(mark.end, next.start));
    if (!isNamed) return mark;
    const name = mark.text.replace(THE, '');
    return { tag: 'exercise', text: name, start: mark.end - name.length, end: mark.end };
  });

const VERB = /^(?:push|press|drop|raise|row|run)$/i;

/** "Push the RPE 7 lifts to RPE 8" names no push-up, and the lifts that have RPE 7. */
const nameByEffort = ({ text, marks }: MarkedLine): readonly Mark[] => {
  const named = marks.filter(
    ({ tag, text: said, end }) =>
      !(
        tag === 'exercise' &&
        VERB.test(said) &&
        /^\s+(?:the|your|all|these|those)\s/iu.test(text.slice(end))
      ),
  );
  return joinMarks({ text, marks: named }, (before, { tag, text: said }) =>
    before.tag === 'effort' && tag === 'of' && /^(?:lifts|exercises|sets|movements)$/i.test(said)
      ? tag
      : undefined,
  );
};

const FURTHER_ONES =
  /(?<!\p{L})(?:(?:the|your|los|las|tus)\s+)?(?:accessor(?:y|ies)(?:\s+(?:work|lifts|exercises))?|assistance(?:\s+work)?|accesorios|asistencia)(?!\p{L})/iu;
const SAID_OF_SOME: readonly Tag[] = ['effort', 'rest'];
/** "Week 4 is a deload, accessories at half the sets" and "accessories leave 2 in the tank" are said of these alone. */
function nameAccessories(line: MarkedLine): readonly Mark[] {
  const found = FURTHER_ONES.exec(line.text);
  const own = found && toMark('of', found);
  if (!own || line.marks.some((mark) => isWithin(mark, own.start, own.end))) return line.marks;
  // "Accessories can be swapped, rest 90 s" lets all rest.
  const isSaid = ({ tag, start }: Mark) =>
    tag === 'step' || (SAID_OF_SOME.includes(tag) && !/[,;.]/.test(line.text.slice(own.end, start)));
  return line.marks.some((mark) => mark.start >= own.end && isSaid(mark))
    ? putMark(line, own).marks
    : line.marks;
}

const SKIPPED = /^\W*(?:no|without|skip|leave\s+out|sin|quita)(?!\p{L})/iu;
const ONLY_NAMED: readonly Tag[] = ['of', 'exercise', 'week'];
/** "(Skip assistance in week 4)" */
function skipNamed(line: MarkedLine): readonly Mark[] {
  const found = SKIPPED.exec(line.text);
  const isNamed =
    line.marks.some(({ tag }) => tag === 'week') &&
    line.marks.some(({ tag }) => tag !== 'week') &&
    line.marks.every(({ tag }) => ONLY_NAMED.includes(tag));
  return found && isNamed ? putMark(line, toMark('step', found)).marks : line.marks;
}

const WITH_BAR =
  /(?<!\p{L})(?:everything|anything|todo|tod[oa]s)\s(?:[^,;.\d]{0,25}\s)?(?:bar|barbell|barra)(?!\p{L})/iu;
/** "2.5 kg a week on everything with a barbell" is said of these alone. */
const nameWithBar = (line: MarkedLine): readonly Mark[] => {
  const found = line.marks.some(({ tag }) => tag === 'step') ? WITH_BAR.exec(line.text) : null;
  return found ? putMark(line, toMark('of', found)).marks : line.marks;
};

/** "Upper body: add 1 kg a week" is said of these lifts alone. */
const nameBodyParts = ({ role, marks }: MarkedLine): readonly Mark[] =>
  role === 'rule' && marks.some(({ tag }) => tag === 'step')
    ? marks.map((mark) =>
        mark.tag === 'title' && PART_OF_BODY.test(mark.text) ? { ...mark, tag: 'of' } : mark,
      )
    : marks;

/** In "please move to the stronger band and 2 kg" the first words tell that 2 kg is no rise. */
const widenMoves = (line: MarkedLine): readonly Mark[] => {
  const found = MOVED_ON.exec(line.text);
  const move = found && toMark('step', found);
  return move && line.marks.some(({ tag, end }) => tag === 'step' && end === move.end)
    ? putMark(line, move).marks
    : line.marks;
};

const repair = <Line extends MarkedLine>(line: Line, repairs: readonly ((line: Line) => readonly Mark[])[]) =>
  repairs.reduce((held, one) => ({ ...held, marks: one(held) }), line);

const NO_STEP = /^(?:(?:an?|the|una?|el|la)(?:\s+|$))?(?:bands?|gomas?|bandas?|ligas?)?$/iu;
/** "A couple of reps" and "dumbbells and a band" change nothing. */
const withoutEmptySteps = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.filter(
    ({ tag, text }) => !((tag === 'step' && NO_STEP.test(text)) || (tag === 'of' && ONLY_COUNTED.test(text))),
  );
/** Of "skip the 5x10" */
const ONLY_COUNTED = /^(?:the|las?|los|el)\s+\d$/iu;

/** "Wk 1 2h, wk 2 2h30" and "wk1 20 min steady, wk2 25 min" tell how long each week's session is. */
function listWeeks<Line extends MarkedLine>(line: Line): Line {
  if (line.role !== 'rule' && line.role !== 'week') return line;
  const marks = readHours(line).map((mark): Mark =>
    mark.tag === 'clock' && /^\d+\s?(?:min\p{L}*|['’])$/iu.test(mark.text) ? { ...mark, tag: 'time' } : mark,
  );
  const [weeks, times] = ['week', 'time'].map((wanted) => marks.filter(({ tag }) => tag === wanted).length);
  const areListed =
    marks[0]?.tag === 'week' &&
    weeks === times &&
    Number(weeks) > 1 &&
    marks.every(({ tag }) => ['week', 'time', 'note'].includes(tag));
  return areListed ? { ...line, role: 'week', marks } : line;
}

/** "Upper: +2.5 kg per week" begins no day. */
const isRiseOfPart = ({ role, marks }: MarkedLine): boolean =>
  role === 'day' &&
  marks.map(({ tag }) => tag).join() === 'title,step,often' &&
  PART_OF_BODY.test(marks[0]?.text ?? '');

/** What can't be meant in a line that is said of others. */
export function repairRules<Line extends MarkedLine>(written: Line): Line {
  const line = listWeeks<Line>(isRiseOfPart(written) ? { ...written, role: 'rule' } : written);
  if (line.role === 'work' || line.role === 'day') return repair(line, [withoutFirstWeek]);
  if (line.role !== 'rule' && line.role !== 'week') return line;
  return repair(line, [
    withoutAdvice,
    joinRests,
    withoutLimits,
    noteBands,
    cutNames,
    startAfter,
    nameSessions,
    pairMaxes,
    withoutCounts,
    partWeekCounts,
    withoutEmptySteps,
    weighBack,
    nameBehind,
    nameInLists,
    nameByEffort,
    nameAccessories,
    nameWithBar,
    nameBodyParts,
    widenMoves,
    skipNamed,
  ]);
}
