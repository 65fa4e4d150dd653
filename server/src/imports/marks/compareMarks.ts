import { hasTag } from './MarkedLine.ts';
import { isMoved } from './findRecoveries.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

const GEAR =
  /^(?:(?:both|the|two|your|las|los|dos|con|with)\s+)*(?:dumbbells?|dbs?|kettlebells?|kbs?|barbell|mancuernas?|barra|pesas?)$/i;
/** "With a yellow band" */
const HELD = /^(?:\p{L}+\s+)?(?:bands?|gomas?|tabla|kickboard|towel|toalla|ball|pelota)$/iu;
const MACHINE = /^(?:treadmill|(?:exercise\s+)?bike|track|cinta|pista)$/i;
/** What a part of a run is called. */
const OF_RUN = /^(?:strides?|rectas|progresivos|progresiones|accelerations|aceleraciones)$/i;
const ALONE = /^\d{1,3}$/;
const WEIGHED = /^[x×]?\s*\d.*(?:kg|lb|kilo|pound)/i;
/** Nobody does 15 sets, but many lift the empty bar. */
const MANY_SETS = 14;
const MOST_SETS = 5;
const OF_WORK: readonly Tag[] = ['number', 'exercise', 'sets', 'load', 'rest', 'side', 'note', 'of', ...AIMS];
const ONLY_KILOS = /^\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?)$/i;
const HOLDS =
  /(?<!\p{L})(?:hold|pause|squeeze|aguanta|mant[eé]n)(?:\s+(?:for|durante|(?:it|each)(?:\s+for)?))?\s+$/iu;
/** The last part of "1 h: 15 min warm-up, 4 x 5 min, then easy to the hour" */
const FILLS_TIME =
  /(?<!\p{L})(?:(?:rest|remainder)\s+(?:of|is|easy)|resto|cool[\s-]?down|to\s+the\s+hour|vuelta\s+a\s+la\s+calma)(?!\p{L})/iu;
const TIMES = /^\s*[x×]?\s*$/i;

/** A mark and those around it. */
interface Around {
  line: MarkedLine;
  mark: Mark;
  /** What became of those before it. */
  done: readonly Mark[];
  before: Mark | undefined;
  next: Mark | undefined;
  afterNext: Mark | undefined;
  /** The text between it and the mark before. */
  gap: string;
  /** The line below says how often. */
  isToldBelow: boolean;
}

const count = ({ marks }: MarkedLine, wanted: Tag) => marks.filter(({ tag }) => tag === wanted).length;
const hasSeveral = (line: MarkedLine, wanted: Tag) => count(line, wanted) > 1;

const gapAfter = ({ text }: MarkedLine, mark: Mark, next: Mark) => text.slice(mark.end, next.start).trim();

/** What the marks of a line mean beside each other. */
export function compareMarks(line: MarkedLine, isToldBelow = false): MarkedLine {
  const done: Mark[] = [];
  for (const [place, mark] of line.marks.entries()) {
    const before = done.at(-1);
    const around: Around = {
      line,
      mark,
      done,
      before,
      next: line.marks[place + 1],
      afterNext: line.marks[place + 2],
      gap: line.text.slice(before?.end ?? 0, mark.start),
      isToldBelow,
    };
    const both = readWithBefore(around);
    if (both) done.splice(-1, 1, ...both);
    else if (!isOfAll(around) && !isArticle(mark) && !isLabel(around) && !isPronoun(around))
      done.push({ ...mark, tag: retag(around), ...(isCouple(around) && { text: `2 ${mark.text}` }) });
  }
  const isWork =
    line.role === 'part' &&
    done.every(({ tag }) => OF_WORK.includes(tag)) &&
    done.some(({ tag }) => tag === 'exercise');
  const isRule =
    isWork &&
    done.every(({ tag }) => ['rest', 'exercise', 'of'].includes(tag)) &&
    done.some(({ tag }) => tag === 'rest');
  return { ...line, role: isRule ? 'rule' : isWork ? 'work' : toRole(line, done), marks: done };
}

/** "A couple of mins" */
const isCouple = ({ mark, gap }: Around): boolean =>
  ['rest', 'time'].includes(mark.tag) && /^m/i.test(mark.text) && /couple\s+of\s*$/i.test(gap);

const WARMS_UP = /^(?:warm\s?up|cali?enta\p{L}*)(?!\p{L})/iu;
const IN_RESERVE = /^(?:in\s+the\s+|en\s+(?:la\s+)?)?(?:rec[aá]mara|reserva|reserve|tank)$/iu;
const ROUNDS = /^(?:rds?|rounds?|rondas?|vueltas?)$/i;
/** "Total: 36 km" asks for nothing. */
const TOTAL = /^\W*total\W*\d/i;

/** "If you miss reps three times in a row, take 10% off" is for a day that may never come. */
const MISSED = /^\W*(?:if|when|si|cuando)\s+(?:you\s+|i\s+|no\s+)?(?:miss|fail|fall[ao]s?)(?!\p{L})/iu;
const TIP = /^\W*(?:consejos?|tips?|notas?|notes?|nb|ps)\W/i;
/** "Goal: 10k under 50 min" and "hip thrusts: all 12s?" ask for no exercise. */
const GOAL =
  /^\W*(?:(?:goal|aim|target|scal(?:e|ing)|objetivo|meta|escala)s?\s*:|(?:all\s+)?you(?:['’]ll|\s+will)?\s+(?:only\s+)?need\s)/iu;
const IS_SAID = /^\W*(?:week|semana)\s+\d+\s+(?:is|es)\s[^:]+$/i;
const ASKS = /\?\W*$/;
const THEN = /^\W*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)(?!\p{L})/iu;

/** "S: 30 min" begins a Saturday, and "hold 20 s" says more of what stands above. */
function toRole({ role, text, marks }: MarkedLine, done: readonly Mark[]): MarkedLine['role'] {
  const has = (held: readonly Mark[], wanted: Tag) => held.some(({ tag }) => tag === wanted);
  if ((role === 'part' && TIP.test(text)) || TOTAL.test(text)) return 'talk';
  if (['rule', 'work'].includes(role) && MISSED.test(text)) return 'talk';
  if (role === 'work' && (GOAL.test(text) || (ASKS.test(text) && !hasTag({ marks: done }, 'sets', ...AIMS))))
    return 'talk';
  if (role === 'work' && done.every(({ tag }) => tag === 'rounds') && done.length > 0) return 'part';
  // "Then 5x3 @ 140" below heavier sets
  if (role === 'work' && THEN.test(text) && !has(done, 'exercise') && has(done, 'sets') && has(done, 'reps'))
    return 'more';
  // "Saturdays - 5k parkrun" and "Legs (Tue): squat, lunge"
  const [first] = done;
  const isHead = first?.tag === 'day' && /^[^\p{L}\d]*$/u.test(text.slice(0, first.start));
  if (role === 'work' && isHead && done.length > 1 && /^\W*(?:[–—:-])\s/.test(text.slice(first.end)))
    return 'day';
  // "On Monday you do squats and rows"
  const isOnDay = first?.tag === 'day' && /^\W*(?:on|el|los)\s+$/iu.test(text.slice(0, first.start));
  if (role === 'work' && isOnDay && has(done, 'exercise')) return 'day';
  const isList = /^[^:,]+\(.+\)\s*:\s/.test(text) && first?.tag === 'title' && has(done, 'day');
  if (role === 'rule' && isList && has(done, 'exercise') && !has(done, 'step')) return 'day';
  // "Squat Monday, dips and rows Thursday" plans what stands elsewhere.
  const isPlanned = has(done, 'day') && has(done, 'exercise');
  if (role === 'work' && isPlanned && done.every(({ tag }) => tag === 'exercise' || tag === 'day'))
    return 'rule';
  // "Do 4 rounds and rest for a minute between them"
  const isOfOthers = done.some(({ tag }) => ['exercise', 'step', 'week', 'day', 'often'].includes(tag));
  if (role === 'rule' && has(done, 'rounds') && has(done, 'rest') && !isOfOthers) return 'part';
  if (role === 'week' && !has(done, 'week') && has(done, 'day')) return 'day';
  // "Week 4 is easier on purpose" above all weeks begins none.
  if (role === 'week' && IS_SAID.test(text) && !hasTag({ marks: done }, 'sets', ...AIMS)) return 'rule';
  // "Wednesday - back and shoulders" above everything
  const isOfDay = role === 'title' && WEEKDAY.test(done[0]?.text ?? '');
  if (isOfDay && done.slice(1).every(({ tag }) => tag === 'title')) return 'day';
  // "15 min warm-up, 5 x 4 min" below "Tue - 1h15"
  const isNamed = done.some(({ tag }) => ['day', 'title', 'week', 'often', 'same'].includes(tag));
  if (role === 'day' && !isNamed && has(done, 'sets')) return 'work';
  return role === 'work' && has(marks, 'exercise') && !has(done, 'exercise') && !has(done, 'distance')
    ? 'more'
    : role;
}

/** "Domingo los 5 km" and "three exercises each time" */
const isArticle = ({ tag, text }: Mark): boolean =>
  (tag === 'exercise' && /^(?:los|las|el|la|the|an?)$/i.test(text)) ||
  (tag === 'turn' && /^(?:times?|vez|veces)$/i.test(text));

/** "Overhead extensions with one 20 kg" */
const isPronoun = ({ line, mark }: Around): boolean =>
  mark.tag === 'exercise' && /^(?:one|una?)$/i.test(mark.text) && hasSeveral(line, 'exercise');

/** "Then core: plank 3x40 s, crunches 3x15" within a day */
const isLabel = ({ line, mark, before, next }: Around): boolean =>
  line.role === 'day' &&
  mark.tag === 'exercise' &&
  before !== undefined &&
  AIMS.includes(before.tag) &&
  next?.tag === 'exercise' &&
  gapAfter(line, mark, next) === ':';

/** "10 dips and 8 rows each" has no sides. */
const isOfAll = ({ line, mark }: Around): boolean =>
  mark.tag === 'side' && /^(?:each|ea|cada uno|cada una)$/i.test(mark.text) && hasSeveral(line, 'exercise');

/** What stands in place of the mark before and this one. */
function readWithBefore({ line, mark, before, done, next, gap }: Around): Mark[] | undefined {
  if (!before) return undefined;
  // "10 min bike to warm up"
  if (['exercise', 'title', 'kind'].includes(mark.tag) && /^(?:up|down)$/i.test(mark.text)) return [before];
  // "Week 6 of 12" is one of them.
  if (before.tag === 'week' && /^\s*(?:of|de)\s*$/i.test(gap) && ALONE.test(mark.text)) return [before];
  const isWork = !['rule', 'talk', 'title'].includes(line.role);
  // "Estas dos semanas"
  if (before.tag === 'often' && mark.tag === 'week' && /^(?:weeks|semanas)$/i.test(mark.text) && !gap.trim())
    return [{ ...before, end: mark.end, text: line.text.slice(before.start, mark.end) }];
  // "1 hr 15" is one time.
  if (
    mark.tag === 'time' &&
    before.tag === 'sets' &&
    /^(?:h|hrs?|hours?)\s*\d/i.test(mark.text) &&
    !gap.trim()
  )
    return [{ ...before, tag: 'time', end: mark.end, text: line.text.slice(before.start, mark.end) }];
  // "Two-hand swing"
  if (mark.tag === 'exercise' && before.tag === 'title' && !gap)
    return [{ ...before, tag: 'exercise', end: mark.end, text: line.text.slice(before.start, mark.end) }];
  // "Every 2 min for 10 min"
  if (mark.tag === 'time' && before.tag === 'clock' && /^\s*(?:for|durante)\s*$/i.test(gap))
    return [{ ...before, end: mark.end, text: line.text.slice(before.start, mark.end) }];
  const joined = { ...before, end: mark.end, text: line.text.slice(before.start, mark.end) };
  // "6 km easy or rest" is no day of rest.
  if (before.tag === 'or' && mark.tag === 'title' && REST.test(mark.text) && hasTag(line, ...AIMS))
    return [{ ...joined, tag: 'note' }];
  // "20X1"
  if (before.tag === 'tempo' && !gap && /^\d$/.test(mark.text)) return [joined];
  // "Leave 2 reps in the tank" and "2 rds"
  if (mark.tag === 'exercise' && IN_RESERVE.test(mark.text) && /\d/.test(before.text))
    return [{ ...joined, tag: 'effort' }];
  if (mark.tag === 'exercise' && ROUNDS.test(mark.text) && ['reps', 'number'].includes(before.tag))
    return [{ ...joined, tag: 'rounds' }];
  // "3 rondas de 12"
  if (mark.tag === 'rounds' && ROUNDS.test(mark.text) && before.tag === 'sets' && !gap.trim())
    return [{ ...joined, tag: 'rounds' }];
  // "Warm up with the bar, then 60, then 2x5 at 95"
  const isOfWarmUp =
    before.tag === 'note' &&
    mark.tag === 'load' &&
    WARMS_UP.test(before.text) &&
    line.marks.some(({ tag, start }) => tag === 'load' && start > mark.end);
  if (isOfWarmUp) return [{ ...joined, tag: 'note' }];
  // "The basics (bench, squat)" are these.
  if (mark.tag === 'exercise' && before.tag === 'of' && /^\s*\(\s*$/.test(gap)) return [mark];
  const isPair = isWork && mark.tag === 'reps' && before.tag === 'reps' && ALONE.test(before.text);
  // "20x10" are ten with 20 kg, and "4x10" four sets.
  if (isPair && /^\s*[x×]\s*$/i.test(gap))
    return [{ ...before, tag: Number(before.text) > MANY_SETS ? 'load' : 'sets' }, mark];
  const isCarried =
    before.tag === 'reps' &&
    before.text === '2' &&
    /[x×]/i.test(gap + mark.text[0]) &&
    WEIGHED.test(mark.text) &&
    done.slice(0, -1).some(({ tag }) => AIMS.includes(tag));
  const isHeld =
    before.tag === 'sets' &&
    /^(?:2|two|dos)$/i.test(before.text) &&
    /^[x×]|kg|lb/i.test(gap.trim() + mark.text) &&
    (next?.tag === 'exercise' || done.some(({ tag }) => AIMS.includes(tag) || tag === 'exercise')) &&
    hasTag(line, ...AIMS) &&
    hasSeveral(line, 'sets');
  // "20 m carry 2x24 kg"
  return mark.tag === 'load' && TIMES.test(gap) && (isCarried || isHeld)
    ? [{ ...before, tag: 'load', end: mark.end, text: line.text.slice(before.start, mark.end) }]
    : undefined;
}

const REST = /^(?:rest|off|descanso|libre)$/i;
const WEEKDAY =
  /^(?:(?:mon|tues|wednes|thurs|fri|satur|sun)day|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)$/iu;

/** "2 min" is no way, and "85 rpm" no rest. */
const MEASURED: readonly (readonly [from: readonly Tag[], words: RegExp, to: Tag])[] = [
  [
    ['distance', 'exercise'],
    /^\d+(?:[.,]\d+)?\s*(?:mins?|minutos?|secs?|seg|hrs?|hours?|horas?|h)$/i,
    'time',
  ],
  [['rest'], /rpm|vatios|watts|\dw(?!\p{L})/iu, 'note'],
  [['exercise'], /^(?:brisk|easy|slow|gentle)$/i, 'note'],
  [['week'], /^s$/i, 'day'],
  [['often'], /^(?:(?:the|la)\s+)?(?:next|pr[oó]xima|siguiente)\s+(?:week|semana)$/iu, 'week'],
  [['title'], WEEKDAY, 'day'],
  [['sets'], /^\d{2}(?:\/\d{2}){2,}$/, 'load'],
  [['week'], /^(?:(?:las?|los|the)\s+)?(?:(?:dos|tres|2|3)\s+)?(?:primer[oa]s|[uú]ltim[oa]s)$/iu, 'of'],
  [['exercise'], /^(?:hold|mantener|mant[eé]n|aguantar)$/iu, 'note'],
  // "Side plank, left" and below it "side plank, right"
  [['exercise', 'note'], /^(?:left|right|izquierd[ao]|derech[ao])(?:\s+(?:side|leg|arm))?$/i, 'side'],
  // "Leg press, feet high"
  [['exercise'], /^(?:high|low|wide|narrow|altos?|bajos?)$/i, 'note'],
  // "Plancha 3 x45seg"
  [['note'], /^[x×]\s*\d+\s*(?:secs?|segs?|s|mins?|["'])$/i, 'time'],
  // "Single @ RPE 7, then 4x5"
  [['exercise', 'note'], /^(?:an?\s+)?(?:single|double|triple)s?$/i, 'reps'],
];

function retag({ line, mark, done, before, next, afterNext, gap, isToldBelow }: Around): Tag {
  const { role, text } = line;
  // "20 squats and 10 dips, 3 times"
  const isOfAllAbove =
    mark.tag === 'sets' && !next && /times|veces/i.test(mark.text) && /^\s*,\s*$/.test(gap);
  if (isOfAllAbove && hasSeveral(line, 'exercise') && !hasSeveral(line, 'sets')) return 'rounds';
  // "Flyes with rows, 3 rounds of 12"
  if (mark.tag === 'sets' && /round|ronda|vuelta/i.test(mark.text) && hasSeveral(line, 'exercise'))
    return 'rounds';
  // "6x400 m at 5K pace"
  if (mark.tag === 'distance' && /(?:ritmo|pace)\s+(?:de\s+)?$/i.test(gap)) return 'note';
  const measured = MEASURED.find(([from, words]) => from.includes(mark.tag) && words.test(mark.text.trim()));
  if (measured) return measured[2];
  // "Bridge, hold 3 seconds at the top" and below it "3 sets of 8"
  if (mark.tag === 'time' && isToldBelow && HOLDS.test(text.slice(0, mark.start)) && !hasTag(line, 'sets'))
    return 'note';
  // "1h15 turbo: 15 min warm-up, 4 x 5 min" tells how long all of it lasts.
  const isTotal =
    mark.tag === 'time' &&
    !done.some(({ tag }) => AIMS.includes(tag)) &&
    next?.tag !== 'kind' &&
    /^(?:\s+\p{L}+)?\s*:\s/u.test(text.slice(mark.end)) &&
    line.marks.some(({ tag, start }) => tag === 'kind' && start > mark.end);
  if (isTotal && hasTag(line, 'sets') && hasSeveral(line, 'time') && !FILLS_TIME.test(text)) return 'note';
  const isName = mark.tag === 'exercise';
  // "Then spin easy to the hour" goes on with the ride.
  if (
    isName &&
    /^(?:spin\s+easy|easy\s+spin)$/i.test(mark.text) &&
    done.some(({ tag }) => tag === 'exercise')
  )
    return 'note';
  if (
    isName &&
    HELD.test(mark.text) &&
    /(?<!\p{L})(?:with|con)\s+(?:an?\s+|una?\s+|la\s+|el\s+|the\s+)?$/iu.test(gap)
  )
    return 'note';
  // "Incline walk on the treadmill" and "walk 5 min on the treadmill"
  const isOn = isName && /^\s*(?:on|en)\s+(?:the|an?|la|el)\s*$/iu.test(gap);
  if (
    isOn &&
    (before?.tag === 'exercise' || (MACHINE.test(mark.text) && done.some(({ tag }) => tag === 'exercise')))
  )
    return 'note';
  if (isName && GEAR.test(mark.text) && next?.tag !== 'or' && hasSeveral(line, 'exercise')) return 'note';
  if (mark.tag === 'day' && /^(?:week|wk|semana|sem)\.?\s*\d+$/i.test(mark.text)) return 'week';
  // "Set 2: 45s" of a plank
  if (mark.tag === 'rest' && before?.tag === 'number' && /^set|^serie/i.test(before.text)) return 'time';
  if (mark.tag === 'note' && /^\d:\d\d$/.test(mark.text) && /(?<!\p{L})rec\p{L}*\.?\s*$/iu.test(gap))
    return 'rest';
  // "Day 5: pull - rows 4x8"
  const isKind = isName && role === 'day' && /^(?:push|pull|legs?|upper|lower)$/i.test(mark.text);
  const isHead = isKind || (isName && role === 'day' && /^core|^abs/i.test(mark.text));
  if (isHead && next?.tag === 'exercise' && /^[–—:-]$/.test(gapAfter(line, mark, next))) return 'title';
  // "Sat - abs + cardio"
  const isBeside = [before?.tag === 'title' && gap, next?.tag === 'title' && gapAfter(line, mark, next)].some(
    (sign) => typeof sign === 'string' && /^\s*(?:[+&/]|and|y)\s*$/i.test(sign),
  );
  if (isName && role === 'day' && isBeside && !hasTag(line, ...AIMS)) return 'title';
  // "Rest 2 min, on planks 1 min"
  const isRest =
    mark.tag === 'time' &&
    !next &&
    done.some(({ tag }) => tag === 'rest') &&
    !hasTag(line, 'reps', 'distance', 'rounds');
  if (role === 'rule' && isRest && count(line, 'time') === 1 && !isMoved(text, mark)) return 'rest';
  // "Add 2.5 kg to squats and 5 kg to deadlifts"
  const isFurther = mark.tag === 'load' && next?.tag === 'exercise' && /(?:,|&|\s(?:and|y))\s*$/i.test(gap);
  if (role === 'rule' && isFurther && done.some(({ tag, text: step }) => tag === 'step' && /\d/.test(step)))
    return 'step';
  // "It goes up 2.5 kg each time, deadlift 5 kg"
  const isOwnStep = mark.tag === 'load' && before?.tag === 'exercise' && !gap.trim();
  if (role === 'rule' && isOwnStep && done.some(({ tag, text: step }) => tag === 'step' && /\d/.test(step)))
    return 'step';
  // "Week 1 55 kg, week 2 60 kg"
  const isOfWeek = mark.tag === 'step' && before?.tag === 'week' && ONLY_KILOS.test(mark.text) && !gap.trim();
  if (isOfWeek && hasTag(line, 'load') && hasSeveral(line, 'week')) return 'load';
  if (['rule', 'talk', 'title'].includes(role)) return mark.tag;
  if (mark.tag === 'step' && /^\+\s*\d/.test(mark.text) && !hasTag(line, 'often', 'same', 'week'))
    return 'load';
  // "5-5-3-3-1-1"
  if (mark.tag === 'load' && /^\d{1,2}(?:-\d{1,2}){2,}$/.test(mark.text) && !hasTag(line, ...AIMS))
    return 'reps';
  // "1 min run, 2 min walk x 8"
  const isLast = ['reps', 'sets'].includes(mark.tag) && !next && /[x×]\s*$/i.test(gap);
  if (isLast && count(line, 'exercise') > 1 && count(line, 'time') >= count(line, 'exercise'))
    return 'rounds';
  // "Then band pull-aparts x 20"
  const isOften = mark.tag === 'rounds' && ALONE.test(mark.text) && before?.tag === 'exercise';
  if (isOften && count(line, 'time') < count(line, 'exercise') && /[x×]\s*$/i.test(gap)) return 'reps';
  // "8 x 25 fast" in a pool
  const isPool = role === 'work' && mark.tag === 'reps' && Number(mark.text) % 25 === 0;
  if (isPool && hasTag(line, 'sets') && !hasTag(line, 'exercise', 'load')) return 'distance';
  // "4 strides"
  if (
    mark.tag === 'reps' &&
    next?.tag === 'exercise' &&
    OF_RUN.test(next.text) &&
    !gapAfter(line, mark, next)
  )
    return 'sets';
  if (!ALONE.test(mark.text)) return mark.tag;
  const isTold = hasTag(line, ...AIMS);
  // "10 swings"
  const isCount = mark.tag === 'number' && next?.tag === 'exercise' && !isTold && !isToldBelow;
  if (isCount && !text.slice(mark.end, next.start).trim()) return 'reps';
  if (mark.tag !== 'sets') return mark.tag;
  // "5x60, 3x100" below an exercise, and "pull-ups x 8"
  const isReps =
    role === 'more'
      ? next?.tag === 'load' && ![before, afterNext].some((one) => one && AIMS.includes(one.tag))
      : !isTold && before?.tag === 'exercise' && /x\s*$/i.test(gap) && Number(mark.text) > MOST_SETS;
  return isReps ? 'reps' : 'sets';
}
