import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../../marks/tags.ts';
import { holdsActivity, isActivity } from '../../../names/isActivity.ts';
import { inDigits } from '../../../values/numbers.ts';
import { readTimes } from '../../../values/readAmounts.ts';
import { readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';
import { COOL_DOWN, WARM_UP } from '../../facts/readPart.ts';

/** The marks of runs, rides and swims as they are meant where one alone says too little. */
export const mendRun = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks
    .flatMap((mark) => inItsWeek(mark))
    .map((mark, _index, marks) => nameDay(mark, marks))
    .map((mark, index, marks) =>
      isPartOfRun(mark, marks[index - 1]) || (line.role === 'day' && isPartOfRun(mark, marks[index + 1]))
        ? { ...mark, tag: 'kind' as const }
        : mark,
    )
    .flatMap((mark, index, marks) => nameRunOf(line, mark, marks[index - 1]))
    .reduce<Mark[]>((marks, mark) => joinTreadmill(line, marks, mark), [])
    .reduce<Mark[]>((marks, mark) => joinRecovery(line, marks, mark), [])
    .filter(({ tag }) => tag !== 'turn' || !isAlternated(line))
    .map((mark) => (mark.tag === 'clock' && isAlternated(line) ? { ...mark, tag: 'time' as const } : mark))
    .map((mark) => ({ ...mark, tag: MEANT.find(([is]) => is(line, mark))?.[1] ?? mark.tag }))
    .map((mark, index, marks) => countTurns(line, mark, marks.slice(0, index)))
    .map((mark, index, marks) => (isRunWalk(line) ? inMinutes(line, mark, marks[index - 1]) : mark))
    .map((mark, index, marks) => countNext(line, mark, marks[index + 1]))
    .map((mark, _index, marks) => inSameUnit(line, mark, marks))
    .map((mark, index, marks) => tellWay(mark, marks[index + 1]))
    .map((mark) => (mark.tag === 'turn' && isBrick(line) ? { ...mark, tag: 'note' as const } : mark)),
});

/** Who runs and walks in turn does so for a time. */
const isRunWalk = (line: PlanLine): boolean => {
  const names = listTexts(line, 'exercise').join(' ');
  return hasTag(line, 'time') && /run|jog|corr|trot/i.test(names) && /walk|camin|anda/i.test(names);
};

/** "Alternate 60 s of jogging and 90 s of walking for 20 min" */
const isAlternated = (line: PlanLine): boolean =>
  isRunWalk(line) && hasTag(line, 'turn') && hasTag(line, 'clock') && !hasTag(line, 'rounds');

/** "4 x 50 fists / swim by 25" changes every 25 m. */
const isSwitch = (line: PlanLine, { tag, start }: Mark): boolean =>
  (tag === 'reps' || tag === 'distance') &&
  hasTag(line, 'distance') &&
  /(?<!\p{L})by\s+$/iu.test(line.text.slice(0, start));

/** "3 x 8 min run with 2 min walk between, 5 min walk" goes round nothing but the run. */
function isRepeated({ marks, text }: PlanLine, mark: Mark): boolean {
  const behind = marks.slice(marks.findIndex(({ start }) => start === mark.start) + 1);
  const rest = behind.findIndex(({ tag }) => tag === 'rest');
  return (
    mark.tag === 'rounds' &&
    rest > 0 &&
    /^\s*[x×]\s*$/iu.test(text.slice(mark.end, behind[0]?.start)) &&
    hasTag({ marks: behind.slice(0, rest) }, 'time', 'distance') &&
    behind.slice(0, rest).filter(({ tag }) => tag === 'exercise').length < 2
  );
}

const IS_TEST = /^(?:bronco|yo-?yo|bleep|beep|cooper)(?:\s+test)?$/i;
/** "6x400" beside "8x200 m" and behind "intervals" weighs nothing. */
const isFar = (line: PlanLine, { tag, text }: Mark): boolean =>
  tag === 'load' &&
  /^\d00$/.test(text) &&
  (hasTag(line, 'exercise')
    ? listTexts(line, 'exercise').every((name) => ARE_RUN.test(name))
    : hasTag(line, 'distance'));
const ARE_RUN = /^\W*(?:\p{L}+\s+)?(?:intervals?|repeats?|repetitions|track|runs?|sprints?|strides)\W*$/iu;

/** What looks like one thing and is another in a run or a swim. */
const MEANT: readonly (readonly [(line: PlanLine, mark: Mark) => boolean, Tag])[] = [
  [isSwitch, 'note'],
  [
    (line, { text, end }) => /^race$/i.test(text) && /^\s*(?:effort|pace)/i.test(line.text.slice(end)),
    'note',
  ],
  [(_line, { tag, text }) => tag === 'exercise' && /^(?:optional|opcional)$/i.test(text), 'note'],
  [(_line, { tag, text }) => tag === 'title' && IS_TEST.test(text), 'exercise'],
  [isFar, 'distance'],
  [isRepeated, 'sets'],
];

const TIMES = /^\W*(?:\d+|\p{L}+)\s+(?:times|veces)\W*$/iu;
const ONLY_NUMBER = /^\d{1,3}$/;

/** "Run 2, walk 2, seven times" */
function inMinutes({ text }: PlanLine, mark: Mark, before: Mark | undefined): Mark {
  const isBare =
    before?.tag === 'exercise' &&
    /^\s*(?:for\s+)?$/i.test(text.slice(before.end, mark.start)) &&
    ONLY_NUMBER.test(inDigits(mark.text));
  if (isBare) return { ...mark, tag: 'time', text: `${inDigits(mark.text)} min` };
  return TIMES.test(mark.text) ? { ...mark, tag: 'rounds' } : mark;
}

/** "30 s on the wall sit, 15 leg raises" counts these. */
const countNext = ({ text }: PlanLine, mark: Mark, next: Mark | undefined): Mark =>
  mark.tag === 'time' &&
  ONLY_NUMBER.test(mark.text) &&
  next?.tag === 'exercise' &&
  !text.slice(mark.end, next.start).trim() &&
  !holdsActivity(next.text)
    ? { ...mark, tag: 'reps' }
    : mark;

/** "25 min in the first week, 30 in the second" and "50 min: 15 warm up, 30 steady" say their unit once. */
function inSameUnit({ text }: PlanLine, mark: Mark, marks: readonly Mark[]): Mark {
  const [whole] = marks.filter(({ tag }) => tag === 'time' || tag === 'distance');
  const isOfWhole = mark.tag === 'distance' && whole?.tag === 'time' && /^\s*:/.test(text.slice(whole.end));
  if (!(mark.tag === 'time' || isOfWhole) || !ONLY_NUMBER.test(mark.text)) return mark;
  const [unit] = marks.flatMap(({ tag, text }) =>
    tag === 'time' ? (/\d\s*(\p{L}+|['’])/u.exec(text)?.[1] ?? []) : [],
  );
  return unit ? { ...mark, tag: 'time', text: `${mark.text} ${unit}` } : mark;
}

const MAKE_IT = /^(?:make|do)\s+(?:it|them|that|this)\s+(?=\d)/i;
const CHANGES =
  /[+-]|(?<!\p{L})(?:add|more|less|extra|longer|shorter|up|down|plus|by|every|m[aá]s|menos|sub\p{L}+|suma)(?!\p{L})/iu;
const WAYS: readonly (readonly [RegExp, Tag])[] = [
  [/\d\s*(?:km?|mi(?:les?)?|m)(?!\p{L})/iu, 'distance'],
  [/\d\s*(?:min\p{L}*|h|hours?|['’]|s|sec\p{L}*|seg\p{L}*)(?!\p{L})/iu, 'time'],
];

/** "Make it 6 km" is how far somebody runs then, and "add 2 km warm-up" lengthens nothing but what stands around it. */
function tellWay(mark: Mark, next: Mark | undefined): Mark {
  const isAround = next?.tag === 'kind' && (WARM_UP.test(next.text) || COOL_DOWN.test(next.text));
  const tag = WAYS.find(([unit]) => unit.test(mark.text))?.[1];
  // "One easy 5 mile walk"
  const isNext = next?.tag === 'exercise' && isActivity(next.text) && !CHANGES.test(mark.text);
  return mark.tag === 'step' && tag && (isAround || isNext || MAKE_IT.test(mark.text))
    ? { ...mark, tag, text: isNext ? (/\d.*/.exec(mark.text)?.[0] ?? mark.text) : mark.text }
    : mark;
}

const INTO = /(?<!\p{L})(?:straight|into|off|directo|seguid[oa])(?!\p{L})/iu;

/** "60 min on the bike and straight into a 15 min run" goes round only where it says how often. */
const isBrick = (line: PlanLine): boolean =>
  !hasTag(line, 'rounds', 'sets', 'clock') &&
  hasTag(line, 'exercise') &&
  listTexts(line, 'turn').every((turn) => INTO.test(turn)) &&
  listTexts(line, 'exercise').every(holdsActivity);

const ON_IT = /^\s+(?:on|en)\s+(?:the|an?|la|una?)\s+$/iu;

const ANDAR = /^(?:camin|and|trot|corr)(?:a|ar|e|er|ando|iendo)$/i;

/** "Walk 5 min on the treadmill" is one exercise. */
function joinTreadmill({ text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const walk = marks.findLast(({ tag }) => tag === 'exercise');
  const isOn =
    walk &&
    mark.tag === 'exercise' &&
    /^(?:treadmill|cinta)$/i.test(mark.text) &&
    (holdsActivity(walk.text) || ANDAR.test(walk.text)) &&
    ON_IT.test(text.slice(marks.at(-1)?.end, mark.start));
  return isOn
    ? marks.map((one) =>
        one === walk
          ? { ...walk, text: `${walk.text} ${/cinta/i.test(mark.text) ? 'en la' : 'on the'} ${mark.text}` }
          : one,
      )
    : [...marks, mark];
}

/** "5 x 3 min hard with 2 min easy jog" rests for two minutes. */
function joinRecovery({ text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const [time, before] = [marks.at(-1), marks.at(-2)];
  const isRecovery =
    mark.tag === 'exercise' &&
    holdsActivity(mark.text) &&
    time?.tag === 'time' &&
    before !== undefined &&
    !text.slice(time.end, mark.start).trim() &&
    /^[^,;.]*(?<!\p{L})(?:with|w\/|con)\s+(?:an?\s+|una?\s+)?$/iu.test(text.slice(before.end, time.start)) &&
    marks.some(({ tag }) => tag === 'sets');
  return isRecovery
    ? [...marks.slice(0, -1), { ...time, tag: 'rest', text: text.slice(time.start, mark.end), end: mark.end }]
    : [...marks, mark];
}

/** "1 min hard, 1 min easy for 10 min" are five of each. */
function countTurns({ text }: PlanLine, mark: Mark, before: readonly Mark[]): Mark {
  const turns = before.filter(({ tag }) => tag === 'time' || tag === 'rest');
  const one = turns.reduce((sum, { text: words }) => sum + Number(readTimes(words)[0] ?? 0), 0);
  const rounds = Number(readTimes(mark.text)[0]) / one;
  const isFor =
    mark.tag === 'time' &&
    turns.length === 2 &&
    !before.some(({ tag }) => tag === 'sets' || tag === 'rounds' || tag === 'exercise') &&
    /(?<!\p{L})(?:for|durante)\s+$/iu.test(text.slice(0, mark.start));
  return isFor && rounds > 1 && Number.isInteger(rounds)
    ? { ...mark, tag: 'rounds', text: `${rounds} times` }
    : mark;
}

const ORDINAL =
  /^(first|second|third|fourth|fifth|sixth|last|primer|segundo|tercer|cuarto|quinto|sexto|[uú]ltimo)\s+(?=\p{L}+$)/iu;

/** "On the third Sunday you race" */
function inItsWeek(mark: Mark): Mark[] {
  const [ordinal] = mark.tag === 'day' ? (ORDINAL.exec(mark.text) ?? []) : [];
  if (!ordinal || readWeekdays(mark.text).length !== 1) return [mark];
  const start = mark.start + ordinal.length;
  return [
    { ...mark, tag: 'week', text: `the ${ordinal.trim()} week`, end: start },
    { ...mark, text: mark.text.slice(ordinal.length), start },
  ];
}

const LETTERS: Readonly<Record<string, string>> = {
  M: 'Monday',
  T: 'Tuesday',
  W: 'Wednesday',
  Th: 'Thursday',
  F: 'Friday',
  S: 'Saturday',
  Su: 'Sunday',
};
const LETTERS_IN_SPANISH: Readonly<Record<string, string>> = {
  L: 'lunes',
  M: 'martes',
  X: 'miércoles',
  J: 'jueves',
  V: 'viernes',
  S: 'sábado',
  D: 'domingo',
};

/** "T 3 mi, Th 4 mi, S 6 mi" and "M 8 km, J 5 km, D 15 km" */
function nameDay(mark: Mark, marks: readonly Mark[]): Mark {
  const days = marks.filter(({ tag }) => tag === 'day').map(({ text }) => text);
  const letters = [LETTERS, LETTERS_IN_SPANISH].find((names) => days.every((day) => names[day]));
  return mark.tag === 'day' && days.length > 1 ? { ...mark, text: letters?.[mark.text] ?? mark.text } : mark;
}

/** "10 min warm-up and 5 min cool-down" call no day. */
const isPartOfRun = ({ tag, text }: Mark, before: Mark | undefined): boolean =>
  tag === 'title' &&
  (before?.tag === 'time' || before?.tag === 'distance') &&
  (WARM_UP.test(text) || COOL_DOWN.test(text));

const KIND =
  /(?<!\p{L})(tempo|threshold|intervals?|(?:long|easy)\s+(?:run|ride|one))\s+(?:(?:is|to|now)\s+)*$/iu;

/** "The same, but tempo 25 min" */
function nameRunOf(line: PlanLine, mark: Mark, before: Mark | undefined): Mark[] {
  const [, name] = KIND.exec(line.text.slice(before?.end ?? 0, mark.start)) ?? [];
  const isWay = mark.tag === 'time' || mark.tag === 'distance';
  if (!name || !isWay || !hasTag(line, 'same')) return [mark];
  return [{ tag: 'of', text: name, start: mark.start - name.length - 1, end: mark.start - 1 }, mark];
}
