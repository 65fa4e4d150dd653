// What the forms of a line's parts have in common.

/** The end of a word, or the x of "60kgx5". */
export const END = String.raw`(?!(?!x\s*\d)[\p{L}\d])`;
/**
 * Each string counts from 1 by itself, so "a", "an" and "una" stand alone to mean 1; in one string
 * "an" would become 2. The keys are lower case, as readPause looks them up, and also become
 * alternatives in PAUSE.
 */
export const WORDS = new Map(
  [
    'one two three four five six seven eight nine ten',
    'un dos tres cuatro cinco seis siete ocho nueve diez',
    'a',
    'an',
    'una',
  ].flatMap((words) => words.split(' ').map((word, index) => [word, index + 1] as const)),
);
/**
 * Its one capturing group is read by position: in PAUSE it is the fourth group behind a number and
 * the sixth behind a word, which is how readPause takes them apart. A further group would shift
 * these.
 */
const TIME = String.raw`(secs?|seconds?|segs?|segundos?|s|"|mins?|minutes?|minutos?|m|')${END}`;
/** "1:30", "90 s", "2-3 min" and "two minutes" */
export const PAUSE = String.raw`(?:(\d)[:'](\d\d)(?:\s*(?:mins?|m)${END}|''|")?|(\d+(?:[.,]\d)?)(?:\s*(?:-|to|a)\s*\d+(?:[.,]\d)?)?(?:\s*-?${TIME})?|(${[...WORDS.keys()].join('|')})\s+${TIME})`;
/**
 * Optional as a whole, so that REST_BEHIND also matches "rest" alone.
 */
export const BETWEEN = String.raw`(?:\s*(?:(?:between|after|entre|tras|in between|for|on|para|en|al terminar)\s*(?:the|las|each|every|all|cada|todos los|todas las)?|all|every|each)\s*(?:sets?|series?|rounds?|rondas?|vueltas?|supersets?|superseries?|exercises?|ejercicios?|everything|all(?:\s+of\s+them)?|both|tod[oa]s?|amb[oa]s)${END})?`;
export const SHORT_TIME = String.raw`\d+(?:-\d+)?[\s-]*(?:secs?|seconds?|segs?|segundos?|s|counts?|")`;
/**
 * Runs on to the next comma, semicolon, bar or bracket: of "pause at the bottom, 3x5" it takes
 * "pause at the bottom".
 */
export const HOLD = String.raw`(?:pauses?|paused|pausas?|holds?|eccentrics?|exc[eé]ntricas?|negatives?|negativas?|lowering|descents?|stops?|squeezes?)${END}[^,;|()]*`;
export const WITH = String.raw`(?:(?:w\/|with|con)\s*(?:an?\s+|una?\s+)?)?`;
export const LIMB = '(?:sides?|ways?|directions?|legs?|arms?|lados?|piernas?|brazos?)';
export const HAND = '(?:hand|dumbbell|db|mano|mancuerna)';
/**
 * Captures the lower end only: "7-8" gives 7.
 */
export const EFFORT = String.raw`(\d+(?:[.,]5)?)(?:\s*-\s*\d+(?:[.,]5)?)?`;

/**
 * Only a dot marks a half, since EFFORTS parts efforts at commas: "7,8" is two of them, while
 * "7,5" is refused as a list.
 */
const ONE_EFFORT = String.raw`(?:10|\d)(?:\.5)?`;
/** "7, 8, 9", "7/8/9" and "7-8-9", but "7-8" is between them. */
export const EFFORTS = String.raw`(${ONE_EFFORT}(?:(?:(?:\s*\/\s*|,\s+|,(?!5(?!\d)))@?${ONE_EFFORT})+|(?:\s*-\s*${ONE_EFFORT}){2,}))(?=\s*(?:$|[;|()]|,\s*\D))`;
/** "Of rest between the rounds", and behind "1 min" also "between rounds" alone */
export const REST_BEHIND = String.raw`(?:\s*(?:of\s+|de\s+)?(?:(?:standing|walking|full|complete|total|passive)\s+)?(?:rest|descanso|off|break|recovery|recuperaci[oó]n|pauses?|pausas?|(?:(?:easy|slow|light)\s+)?(?:(?:jog|walk)(?:ging|ing)?(?:\s+(?:rest|recovery|(?:in\s+)?between))?|(?:in\s+)?between)|de\s+por\s+medio|trote|caminando)${END}${BETWEEN}|\s+(?:between|entre)\s+(?:(?:the|each|all|las|cada)\s+)?(?:sets?|rounds?|series?|rondas?|vueltas?)${END})`;
/** "5:00/km", "1:55/500m", "15 km/h", "20 spm" and "180-200 w" */
export const SPEED = String.raw`(?:\d{1,2}:\d\d\s*(?:min\s*)?(?:\/|per\s+|por\s+)\s*\d*\s*(?:km?|mi|miles?|m)|\d{1,2}(?:[.,]\d)?\s*(?:km\/h|kmh|kph|mph)|\d{2,3}(?:\s*-\s*\d{2,3})?\s*(?:[sbr]pm|w(?!\/)|watts?|vatios))${END}`;
/** "4:05-4:10" */
export const GOAL = String.raw`\d{1,2}:\d\d(?:\s*-\s*\d{1,2}:\d\d)?(?![\d:])`;
/** "With 400 m jog" */
export const WAY_BETWEEN = String.raw`\d{2,4}\s*m\s+(?:(?:easy|slow)\s+)?(?:jog(?:ging)?|walk(?:ing)?|trote|trotando|caminando|andando|recovery|rest)(?:\s+(?:rest|recovery|(?:in\s+)?between))?${END}`;
/**
 * Each piece may be absent, so this also matches nothing.
 */
export const BUILD_UP = String.raw`(?:(?:work(?:ing|ed)?|buil[dt](?:ing)?|ramp(?:ing)?|sube|trabaja)\s+)?(?:up\s+)?(?:to\s+|hasta\s+)?(?:an?\s+|one\s+|una?\s+)?`;
/**
 * Absent or empty text gives 0, not NaN. The first comma becomes a decimal point: "2,5" is 2.5.
 */
export const toNumber = (text: string | undefined) => Number((text ?? '').replace(',', '.'));
