/**
 * Turns a line of a workout plan, in English or Spanish, into short notation in digits, such as
 * "3x10" or "AMRAP 15 min". The word tables feed both the patterns and toCount, so a word that a
 * pattern finds also has its value. writeNumbers then sends the line through one long chain of
 * replacements, each working on what the earlier ones left. Their order matters: "one-minute" must
 * become "1 minute" before the patterns for timed sets look for digits. A helper that finds its
 * match unfit hands the text back unchanged.
 */
export const ORDINALS = new Map(
  [
    'first second third fourth fifth sixth',
    'primera segunda tercera cuarta quinta sexta',
    'primer segundo tercer cuarto quinto sexto',
  ].flatMap((words) => words.split(' ').map((word, index) => [word, index + 1] as const)),
);
/**
 * A word's value is its place in its list plus one, so each list must start at one and leave no
 * gap. The English words must also stay first, because TENS_OF_WEIGHT takes the first nine keys as
 * "one" to "nine".
 */
export const NUMBER_WORDS = new Map(
  [
    'one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen',
    'un dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince',
  ].flatMap((words) => words.split(' ').map((word, index) => [word, index + 1] as const)),
);
/**
 * Has a bare "|" at its top level, so a pattern that uses it must put it in a group, or the "|"
 * would split the whole pattern. The \b belongs to the words alone and keeps "six" from matching
 * in "sixteen"; after digits the user of the pattern has to set the limit.
 */
export const NUMBER = String.raw`\d{1,2}|(?:${[...NUMBER_WORDS.keys()].join('|')})\b`;

/**
 * "twenty" at index 0 gives 10 * 2 = 20 and "hundred" at index 8 gives 100. "hundred" must stay
 * last, since HUNDREDS cuts off the last key to get only the tens.
 */
const TENS = new Map(
  'twenty thirty forty fifty sixty seventy eighty ninety hundred'
    .split(' ')
    .map((word, index) => [word, 10 * (index + 2)] as const),
);
/**
 * "Twenty-five kg" becomes "25 kg" and "a hundred pounds" becomes "100 pounds". The unit is only
 * looked at, not consumed, so it stays in the line, but the space before it is consumed and the
 * replacement has to write it again. Without such a unit the words stay as they are.
 */
const TENS_OF_WEIGHT = new RegExp(
  String.raw`\b(?:(?:an?|one)\s+)?(${[...TENS.keys()].join('|')})(?:[\s-]+(${[...NUMBER_WORDS.keys()].slice(0, 9).join('|')}))?\s+(?=(?:kilos?|kgs?|pounds?|lbs?|sec|min|reps?)\w*)`,
  'gi',
);

/**
 * Reads digits, a number word or an ordinal. The result is 0 for undefined, for empty text and for
 * an unknown word, so callers can take 0 as "no number".
 */
export const toCount = (text: string | undefined): number => {
  // The keys of both maps are in lower case, while the patterns also match "Three".
  const word = (text ?? '').toLowerCase();
  // Number("three") is NaN, which ?? would let through, so || is needed to get to the maps.
  return Number(word) || (NUMBER_WORDS.get(word) ?? ORDINALS.get(word) ?? 0);
};

/** "At one fifty" is 150. */
const HUNDREDS = new RegExp(
  String.raw`(?<=\bat\s+)(one|two|three)\s+(${[...TENS.keys()].slice(0, -1).join('|')})\b`,
  'gi',
);

/**
 * The middle group decides the result: "three by ten" becomes "3x10", while "three sets of ten"
 * keeps its words as "3 sets of 10". The last \b rejects "sets of 100", of which NUMBER could
 * otherwise take the "10".
 */
const SETS_IN_WORDS = new RegExp(
  String.raw`\b(${NUMBER})\s+(sets?\s+of|series?\s+de|by)\s+(${NUMBER})\b`,
  'gi',
);

/**
 * Catches counts with no second number behind them, as in "four rounds". It also makes "3 times"
 * of "three times", which TIMED_BEFORE needs because it takes its count in digits only.
 */
const COUNTED_IN_WORDS = new RegExp(
  String.raw`\b(${[...NUMBER_WORDS.keys()].join('|')})\s+(?=(?:sets?|series|reps?|rounds?|rondas?|times|veces)\b)`,
  'gi',
);

/** "A minute and a half" */
const AND_HALF = /\b(an?|one|un|\d)\s*(minutes?|minutos?|mins?)\s+(?:and\s+a\s+half|y\s+medio)\b/gi;
/** "Three 30-second planks" */
const COUNTED_TIMES = new RegExp(
  String.raw`\b(${NUMBER})\s+(\d+)[\s-]*(s|secs?|seconds?|segundos?|mins?|minutes?|minutos?)[\s-]+(\p{L}[\p{L}-]+)(?=\W*$)`,
  'giu',
);
/**
 * Brings two groups, the amount and the unit, so one more group here would shift $1 to $4 in the
 * replacements for TIMED_BEFORE and TIMED_BEHIND. The unit has no end of its own: the space or \b
 * that follows in those patterns forces "seconds" to match whole and not just its "s".
 */
const TIMED = String.raw`(\d+)[\s-]*(s|secs?|seconds?|segs?|segundos?|mins?|minutes?|minutos?)`;
/** "A one-minute plank three times" */
const TIMED_BEFORE = new RegExp(
  String.raw`\b(?:an?\s+|una?\s+)?${TIMED}\s+(\p{L}[\p{L}\s-]*?),?\s+(\d+)\s+(?:times|veces)\b`,
  'giu',
);
/** "3 planks of 30 seconds" */
const TIMED_BEHIND = new RegExp(
  String.raw`\b(\d{1,2})\s+((?!(?:sets?|series?|reps?|rounds?|rondas?|vueltas?|min|sec|seg|x|but|pero)\p{L}*\s)\p{L}[\p{L}\s-]*?)\s+(?:of|for|de)\s+${TIMED}\b`,
  'giu',
);
/**
 * "A one-minute plank 3 times" becomes "A 1 minute plank 3 times", which TIMED_BEFORE can then
 * turn into "plank 3x1 minute". The hyphen or space behind the word is consumed and written again
 * as one space.
 */
const TIME_IN_WORDS = new RegExp(
  String.raw`\b(${[...NUMBER_WORDS.keys()].join('|')})[\s-]+(?=(?:minute|second|minuto|segundo)s?\b)`,
  'gi',
);

/**
 * "30 s each side, three times" becomes "3x30 s each side". The optional part sits inside the
 * second group, so that without a side the group is empty and not undefined, which would be
 * printed. It runs after TIMES_BETWEEN, whose result "30 seconds each leg, 2 times" it turns into
 * "2x30 seconds each leg".
 */
const TIMES_BEHIND = new RegExp(
  String.raw`\b(\d+\s*(?:s|secs?|seconds?|mins?|minutes?))((?:\s+(?:on\s+)?(?:each|per|every)\s+(?:side|leg|arm))?),?\s+(${NUMBER})\s+times\b`,
  'gi',
);

/** "30 seconds, 2 times each leg" */
const TIMES_BETWEEN = new RegExp(
  String.raw`\b(\d+\s*(?:s|secs?|seconds?|mins?|minutes?)),?\s+(${NUMBER})\s+times\s+((?:on\s+)?(?:each|per|every)\s+(?:side|leg|arm))`,
  'gi',
);

/** "Two 10 kg dumbbells" */
const TWO_DUMBBELLS =
  /\b(?:two|2|dos)\s+(?=\d+(?:[.,]\d)?\s*(?:kgs?|lbs?|pounds?|kilos?)\s+(?:dumbbells|dbs|kettlebells|mancuernas))/gi;
/** "Dos mancuernas de 10 kg" */
const TWO_OF_WEIGHT =
  /\b(?:two|2|dos)\s+(dumbbells|kettlebells|mancuernas|pesas)\s+(?:of|de)\s+(\d+(?:[.,]\d)?\s*(?:kgs?|lbs?|pounds?|kilos?)?)(?!\p{L})/giu;

/** "12, 10 and 8 reps" */
const LAST_OF_LIST =
  /(?<=(?:\d,|[:(])\s*\d+(?:[.,]\d)?)\s+(?:and|y|&)\s+(?=\d+(?:[.,]\d)?\s*(?:rep|kg|lb|kilo|%))/gi;
/** "225x5 275x3 315x1 lb" */
const WEIGHTS_AND_UNIT =
  /(?<!\d)((?:(?:[2-9]\d|\d{3})(?:\.\d)?\s?x\s?\d{1,2}\s+)+(?:[2-9]\d|\d{3})(?:\.\d)?\s?x\s?\d{1,2})\s*(lbs?|kgs?)(?![\p{L}])/giu;
/** "As many rounds as possible" and "todas las rondas que puedas" */
const MOST_ROUNDS =
  /(?:as\s+many|how\s+many|(?:todas|tod[oa]s?\s+las|tantas|el\s+m[aá]ximo(?:\s+n[uú]mero)?\s+de)(?:\s+las)?)\s+(?:full\s+)?(?:rounds?|times|rondas|vueltas|veces)(?:\s+and\s+reps)?\s+(?:as\s+|que\s+|como\s+)?(?:possible|(?:you\s+can|can\s+you)(?:\s+(?:do|get))?|puedas|posibles?)/iu;
/**
 * Like MOST_ROUNDS it must not get the g flag: both are shared by exec and test, and a global
 * pattern would begin its next search where the last one ended.
 */
const IN_MINUTES = /(?:(?:in|for|en|durante)\s+)?(\d{1,2})[\s-]*min\p{L}*/iu;
/** "Set a timer for 15 min and do as many rounds as you can of:" as "AMRAP 15 min:" */
function writeMostRounds(line: string): string {
  // The two may stand in either order, so each is searched in the whole line. If one is absent,
  // the line stays as it is.
  const [rounds, time] = [MOST_ROUNDS.exec(line), IN_MINUTES.exec(line)];
  if (!rounds || !time) return line;
  // Takes the end of whichever phrase stands later, and only the text behind it is kept. "As many
  // rounds as possible in 12 minutes: 5 pull-ups" is cut after "minutes" and gives "AMRAP 12 min:
  // 5 pull-ups".
  const end = Math.max(...[rounds, time].map(({ index, 0: said }) => index + said.length));
  return `AMRAP ${time[1]} min: ${line.slice(end).replace(/^[\s:,?]*(?:(?:of|de)(?!\p{L}))?[\s:]*/iu, '')}`.trim();
}
/**
 * Tests the same two patterns as writeMostRounds, so for the same text it is true exactly when
 * that function rewrites the line. The two conditions must change together.
 */
export const asksForMostRounds = (line: string): boolean => MOST_ROUNDS.test(line) && IN_MINUTES.test(line);
/** "AMRAP (12 mins)", "AMRAP de 12 minutos" and "12:00 AMRAP" */
const AMRAP =
  /^amrap[\s(:,-]+(?:(?:in|for|de|en)\s+)?(\d{1,2})\s*(?:min\p{L}*|'|m|:00)\)?(?!\p{L})|^(\d{1,2}):00\s+amrap(?!\p{L})/iu;
/** "6 strides of 100 m" */
const STRIDES =
  /\b(\d{1,2})\s+(strides|sprints|accelerations|repeats|rectas|progresiones|progresivos|aceleraciones|cuestas)\s+(?:of|de)\s+(\d+\s*(?:m|s|sec|seg)\p{L}*)/giu;
/** "1-2-3-4-5, three times" */
const LADDER_TIMES =
  /\b(\d{1,2}(?:-\d{1,2}){2,})\s*[,(x]?\s*(\d)\s*(?:x|times|rounds|veces|rondas|vueltas)(?:\s+(?:through|over))?(?![\p{L}\d])\)?/giu;
/**
 * One group with the number and its unit, such as "90 s" or "2'". A bare "m" is accepted too and
 * may be metres, which is why the replacement for WORK_AND_EASE checks the easy part with
 * IN_METRES.
 */
const SPAN_OF_TIME = String.raw`(\d+(?::\d\d)?\s*(?:secs?|seconds?|segs?|segundos?|s|mins?|minutes?|minutos?|m|'|"))`;
/**
 * Words of effort such as "hard" are captured and kept in the result. "On" and "work" match
 * outside the inner group, so they leave it undefined and vanish: "1 min on / 1 min off x 10"
 * becomes "10x1 min, rest 1 min".
 */
const WORKED = String.raw`(?:(hard|fast|sprints?|all[\s-]out|fuertes?|r[aá]pidos?|a\s+tope|a\s+fondo|run(?:ning)?|jog(?:ging)?|corriendo|trotando)|on|work|trabajo)`;
/**
 * Captures nothing, so "easy", "walk" and "off" all end up as plain "rest". A group added here
 * would shift the count that ON_AND_OFF reads behind it.
 */
const EASED =
  '(?:easy|slow|off|rest|walk(?:ing)?|jog|light|recovery|suaves?|lentos?|descanso|trote|caminando)';
/** "10 x (30 s hard / 90 s easy)" and "5 series de 3 min a tope con 2 min suave" */
const WORK_AND_EASE = new RegExp(
  String.raw`\b(\d{1,2})\s*(?:x|sets?\s+of|series?\s+de)\s*\(?\s*${SPAN_OF_TIME}\s*${WORKED}\s*(?:[/,+-]|and|y|with|w\/|con)\s*${SPAN_OF_TIME}\s*${EASED}(?:\s*\))?`,
  'giu',
);
/** Nobody jogs for 200 minutes between two sprints. */
const IN_METRES = /^\d{2,}\s*m$/i;
/** "Run 1 min, walk 2 min x 8" */
const RUN_AND_WALK = new RegExp(
  String.raw`\b(run|jog|corre[r]?|trota[r]?)\s+${SPAN_OF_TIME}\s*(?:[,/+]|and|then|y|luego)\s*(?:walk|camina[r]?)\s+${SPAN_OF_TIME}\s*[,(]?\s*(?:x\s*(\d{1,2})|(\d{1,2})\s*(?:x|times|veces))(?!\d)\)?`,
  'giu',
);
/** "1 min on / 1 min off x 10" and "3 min fast / 2 min easy x 5" */
const ON_AND_OFF = new RegExp(
  String.raw`${SPAN_OF_TIME}\s*${WORKED}\s*[/,+-]?\s*${SPAN_OF_TIME}\s*${EASED}\s*[,(]?\s*x\s*(\d{1,2})(?!\d|\s*(?:rounds|rondas|vueltas))\)?`,
  'giu',
);
/**
 * Removes the word only ahead of three or more numbers joined by hyphens, so "Ladder 1-10" keeps
 * it. "Ladder: 1-2-3, 3 times" is left as "1-2-3, 3 times", which LADDER_TIMES later writes as
 * "3x1-2-3".
 */
const LADDER_BEFORE =
  /^(?:(?:de|a)scending\s+)?(?:ladder|escalera)(?:\s+(?:de|a)scendente)?\s*:?\s*(?=\d+(?:-\d+){2,})/i;
/** "…, last set drop set: 20/15/10 kg" */
const DROPS =
  /[,;]?\s*(?:the\s+)?last\s+set\s+drop\s?set\s*[:,-]?\s*(\d+(?:[.,]\d)?)\/((?:\d+(?:[.,]\d)?\/)*\d+(?:[.,]\d)?)\s*(kgs?|lbs?)/gi;
/**
 * "20/15/10 kg" arrives as "20", "15/10" and "kg" and becomes " @ 20 kg, then drop to 15 kg x max,
 * then drop to 10 kg x max". The space in front is needed because DROPS consumes the comma and
 * space before "last set".
 */
const writeDrops = (_all: string, first: string, others: string, unit: string) =>
  ` @ ${first} ${unit}${others
    .split('/')
    .map((weight) => `, then drop to ${weight} ${unit} x max`)
    .join('')}`;
/** "…, drop set at the end (10 kg to failure)" */
const DROP_AT_END =
  /[,;(]?\s*(?:with\s+an?\s+)?drop\s?set\s+(?:at\s+the\s+end|on\s+the\s+last\s+(?:set|one)|al\s+final)\s*[(:,-]?\s*(?:(?:at|to|with|a|con)\s+)?(\d+(?:[.,]\d)?\s*(?:kgs?|lbs?))\s*(?:x\s*(\d+)|(?:x\s*|to\s+|al\s+)?(?:failure|max|fallo))?\s*\)?/giu;
/** "…, on the last set drop to 35 kg and go to failure" */
const LAST_DROP =
  /[,;(]?\s*(?:and\s+)?(?:on\s+|en\s+)?(?:the\s+|la\s+)?(?:last|[uú]ltima)\s+(?:set|serie)\s*[:,-]?\s*(?:drop|baja)(?:\s?set|\s+(?:the\s+weight|el\s+peso))?\s+(?:to|a)\s+(\d+(?:[.,]\d)?\s*(?:kgs?|lbs?)?)(?=\s*(?:$|[,;.)](?!\d)|and|y\s|to|until|al\s|hasta))(?:,?\s*(?:and\s+|y\s+)?(?:(?:go|rep\s+out|sigue)\s+)?(?:to|until|al|hasta\s+el)\s+(?:failure|fallo))?\)?/giu;

/** "100 push-ups in sets of 20" */
const writeTotal = (all: string, total: string, name: string, reps: string) =>
  Number(total) % Number(reps) === 0 ? `${name} ${Number(total) / Number(reps)}x${reps}` : all;

/** "5x60, 3x100, 1x140" are repetitions with more and more weight. */
const UP_TO_WEIGHT =
  /(?<![\d,.])\d{1,2}\s*x\s*\d{2,3}(?:\s*[,;]\s*\d{1,2}\s*x\s*\d{2,3}(?![\d,.]*\s*\p{L}))+/giu;
/**
 * Below this the second number is taken for repetitions, so "3x12, 2x15" remains sets and
 * repetitions.
 */
const LEAST_WEIGHT = 40;
/**
 * Accepts the list as a whole or not at all. "5x60, 3x100, 1x140" gives the pairs 5 and 60, 3 and
 * 100, 1 and 140, and is written "5 @ 60, 3 @ 100, 1 @ 140".
 */
function writeWeights(list: string): string {
  const sets = list.split(/\s*[,;]\s*/).map((set) => set.split(/\s*x\s*/i).map(Number));
  // The first set has none before it, so the defaults compare it with its own repetitions and a
  // weight of 0. Only LEAST_WEIGHT can then reject it.
  const isRising = sets.every(([reps = 0, weight = 0], index) => {
    const [before = reps, lighter = 0] = sets[index - 1] ?? [];
    // The weight must rise with each set, while the repetitions may stay equal or fall. "5x60,
    // 5x80" passes, but "5x80, 5x80" and "3x60, 5x80" don't.
    return weight >= LEAST_WEIGHT && weight > lighter && reps <= before;
  });
  // The result replaces the match, so a list that fails the test has to come back as it was.
  return isRising ? sets.map(([reps, weight]) => `${reps} @ ${weight}`).join(', ') : list;
}

/** "Squat 5 5 5" and "bench 3 8 60", which is the weight */
const BARE_NUMBERS = /^(\p{L}[^\d,:;]*?)\s+(\d{1,3}(?:\s+\d{1,3}){2,9})$/u;
/**
 * The pattern guarantees a name without digits and three to ten numbers. Three numbers are tried
 * as sets, repetitions and weight first, then any list as the repetitions of each set.
 */
function writeBareNumbers(all: string, name: string, list: string): string {
  const [sets = 0, reps = 0, weight = 0, ...others] = list.split(/\s+/).map(Number);
  // "Bench 3 8 60" becomes "bench 3x8 weight: 60" with the name as written. "Squat 5 5 5" fails
  // because 5 is below 20, "squat 12 10 8" already because 12 is more than 10 sets, and a fourth
  // number rules this reading out.
  if (sets <= 10 && reps <= 30 && weight >= 20 && others.length === 0)
    return `${name} ${sets}x${reps} weight: ${weight}`;
  // With no number above 30, "squat 12 10 8" becomes "squat 12/10/8". A larger one, as in "bench
  // 60 80 100", can't be read as repetitions here, and the line stays unchanged.
  return [sets, reps, weight, ...others].every((count) => count <= 30)
    ? `${name} ${list.replaceAll(/\s+/g, '/')}`
    : all;
}

/** "Three sets of ten" as "3 sets of 10", and "30 seconds, three times" as "3x30 seconds". */
export const writeNumbers = (line: string): string =>
  line
    .replaceAll(
      /(?<=\d.*)\btwice\b(?!\s+(?:an?|per|(?:each|every)(?!\s+(?:side|leg|arm))|the|as)\b)/gi,
      '2 times',
    )
    .replaceAll(SETS_IN_WORDS, (_text, sets: string, of: string, reps: string) =>
      /^by$/i.test(of) ? `${toCount(sets)}x${toCount(reps)}` : `${toCount(sets)} ${of} ${toCount(reps)}`,
    )
    .replaceAll(
      TENS_OF_WEIGHT,
      (_text, tens: string, ones?: string) => `${(TENS.get(tens.toLowerCase()) ?? 0) + toCount(ones)} `,
    )
    .replaceAll(
      HUNDREDS,
      (_text, hundreds: string, tens: string) =>
        `${100 * toCount(hundreds) + (TENS.get(tens.toLowerCase()) ?? 0)}`,
    )
    .replaceAll(COUNTED_IN_WORDS, (_text, count: string) => `${toCount(count)} `)
    .replaceAll(AND_HALF, (_text, count: string) => `${60 * (Number(count) || 1) + 30} s`)
    .replaceAll(
      /\b(\d):(\d\d)\s*(?:min(?:ute|uto)?s?|m)\b(?!\s*(?:\/|per))/gi,
      (_text, minutes: string, seconds: string) => `${60 * Number(minutes) + Number(seconds)} s`,
    )
    .replaceAll(
      /\b(\d)\s*(?:min(?:ute|uto)?s?|m|')\s*(?:and\s+|y\s+)?(\d\d)\s*(?:s|secs?|seconds?|segs?|segundos|")(?![\p{L}\d])/giu,
      (_text, minutes: string, seconds: string) => `${60 * Number(minutes) + Number(seconds)} s`,
    )
    .replaceAll(WORK_AND_EASE, (all, times: string, work: string, how = '', ease = '') =>
      IN_METRES.test(ease) ? all : `${times}x${work}${how && ` ${how}`}, rest ${ease}`,
    )
    .replaceAll(
      ON_AND_OFF,
      (_all, work: string, how = '', ease = '', times = '') =>
        `${times}x${work}${how && ` ${how}`}, rest ${ease}`,
    )
    .replaceAll(RUN_AND_WALK, '$1 $4$5x$2, rest $3')
    // "2 h 30 min" and "1h30"
    .replaceAll(
      /\b(\d)\s*h(?:rs?|ours?|oras?)?\s*(?:and\s+|y\s+)?(\d{2})(?:\s*min\p{L}*)?(?![\p{L}\d])/giu,
      (_all, hours: string, minutes: string) => `${60 * Number(hours) + Number(minutes)} min`,
    )
    .replaceAll(STRIDES, '$1x$3 $2')
    // "3 sets of 4x400 m"
    .replace(
      /\b(\d)\s*(?:sets\s+of|series\s+de|x)\s*\(?(\d{1,2})\s*x\s*(?=\d+\s*(?:m|km|s|sec|min)(?!\p{L}))/iu,
      (_all, sets: string, times: string) => `${Number(sets) * Number(times)}x`,
    )
    .replace(BARE_NUMBERS, writeBareNumbers)
    // "80% of your max (120 kg)" and "85% (max 150)"
    .replace(/(%[^()\d]*\bmax)\s*\((?=\d{2,3})/i, '$1 (1RM ')
    .replace(/(?<=%[^()]*)\(max\s+(?=\d{2,3})/i, '(1RM ')
    // "With twenties"
    .replaceAll(
      /(?<=\bwith\s+(?:the\s+)?)(twent|thirt|fort|fift|sixt)ies\b/gi,
      (_all, tens: string) => `${TENS.get(`${tens.toLowerCase()}y`)}s`,
    )
    // "10L/10R"
    .replaceAll(/(?<!\d)(\d{1,2})\s*L\s*[/,+]\s*\1\s*R\b/gi, '$1/$1')
    // "1-2-3-2-1 min"
    .replaceAll(
      /(?<![\d-])(\d{1,2}(?:-\d{1,2}){2,})\s*(min(?:ute|uto)?s?|km?)(?!\p{L})/giu,
      (_all, list: string, unit: string) => `${list.replaceAll('-', ` ${unit}, `)} ${unit}`,
    )
    .replaceAll(UP_TO_WEIGHT, writeWeights)
    .replace(LADDER_BEFORE, '')
    // "Today I want you to do 3 rounds of 15 squats"
    .replace(/^[^\d:]{3,80}\s(?=\d{1,2}\s*(?:rounds|rondas|vueltas)\s+(?:of|de)\s+\d)/i, '')
    .replace(/^(\d{1,2})-min(?:ute)?\s+(?=amrap|emom)/i, '$1 min ')
    // "12-10-8 @ 80-90-100 kg"
    .replaceAll(/(?<![\d-])\d{2,3}(?:-\d{2,3}){2,}(?=\s*(?:kgs?|lbs?)(?!\p{L}))/giu, (weights) =>
      weights.replaceAll('-', '/'),
    )
    // "14kg/10kg/6kg"
    .replaceAll(/(\d)\s*(kgs?|lbs?)\/(?=\d+(?:[.,]\d)?\s*\2)/gi, '$1/')
    .replaceAll(DROPS, writeDrops)
    // "40s/20s x3"
    .replaceAll(/\b(\d{2})\s*s\s*\/\s*(\d{1,2})\s*s\s*x\s*(\d{1,2})\b/gi, '$3x$1s, rest $2s')
    .replace(/^(?:accumulate|complete|acumula|completa)\s+(?=\d+\s+\p{L})/iu, '')
    .replace(/^(\d+)\s+(\p{L}[^\d,]*?)\s+(?:in|en)\s+(?:sets|series)\s+(?:of|de)\s+(\d+)$/iu, writeTotal)
    .replace(/^.*$/u, writeMostRounds)
    .replace(AMRAP, (_all, behind = '', before = '') => `AMRAP ${behind + before} min`)
    .replaceAll(LAST_OF_LIST, ', ')
    .replaceAll(WEIGHTS_AND_UNIT, (_all, sets: string, unit: string) =>
      sets
        .trim()
        .replaceAll(/\s?x\s?(\d+)\s*/gi, ` ${unit} x $1, `)
        .replace(/, $/, ''),
    )
    .replaceAll(
      DROP_AT_END,
      (_all, weight: string, reps?: string) => `, then drop to ${weight} x ${reps ?? 'max'}`,
    )
    .replace(/^(?:pauses?|breaks?|pausas?)\s*:\s*(?=\d)/i, 'Rest: ')
    .replace(/\balternat(?:e|ing)\s+between\s*:?$/i, 'alternating')
    // "Each exercise for 45 s with 15 s rest"
    .replace(
      /\b(?:each|every)\s+(?:exercise|movement|station)\s+(?:for\s+)?(\d+\s*(?:s|secs?|seconds?))\s*(?:with|then|and|,|\/)\s*(?=\d+\s*(?:s|secs?|seconds?)\s*(?:of\s+)?rest)/i,
      '$1 work, ',
    )
    // "45 s per exercise, 15 s between"
    .replace(
      /(\d+\s*(?:s|secs?|seconds?))\s+(?:per|each)\s+(?:exercise|station)\s*,?\s*(?:and\s+|with\s+)?(\d+\s*(?:s|secs?|seconds?))\s+(?:rest\s+)?(?:in\s+)?between\b/i,
      '$1 work, $2 rest',
    )
    .replaceAll(LADDER_TIMES, '$2x$1')
    .replaceAll(LAST_DROP, ', then drop to $1 x max')
    .replaceAll(TWO_DUMBBELLS, '2x')
    .replaceAll(TWO_OF_WEIGHT, '2x$2 $1')
    .replaceAll(TIME_IN_WORDS, (_text, count: string) => `${toCount(count)} `)
    .replaceAll(
      COUNTED_TIMES,
      (_text, count: string, time: string, unit: string, name: string) =>
        `${name} ${toCount(count)}x${time} ${unit}`,
    )
    .replaceAll(TIMED_BEFORE, '$3 $4x$1 $2')
    .replaceAll(TIMED_BEHIND, '$2 $1x$3 $4')
    .replaceAll(TIMES_BETWEEN, '$1 $3, $2 times')
    .replaceAll(
      TIMES_BEHIND,
      (_text, time: string, side: string, sets: string) => `${toCount(sets)}x${time}${side}`,
    );
