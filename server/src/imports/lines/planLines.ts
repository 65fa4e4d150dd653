import { readAimsOfAll } from './aimsOfAll.ts';
import { readChangedWeeks } from './changedWeeks.ts';
import { EFFORT, readEffort } from './effort.ts';
import { ALL_ALIKE, isDayTitle, readDayHeader, readDayType, WEEKDAY } from './planHeaders.ts';
import { asksForMostRounds, toCount, writeNumbers } from './numbersInWords.ts';
import { readSchedule } from './plannedDays.ts';
import { readPauseForAll } from './rests.ts';
import { readStepsOfMany } from './stepsOfMany.ts';
import type { Reading } from '../sets/Reading.ts';
import { readSets, saysOnlySets } from '../sets/readSets.ts';
import { readWorkOfEach } from './workOfEach.ts';

/** "rest 3 mins. don't rush it" */
const REST_FIRST = /^(\s*(?:rest|descans)\p{L}*\s[^.!]*\p{L}{2}[.!]+)\s+(\p{Ll}\D*)$/iu;

/** "Carry 3x40 m, one bell. 60 s rest" says it of the carry. */
const OWN_REST =
  /^((?:(?!\d\s*x\s*\d|[.!?]\s).)*\d\s*x\s*\d(?:(?!\d\s*x\s*\d|[.!?]\s).)*)[.!]\s+((?:rest|descans[oa]):?\s+\d+\s*\p{L}+|\d+\s*\p{L}+\s+(?:rest|(?:de\s+)?descanso))\W*$/iu;

/** An e-mail may ask for each exercise in a sentence of its own. */
export function splitSentences(written: string): string[] {
  const [, rest, behind = ''] = REST_FIRST.exec(written) ?? [];
  if (rest) return [rest, behind];
  const line = written.replace(OWN_REST, '$1, $2');
  const sentences = line.split(
    /(?<=[.!?])\s+(?=(?:(?:[Ii]n|[Ff]rom|[Ee]n|[Dd]esde)\s+(?:la\s+)?)?(?:[Ww]eeks?|[Ss]emanas?)\s+\d)|(?<=(?:[\p{L}\d)][\p{L}\d)"']|(?:[Ww]eek|[Ss]emana)\s\d)[.!?])\s+(?=[\p{Lu}¡]|\d+\s+(?:weeks|semanas)\b|\d+(?:-\d+)?\s*(?:s|secs?|seconds|mins?|minutes)\s+(?:of\s+)?rest|rest\s+\d|descansa?\s+\d)/u,
  );
  const telling = sentences.filter(
    (sentence) =>
      HAS_SETS.test(cleanLine(sentence)) ||
      /^\d+\s*(?:rounds|rondas|vueltas)\b/i.test(cleanLine(sentence)) ||
      /^(?!take|leave|have)\D*\d+\s*(?:minutes|seconds|segundos)\b/i.test(cleanLine(sentence)) ||
      /^(?:rest|descans)/i.test(sentence),
  );
  // "Rest 90 s. Add weight when you can."
  const isRest =
    sentences.length > 1 &&
    (/^(?:rest|descans)/i.test(line.trim()) ||
      /^\d+(?:-\d+)?\s*\p{L}+\s+(?:of\s+)?rest\W*$/iu.test(sentences.at(-1) ?? ''));
  // "Add 2.5 kg every workout. Run it for 4 weeks. Rest 2 min between sets."
  const others = sentences.filter((sentence) => !isRule(sentence));
  const hasRules =
    others.length < sentences.length && !others.some((sentence) => HAS_SETS.test(cleanLine(sentence)));
  // "Every Monday do 3 rounds. Tuesday run 3 km."
  const hasDays =
    sentences.length > 1 &&
    sentences.some(
      (sentence) =>
        DAY_BEFORE.test(sentence) || saysOnlyDays(sentence) || (readSchedule(sentence)?.length ?? 0) > 1,
    );
  // "Weeks 1-2 as written. Week 3: mind your form."
  const hasWeeks = sentences.length > 1 && sentences.some((sentence) => OF_WEEK.test(sentence));
  const hasRounds = sentences.some(asksForMostRounds);
  // "5 rounds of 20 swings. Use a 16 kg bell."
  const hasWeight = sentences.slice(1).some((sentence) => readAimsOfAll(sentence)?.weight);
  return telling.length > 1 || hasRounds || hasWeight || isRest || hasRules || hasDays || hasWeeks
    ? sentences.map((sentence) => sentence.replace(BEFORE_DAY, ''))
    : [line];
}

/** "Mondays and Thursdays." and "Monday and Friday, always the same:" */
function saysOnlyDays(sentence: string): boolean {
  const { weekdays = [], rest = '' } = readDayHeader(sentence) ?? {};
  return weekdays.length > 1 && !/[\p{L}\d]/u.test(rest.replace(ALIKE, ''));
}
const ALIKE = new RegExp(String.raw`^${ALL_ALIKE}(?=\W*$)`, 'i');

/** "In week 4 …" */
const OF_WEEK = /^(?:(?:in|from|en|desde)\s+(?:la\s+)?)?(?:weeks?|semanas?)\s+\d/i;
const DAY_BEFORE = new RegExp(
  String.raw`^(?:[^:\d]{3,25}:\s*)?(?:(?:on|every|each|los|cada)\s+)?${WEEKDAY}(?!\p{L}).*\d`,
  'iu',
);
/** "Simple plan: every Monday" */
const BEFORE_DAY = new RegExp(String.raw`^[^:\d]{3,25}:\s*(?=(?:on|every|each|los|cada)\s+${WEEKDAY})`, 'iu');

/** What holds for all of a plan. */
export const isRule = (sentence: string): boolean =>
  RULE.test(sentence.trim()) ||
  Boolean(readChangedWeeks(sentence) ?? readWorkOfEach(sentence) ?? readPauseForAll(sentence)) ||
  readStepsOfMany(sentence).length > 0;
const RULE =
  /^(?:(?:\p{L}+\s+){1,4}?(?:go(?:es)?\s+up|suben?|aumentan?)\s.*\d.*\b(?:each|every|per|cada|por|weekly)(?!\p{L})|(?:(?:you|we)\s+)?(?:train|entrena(?:s|mos)?)\s+(?:on\s+|los\s+)?(?:mon|tue|wed|thu|fri|sat|sun|lun|mar|mi[eé]|jue|vie|s[aá]b|dom)|(?:repeat|repite|repetir)\s.*\d.*\b(?:each|every|per|cada|por)\s|(?:rests?|take|descans[ao]s?)[\s:].*\d|\d+(?:-\d+)?\s*(?:s|m)\p{L}*\s+(?:of\s+)?rest(?!\p{L})|(?:each|every|cada)\s.{3,20}?\s(?:add|increase|sube|suma|a[nñ]ade|aumenta)\s.*\d|(?:add|increase|sube|suma|a[nñ]ade|aumenta)\s.*\d.*\b(?:each|every|per|cada|por|weekly)(?!\p{L}))/iu;

const SHORT_WEEKDAYS: readonly Readonly<Record<string, string>>[] = [
  { L: 'Lunes', M: 'Martes', X: 'Miércoles', J: 'Jueves', V: 'Viernes', S: 'Sábado', D: 'Domingo' },
  { M: 'Monday', T: 'Tuesday', W: 'Wednesday', F: 'Friday', S: 'Saturday' },
];

/** "L: …, X: …, V: …" are days of the week. */
function nameWeekdays(lines: readonly string[]): readonly string[] {
  const letters = lines.flatMap((line) => /^\s*([A-Z])\s*[:-]\s+\S/.exec(line)?.[1] ?? []);
  const names = SHORT_WEEKDAYS.find((days) => letters.every((letter) => days[letter]));
  if (letters.length < 2 || !names || new Set(letters).size < letters.length) return lines;
  return lines.map((line) =>
    line.replace(/^\s*([A-Z])(?=\s*[:-]\s+\S)/, (all, letter: string) => names[letter] ?? all),
  );
}

/** "Main lifts: Mon squat, Wed bench" are two days. */
function partWeekdays(line: string): string[] {
  const isNamed = (readDayHeader(line)?.weekdays.length ?? 0) > 0;
  const parts = (isNamed ? line : line.replace(/^[^:\d]{3,20}:\s*/, '')).split(/\s*,\s*/);
  const days = parts.map((part) => readDayHeader(part));
  const areDays = days.every((day) => day?.weekdays.length === 1 && /^\p{L}{3}[^\d]*$/u.test(day.rest));
  return parts.length > 1 && areDays ? parts.map((part) => part.replace(/[\s:]+/, ': ')) : [line];
}

/** In a log, a date above exercises begins a day, and so does "Upper A: bench 3x5, row 3x8" where nothing else does. */
export function announceDays(written: readonly string[]): string[] {
  const lines = nameWeekdays(written.flatMap(partWeekdays));
  const titled = lines
    .map(cleanLine)
    .map(
      (line) =>
        /^([^:\d]{3,20}?\d?)(?:\s*:|\s-)\s*(\S.*)$/.exec(line) ??
        /^([a-f])\s*[:-]\s+(\S.*\dx\d.*,.*\dx\d.*)$/i.exec(line),
    );
  const isTitled = titled.map(
    (parts) =>
      parts &&
      isDayTitle(parts[1] ?? '') &&
      readDayType(parts[1] ?? '') === 'Workout' &&
      HAS_SETS.test(parts[2] ?? ''),
  );
  const titles = titled.flatMap((parts, index) => (isTitled[index] ? (parts?.[1] ?? []) : []));
  const hasDays = lines.map(cleanLine).some(
    (line) =>
      // "Push pull legs" above "Push: …", "Pull: …" and "Legs: …"
      !(titles.length > 1 && titles.every((title) => line.toLowerCase().includes(title.toLowerCase()))) &&
      !/^(?:rest|off|descanso)(?: day)?$|\s(?:off|rest|descanso|libre)\W*$/i.test(line) &&
      readDayHeader(line),
  );
  if (isTitled.filter(Boolean).length > 1 && !hasDays) {
    return lines.flatMap((line, index) => (isTitled[index] ? (titled[index]?.slice(1) ?? []) : [line]));
  }
  let days = 0;
  return lines.map((line, index) => {
    const isDate = /^\s*(?:\d{1,2}[/.]\d{1,2}(?:[/.]\d{2,4})?|\d{4}-\d\d-\d\d)\.?:?\s*$/.test(line);
    if (!isDate || lines[index - 1]?.trim()) return line;
    days += 1;
    return `Day ${days}`;
  });
}

/** "1 - 12 cal row" and "2: 10 burpees" are numbered, and no ranges. */
export const writeNumbering = (lines: readonly string[]): string[] => {
  const numbers = lines.map((line) => Number(/^\s*(\d{1,2})\s*[-–/:]\s+\S/.exec(line)?.[1] ?? 0));
  return lines.map((line, index) => {
    const number = numbers[index] ?? 0;
    const isInRow = number > 0 && (numbers[index + 1] === number + 1 || numbers[index - 1] === number - 1);
    return isInRow ? line.replace(/^(\s*\d+)\s*[-–/:]/, '$1.') : line;
  });
};

/** "Max pull-ups in one set" */
const MOST_IN_ONE_SET =
  /^\s*max(?:imum)?\s+(?:reps?\s+(?:of\s+)?)?(\p{L}[^\d,]*?)\s+in\s+(?:one|1)\s+(?:set|go)\s*$/iu;

/** A line as it was written, without what only marks it. */
export const toNote = (line: string): string =>
  line
    .normalize('NFKC')
    .replaceAll(/(?:\p{Extended_Pictographic}|\u{FE0F}|\u{200D}|[*_#`])+/gu, ' ')
    .replace(/^[\s\-•·>]+/, '')
    .replaceAll(/\s+/g, ' ')
    .trim();

/** "In the second session do …" and "El primer día: …" */
const SESSION =
  /^(?:(?:in|on|for|en)\s+)?(?:the|your|el|la|tu)\s+(first|second|third|fourth|fifth|primera?|segund[oa]|tercera?|cuart[oa]|quint[oa])\s+(?:session|day|workout|sesi[oó]n|d[ií]a|entreno|entrenamiento)(?:\s*[:,]|\s+(?:is|has|do|we\s+do|you\s+do|starts?\s+with|es|son|haz|hacemos|toca))\s*/i;

/** "15 swings (24/16 kg)", "8 hang cleans 42.5/30" and "6 box jumps 24/20\"": the second number is for women. */
const FOR_BOTH =
  /^(\d+\s+\p{L}[^()\d]*?|\p{L}[^()]*[3-9]x\d+(?=\s*\())[\s,@]*\(?(\d+(?:[.,]\d)?)\/(\d+(?:[.,]\d)?)\s*(kgs?|lbs?|["”]|in(?:ch(?:es)?)?|cm)?\)?$/iu;
function writeForBoth(all: string, name: string, more: string, less: string, unit = ''): string {
  const isLess = Number.parseFloat(less) < Number.parseFloat(more);
  if (/^["”ic]/i.test(unit) || /\b(?:box|jumps?|step-?\s?(?:ups?|overs?))\b/i.test(name))
    return `${name} (${more}/${less} ${unit === 'cm' ? unit : 'in'})`;
  return isLess ? `${name} weight: ${more} ${unit} (or ${less} ${unit})` : all;
}

export const cleanLine = (line: string): string =>
  writeNumbers(
    line
      // "B. 3 RFT:"
      .replace(/^\s*[A-H][.)]\s+(?=\d)/, '')
      .replace(MOST_IN_ONE_SET, '$1 1xmax')
      .replace(/^\s*set\s*\d+\s*[:.)-]\s*(\d{1,3})\s*$/i, '1x$1'),
  )
    .normalize('NFKC')
    .replaceAll(/\bas many (?:reps )?as (?:you can|possible)\b/gi, 'amrap')
    // "135x10, 185x8 lbs"
    .replace(
      /((?:\d{2,3}(?:[.]\d)?\s*x\s*\d{1,2}\s*[,;]\s*)+\d{2,3}(?:[.]\d)?\s*x\s*\d{1,2})\s*(lbs?|kgs?)\b/i,
      (_all, sets: string, unit: string) => sets.replaceAll(/(\d)\s*x/g, `$1 ${unit} x`),
    )
    // The second number is for women.
    .replace(/(?<!\S)(\d{1,2})\/(\d{1,2})\s*(cals?\w*)\s+(\S.*)$/i, '$1 $3 $4 ($1/$2 $3 $4)')
    .replace(/^\s*\[[^\]]*\]\s*[^:]{1,30}:\s*/, '') // who wrote it when, as chats export it
    .replaceAll(/(\d)\u{FE0F}?\u{20E3}/gu, '$1. ')
    .replaceAll('×', 'x')
    .replaceAll(/(\d)\s*times\s*(?=\d)/gi, '$1x')
    .replaceAll(
      /(\d)\s*([x*])\s*(?=\d|amrap|m[aá]x|failure|(?:al )?fallo)/gi,
      (_text, number: string, sign: string) => `${number}${sign === '*' ? 'x' : sign}`,
    )
    // "3x10 back extensions every week"
    .replace(
      /^(\W*(?:(?:then|luego)\s+)?\d{1,2}x\d[^,;+]*\p{L})\s+(?:(?:every|each)\s+week|cada\s+semana)\W*$/iu,
      '$1',
    )
    // "60 kg 4x8 every week, then …"
    .replace(
      /(\dx(?:\d+(?:-\d+)?|amrap|max))\s+(?:(?:every|each)\s+week|cada\s+semana)(?=\s*(?:$|[,.]))/i,
      '$1',
    )
    .replaceAll(/(?:\p{Extended_Pictographic}|\u{FE0F}|\u{200D}|[*_#`])+/gu, ' ')
    .replaceAll(/[–—−]/g, '-')
    // "80%/2x3" is lifted twice in each of three sets.
    .replaceAll(/(\d%)\s*\/\s*(?=\d{1,2}(?![\d.,]*\s*%|\d))/g, '$1x')
    .replace(/^[\s\-•·>]+/, '')
    // Whoever says "Good morning! Today: 20 min walk" greets.
    .replace(/^(?:good\s+morning|buenos\s+d[ií]as)(?:[\s,]+\p{L}+)?!+\s+(?:(?:today|hoy)\s*:\s*)?/iu, '')
    // "Tomorrow it's legs: start with squats 4x8"
    .replace(/^(?=[^:]*\b(?:today|tomorrow|hoy|ma[nñ]ana|toca)\b)[^:\d]{3,40}:\s+(?=\p{L}.*\d)/iu, '')
    .replace(
      /^(?:(?:then|next|luego|despu[eé]s|(?:can|could) you|please|let['’]?s|we['’]?ll|today|hoy|por favor)[\s,]+)*(?:(?:we\s+)?(?:start|begin|finish|end)\s+with|do(?=\s+\d)|(?:empieza|comienza|termina|acaba|empezamos|terminamos|acabamos)\s+con|(?:haz|se\s+hacen)(?=\s+\d))\s+(?:an?\s+|una?\s+)?/i,
      '',
    )
    .replace(
      /^(?:(?:and|y|then|next|luego|despu[eé]s)[\s,:]+)+(?=\d{1,2}\s*(?:rounds?|rondas?|vueltas?|min\w*\s+(?:emom|amrap)|(?:sets|series)(?=(?:\s+(?:of|de))?\s*:))\b|super|circuit|emom|amrap|tabata|(?:every|cada)\s+(?:\d|min))/i,
      '',
    )
    // "Ok today we're doing back squats" and "After that rows"
    .replace(
      /^(?:(?:ok(?:ay)?|alright|right|so|now|today|hoy)[\s,]+)*(?:we(?:['’]re|\s+are)\s+doing|we['’]ll\s+do|vamos\s+(?:a\s+hacer|con))\s+(?=.*\d)|^(?:after\s+that|afterwards|next\s+(?:is|are|up|comes?)|despu[eé]s\s+de\s+eso)[\s,:]+(?=.*\d)/i,
      '',
    )
    .replace(/^\(([^()]*\b(?:rest|descanso|between|entre)\b[^()]*)\)$/i, '$1')
    .replace(/,\s*(?:then\s+)?(?:the\s+)?last\s+set\s*[:,-]?\s*drop\s+to(?=\s*\d)/i, ', then drop to')
    .replace(/^ss\s*:\s*/i, 'Superset: ')
    .replace(/^w\/?up?\s*:?\s+(?=\d)/i, 'Warm-up: ')
    // "3x through" and "3 times: 10 squats, 10 push-ups"
    .replace(/^(\d{1,2})\s*(?:x|times|veces)\s*(?:through\s*:?|:)(?=\s|$)/i, '$1 rounds:')
    // "Warm up to 90x3"
    .replace(
      /^(?:warm[\s-]?up|calienta|calentar)\s+(?:to|with|hasta|con)\s+(?=\d[\d.,]*\s*(?:kgs?|lbs?)?\s*x\s*\d)/i,
      'Warm-up: ',
    )
    // "Warm up: halos, 5 each way, 10 squats. Do that 2 times."
    .replaceAll(/(?<=[:,]\s)(\p{L}[\p{L}\s-]{2,25}),\s(\d{1,2}\s)(?=(?:each|per|cada)\s\p{L}+,)/giu, '$2$1 ')
    .replace(
      /^([\p{L}\s-]{3,25}:\s)([^@%]{3,200}?)[.,;]\s(?:then\s)?(?:do|repeat|rep[ií]telo)(?:\s(?:that|it|this|them))?\s(\d)\s(?:times|veces)\W*$/iu,
      '$1$3 rounds: $2',
    )
    // "200/400/800/400 m"
    .replace(/(?<![\d:x.,])\d{3,4}(?:\s*[-/,]\s*\d{3,4}){2,}(?=\s*m(?!\p{L}))/iu, (list) =>
      (list.match(/\d+/g) ?? []).join(' m, '),
    )
    .replace(/^c\/?d(?:own)?\s*:?\s+(?=\d)/i, 'Cool-down: ')
    .replace(/^(calent|enfri)ar\s*:?\s+(?=\d)/i, '$1amiento: ')
    // "10-30 min: squats 5x5"
    .replace(/^\d{1,2}-\d{1,2}(?:\s*min\p{L}*)?\s*:\s+(?=\p{L})/iu, '')
    // "Core circuit x3 (15 crunches, 30 s plank)"
    .replace(/^(\p{L}[\p{L}\s]*circuito?)\s*x\s*(\d{1,2})\s*[:(]\s*(\d.*?)\)?$/iu, '$1: $2 rounds: $3')
    .replace(/^main(?:\s+set)?\s*:\s*(?=\d)/i, '')
    // "Superset bench 4x8 with rows 4x8"
    .replace(/^(super\s?set\b.*\dx\d.*?)\s+with\s+(?=\p{L}.*\dx\d)/iu, '$1 + ')
    // "Core (3 rounds): 15 sit-ups, 20 twists" and "Core: 3 sets - 15 sit-ups, 20 twists"
    .replace(
      /^([\p{L}\s]{3,25}?)\s*[(:-]\s*(\d{1,2})\s*(?:rounds|sets|x|rondas|vueltas|series)\)?\s*[:-]\s*(?=\d+\s*(?!reps?\b)\p{L}[^,+]+[,+]\s*\d+\s*\p{L})/iu,
      '$1: $2 rounds: ',
    )
    // "6 x 1 min run, 2 min walk" takes turns.
    .replace(
      /(\d\s*x\s*\d+\s*(?:s|m)\p{L}*\s+(?:run|jog|hard|fast|corr(?:er|iendo)|trot)\p{L}*)\s*,\s*(\d+\s*(?:s|m)\p{L}*\s+(?:walk|jog|easy|slow|camina|anda))/iu,
      '$1 / $2',
    )
    // "T1 squat 5x3, T2 bench 3x10"
    .replaceAll(/(?<=[,;:]\s)(t[1-3])\s+(\p{L}[^,;]*)/giu, '$2 ($1)')
    .replace(/^e(\d{2,3})s\b/i, 'Every $1 s')
    // "Superset A (4x): bench 10 reps + row 10 reps"
    .replace(/^(super\s?(?:set|serie)\s*[a-d\d]?)\s*\((?:x\s*)?(\d)\s*x?\)/i, '$1 ($2 rounds)')
    // "Circuit 1 (x3)", "Warm-up (2 rounds)" and "Block 1: 3 sets"
    .replace(
      /^((?:circuito?|block|bloque|part|parte)\s*(?:\d|[a-d])?|warm[\s-]?up|calentamiento)\s*[(:-]\s*(?:x\s*)?(\d{1,2})\s*(?:x|sets|series|rounds|rondas|vueltas)?\)?\s*:?$/i,
      '$1: $2 rounds',
    )
    // "Morning circuit (3x)"
    .replace(/(?<=^(?:\p{L}+\s+)*)(circuito?)\s*\((\d{1,2})\s*x\)\s*:?$/iu, '$1 x $2')
    .replace(/^(\d{1,2})\s*rft\b/i, '$1 rounds for time')
    .replace(/^(?:please|por favor)[\s,]+(?=(?:rest|descansa)\s)/i, '')
    .replace(/\bM\/?W\/?F\b/, 'Mon/Wed/Fri')
    // "Do this circuit 3 times:"
    .replace(
      /^(?:do|complete|repeat|haz|completa|repite)\b\D{0,40}?(\d{1,2})\s*(?:x|times|rounds|veces|rondas|vueltas)\s*:$/i,
      '$1 rounds:',
    )
    .replace(/^\d{1,2}\s+-\s+(?=\p{L})/u, '')
    .replace(/^[A-H]\s+(?!Stance)(?=\p{Lu}\p{Ll}+.*\dx\d)/u, '')
    .replace(
      /^(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s|to\s+finish|finally|para\s+(?:acabar|terminar))(?:[\s,]+(?=\d)|\W*$)/i,
      '',
    )
    // "1 top set of 5, then 3 back-off sets of 5 at 90%"
    .replaceAll(
      /(\d+)\s+back[\s-]?off\s+sets?\s+of\s+(\d+)\s+(?:at|@)\s*(\d+)\s*%(?!\s*of)/gi,
      '$1x$2 at $3% of top set',
    )
    .replaceAll(/(\d+)\s+(?:top|back[\s-]?off|work(?:ing)?|straight)\s+sets?\s+of\s+(?=\d)/gi, '$1x')
    .replace(SESSION, (_session, number: string) => `Day ${toCount(number)}: `)
    .replace(/^on\s+(\w+day)\s+(?:do\s+)?(?=\d)/i, '$1: ')
    .replace(
      /^(?:\d{1,2}|[a-h])[.)]\s+|^[a-h]\s*:\s+(?=\d+\s+[a-z]{3})|^t[1-3]\b[\s:.)-]*|^(?:set|round|ronda|vuelta)\s*\d+\s*[:.)-]\s*|^(?:min(?:ute)?s?|minuto|station|exercise|movement|estaci[oó]n|ejercicio)\s*\d{1,2}\s*[:.)-]\s*|^(?:odd|even|(?:im)?pares)(?:\s*min(?:ute|uto)?s?)?\s*[:-]\s*/i,
      '',
    )
    .replace(FOR_BOTH, writeForBoth)
    // "10 DB snatches (22.5)"
    .replace(
      /^(\d+\s+(?:dbs?|kbs?|dumbbell|kettlebell|barbell|goblet)\s[^()\d]*?)\s*\((\d+(?:[.,]\d)?)\)$/i,
      '$1 weight: $2',
    )
    // "Set 1 - 60 kg - 8 reps"
    .replace(/^(\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?))\s*[-,]\s*(\d{1,3})\s*(?:reps?|repeticiones)$/i, '$1 x $2')
    .replaceAll(/\s+/g, ' ')
    .trim();

export const HAS_SETS =
  /\dx(?:\d|amrap|m[aá]x|fail|(?:al )?fallo|body|bw)|\d\s*(?:sets?|series?|reps?|repeticiones|mins?|minutos?|km?|miles?|h|hours?|horas?)\b|(?:kgs?|lbs?|%)\s*x\s*\d|^\d+\s*(?:s|secs?|seconds?|seg|")\s+(?!rest|pause|hold|off|on\b|descanso|between|entre)[a-z]{3}|\d\s*@\s*\d|\d\s*\/\s*\d/i;

/** "Two routines of 20 minutes are enough." */
export const isSentence = (line: string): boolean =>
  /\p{L}[.!?:]\W*$/u.test(line) && !/\dx\d/i.test(line) && line.split(' ').length > LEAST_WORDS;
const LEAST_WORDS = 6;

export const lacksSets = (part: string, reading: Reading): boolean =>
  !HAS_SETS.test(part) || readSets(part, reading, 1).sets.length === 0;

/** A bullet sets a line in, and so do spaces. */
export const depthOf = (line: string): number =>
  2 * (/^[ \t]*/.exec(line)?.[0].replaceAll('\t', '  ').length ?? 0) + (/^\s*[-•·>*]\s/.test(line) ? 1 : 0);

const SETS_OF = String.raw`(?:\d+\+?\s*@\s*\d+\s*%(?:\s*,\s*(?=\d))?)+|\d{1,2}\s*(?:x|sets\s*(?:of|x)|series\s*(?:de|x))\s*\d(?:[\d\s@%.,-]|\bat\b|\bal\b|rpe|rir)*(?:kgs?|lbs?|rep\p{L}*)?`;
/** "3 sets of 10 each, unless noted" and "All exercises 3x12 @ 60%" */
const FOR_ALL = new RegExp(
  String.raw`^(?:.*\b(?:all|each|every|todos los|cada)\s+(?:exercises?|lifts?|movements?|ejercicios?)|everything|todo)\b\D*(${SETS_OF})|^(${SETS_OF})\s*(?:for|of|on)\s+(?:all|each|every|everything)\b`,
  'iu',
);

/** "Upper body, all 10-12 reps, 3 sets" */
const ALL_COUNTED =
  /\b(?:all|tod[ao]s?)\s+(\d{1,2}(?:-\d{1,2})?)\s*(?:reps?|repeticiones)[\s,x]+(\d)\s*(?:sets|series)\b/i;

const INTERVALS =
  /^(?!\p{L}+\s+\d+x).*?(\d{1,3})\s*(?:s|secs?|seconds?|segs?|segundos|"|'')\s*(?:of\s+|de\s+)?(?:work|on|trabajo)\b\D{0,12}(\d{1,3})\s*(?:s|secs?|seconds?|segs?|segundos|"|'')?\s*(?:of\s+|de\s+)?(?:rest|off|descanso)\b/iu;

/** "Do 100 reps of each" */
const REPS_OF_EACH =
  /^(?:(?:do|complete|haz)\s+)?(\d{1,3})\s*(?:reps?|repeticiones)\s+(?:of|de)\s+(?:each|cada\s+un[oa])(?!\p{L})/iu;
/** "45/15 x 4 rounds" */
const ON_AND_OFF =
  /^(\d{2})(?:\s*s\p{L}*|")?\s*\/\s*(\d{2})(?:\s*s\p{L}*|")?[\s,]*(?:x\s*)?(\d{1,2})\s*(?:rounds|rondas|vueltas)?\s*:?$/iu;

/** What "Circuit: 3 rounds, 40 s of work, 20 s of rest" is made of. */
const WORDS_OF_INTERVALS =
  /(?<!\p{L})(?:circuito?|rounds?|rondas?|vueltas?|sets|series|x|s|secs?|seconds?|segs?|segundos|of|de|work|on|trabajo|rest|off|descanso|and|y)(?!\p{L})/giu;

/** Eight times 20 seconds of work and 10 of rest, wherever it is written. */
const TABATA = '8x20s, rest 10s';

/** "Tabata" and "Tabata x 8 (20 on / 10 off)" */
const ONLY_TABATA =
  /^tabata(?:[\s\d:()/,"'x-]|\b(?:exercises|ejercicios|s|secs?|seconds|min|minutes|on|off|work|rest|rounds?|sets?|each|of|trabajo|descanso|rondas|series|de|y|and)\b)*$/i;

/** "Tabata: burpees" */
export const writeTabata = (line: string): string =>
  line.replace(/^tabata\s*:?\s+(\p{L}[^\d,;]*)$/iu, `$1 ${TABATA} (Tabata)`);

export interface UsualSets {
  sets: string;
  /** It holds for the exercises right below, and not for all of the plan. */
  isForNext: boolean;
  /** The line says more than that. */
  isNote: boolean;
  /** The exercises are done in turn. */
  isCircuit?: boolean;
}

/** "3 sets of 10 for everything" below days that only name their exercises */
export function findUsualSetsBehind(lines: readonly string[]): UsualSets | undefined {
  const [only, ...others] = lines
    .map((line) => cleanLine(line.slice(0, LONGEST_SAID)))
    .filter((line) => HAS_SETS.test(line));
  const said = only && others.length === 0 ? readUsualSets(only) : undefined;
  return said?.isForNext ? undefined : said;
}

const LONGEST_SAID = 200;

/** What a line says of the sets of exercises that stand without any: "21-15-9", "40 s work, 20 s rest" or "All 3x12". */
export function readUsualSets(written: string): UsualSets | undefined {
  const line = written.replace(ALL_COUNTED, 'all exercises $2x$1');
  if (/^\d{1,2}(?:-\d{1,2}){2,}(?:\s*reps?)?(?:\s*(?:of|for time|de))*\s*:?$/i.test(line)) {
    return { sets: (line.match(/\d+/g) ?? []).join('/'), isForNext: true, isNote: false };
  }
  const [ofEach = '', each = ''] = REPS_OF_EACH.exec(line) ?? [];
  if (each) return { sets: `1x${each}`, isForNext: true, isNote: /\p{L}/u.test(line.slice(ofEach.length)) };
  // "3x8-12 @ RIR 2:" above their names
  if (/^\d{1,2}x\d.*:$/i.test(line) && saysOnlySets(line))
    return { sets: line.slice(0, -1), isForNext: true, isNote: false };
  const [, on = '', off = '', often = ''] = ON_AND_OFF.exec(line) ?? [];
  if (on) return { sets: `${often}x${on}s, rest ${off}s`, isForNext: true, isNote: false, isCircuit: true };
  const [, work, rest] = (/\dx\d/i.test(line) ? null : INTERVALS.exec(line)) ?? [];
  if (work) {
    const times = /(\d{1,2})\s*(?:rounds?|rondas?|vueltas?|x\b|times|sets)/i.exec(line)?.[1] ?? '1';
    const isCircuit = /circuit|rounds|rondas|vueltas/i.test(line);
    const isNote = /\p{L}/u.test(line.replaceAll(WORDS_OF_INTERVALS, ''));
    return { sets: `${times}x${work}s, rest ${rest}s`, isForNext: true, isNote, isCircuit };
  }
  if (ONLY_TABATA.test(line)) {
    const [times = '8'] = /\d+(?=\s*(?:x\b|rounds|sets|rondas|series))|(?<=x\s*)\d+/i.exec(line) ?? [];
    return { sets: TABATA.replace('8', times), isForNext: true, isNote: true };
  }
  const [, ofAll = ''] = /^All exercises (.*)$/.exec(line) ?? [];
  if (ofAll && saysOnlySets(ofAll)) return { sets: ofAll, isForNext: false, isNote: false };
  const [all, sets, first] = FOR_ALL.exec(line) ?? [];
  return all ? { sets: sets ?? first ?? '', isForNext: false, isNote: all !== line } : undefined;
}

const WEEK_LOAD = new RegExp(
  String.raw`^\W*(?:(?:all|everything|todo|leave|keep|deja)\s+)?(?:@\s*|at\s+|al?\s+)?(?:(\d{2,3}(?:[.,]\d)?\s*%)(?:\s*(?:of\s+)?(?:1?rm|tm|max))?|${EFFORT})\W*$`,
  'iu',
);

/** What "Week 1 (70%)", "Week 2: 2 RIR" and "Week 3: power (RPE 8)" say of all lifts. */
export function readWeekLoad(rest: string): string {
  const [all, share] = WEEK_LOAD.exec(/\(([^()]+)\)\W*$/.exec(rest)?.[1] ?? rest) ?? [];
  return share ?? (all ? `RPE ${readEffort(all)?.rpe}` : '');
}

/** An effort may stand beside a weight, but not beside another effort. */
export function withWeekLoad(part: string, load: string): string {
  const isShare = load.endsWith('%');
  const isKnown = /rpe|rir/i.test(part) || (isShare && /\d\s*(?:%|kgs?\b|lbs?\b)/i.test(part));
  return load && /\dx\d/i.test(part) && !isKnown ? `${part} ${isShare ? '@ ' : ''}${load}` : part;
}
