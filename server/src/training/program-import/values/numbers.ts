/** From one to twenty. */
export const ENGLISH_NUMBERS = [
  'one',
  'two',
  'three',
  'four',
  'five',
  'six',
  'seven',
  'eight',
  'nine',
  'ten',
  'eleven',
  'twelve',
  'thirteen',
  'fourteen',
  'fifteen',
  'sixteen',
  'seventeen',
  'eighteen',
  'nineteen',
  'twenty',
];
/**
 * A word's value is its place in its own list plus one, so the order must stay and no word may be
 * left out.
 */
const UNITS = [
  ENGLISH_NUMBERS,
  [
    'un',
    'dos',
    'tres',
    'cuatro',
    'cinco',
    'seis',
    'siete',
    'ocho',
    'nueve',
    'diez',
    'once',
    'doce',
    'trece',
    'catorce',
    'quince',
    'dieciséis',
    'diecisiete',
    'dieciocho',
    'diecinueve',
    'veinte',
  ],
  ['single', 'double', 'triple'],
  ['once', 'twice', 'thrice'],
];
/**
 * Here the place counts in tens from twenty: "fifty" has index 3, which makes 10 * (3 + 2) = 50.
 */
const TENS = [
  ['twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety', 'hundred'],
  ['veinte', 'treinta', 'cuarenta', 'cincuenta', 'sesenta', 'setenta', 'ochenta', 'noventa', 'cien'],
];
const OTHERS: Readonly<Record<string, number>> = {
  una: 1,
  uno: 1,
  once: 1,
  singles: 1,
  doubles: 2,
  triples: 3,
  doble: 2,
  dieciseis: 16,
  dozen: 12,
  docena: 12,
  couple: 2,
  twenties: 20,
  thirties: 30,
};

/**
 * Later entries replace earlier ones. "once" is 11 in the Spanish list and 1 in English, and
 * OTHERS comes last to settle it as 1.
 */
const KNOWN: ReadonlyMap<string, number> = new Map([
  ...TENS.flatMap((words) => words.map((word, index) => [word, 10 * (index + 2)] as const)),
  ...UNITS.toReversed().flatMap((words) => words.map((word, index) => [word, index + 1] as const)),
  ...Object.entries(OTHERS),
]);

/** "Twenty-five", "one fifty" and "treinta y cinco" */
const IN_WORDS = new RegExp(
  String.raw`(?<!\p{L})(?:${[...KNOWN.keys()].join('|')})(?:(?:\s+y\s+|[\s-]+)(?:${[...KNOWN.keys()].join('|')}))*(?!\p{L})`,
  'giu',
);

/**
 * Turns one run of number words into digits. Words that don't form one number stay apart, as
 * "three ten" does in "3 10".
 */
function writeInDigits(words: string): string {
  const values = words
    .toLowerCase()
    .split(/\s+y\s+|[\s-]+/)
    .map((word) => KNOWN.get(word) ?? 0);
  const [first = 0, second, third = 0] = values;
  // "one fifty" is 1 * 100 + 50 = 150. In "two hundred" the second word only names the hundreds,
  // so it adds nothing: 200.
  if (second === undefined) return String(first);
  // "One fifty" is lifted, and "twenty five" counted.
  if (first < 10 && second >= 20) return String(first * 100 + (second === 100 ? 0 : second) + third);
  return first >= 20 && second < 10 ? String(first + second) : values.join(' ');
}

/**
 * inDecimals adds these to the whole number before them, and a bare "½" counts from zero. inDigits
 * must do that before it normalizes to NFKC, which would take "½" apart and run "1½" together as
 * "11⁄2".
 */
const FRACTIONS = new Map([
  ['¼', 0.25],
  ['½', 0.5],
  ['¾', 0.75],
]);
/** "1½ min" and "1 1/2 min" as "1.5 min" */
export const inDecimals = (text: string): string =>
  text
    .replaceAll(/(?<=\d)\s+1\/2(?!\d)/g, '½')
    .replaceAll(/(\d*)\s?([¼½¾])/g, (_all, whole: string, part: string) =>
      String(Number(whole) + (FRACTIONS.get(part) ?? 0)),
    );

/** The text with its numbers in digits: "three sets of ten" as "3 sets of 10". */
export const inDigits = (text: string): string =>
  inDecimals(text)
    .normalize('NFKC')
    // "Un 10%" is one number.
    .replaceAll(/(?<!\p{L})una?\s+(?=\d)/giu, '')
    .replaceAll(
      /(?:(?<!\p{L})(?:an?|the|una?|la)\s+)?(?<!\p{L})(?:fortnight|quincena)(?!\p{L})/giu,
      '2 weeks',
    )
    .replaceAll(IN_WORDS, writeInDigits);

/** "62.5" and "62,5". Zero for what is no number. */
export const toNumber = (written = ''): number => Number(written.replace(',', '.')) || 0;

/** "62,5" is one, and "80,85" are two. */
const NUMBER = /\d+(?:\.\d+|,(?:\d|25|75)(?!\d))?/g;

/**
 * Numbers come in the order of the text, and a text without any gives an empty list. A hyphen is
 * no minus sign: "10-8" gives 10 and 8.
 */
export const listNumbers = (text: string): number[] => (inDigits(text).match(NUMBER) ?? []).map(toNumber);
