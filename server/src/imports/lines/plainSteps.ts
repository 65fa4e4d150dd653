import { STEP_UNIT } from '../sets/stepPatterns.ts';

const SPAN_OF_TIME = 'week|semana|workout|session|time|vez|sesi[oó]n|entreno|entrenamiento';
export const EACH_TIME = String.raw`(?:(?:each|every|cada)\s+(?:2|3|two|three|other|second|dos|tres)\s+(?:weeks?|semanas?)|(?:each|every|per|a|cada|por)\s+(?:${SPAN_OF_TIME})|weekly|semanalmente|(?:from\s+)?week\s+(?:to|by|on)\s+week|semana\s+a\s+semana)`;
const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');
/** Who adds weight "if you can" is meant to. */
export const CONDITION =
  /(?<![\s,(])[\s,(]*\b(?:but\s+only\s+|only\s+|pero\s+s[oó]lo\s+|s[oó]lo\s+)?(?:if|when(?:ever)?|once|as\s+long\s+as|provided|si|cuando|siempre\s+que|(?<=\btime\s)(?:that\s+)?you)\s[^.]*(?=\.|$)/iu;

const UP = String.raw`\s+(?:should\s+|will\s+)?(?:go(?:es)?\s+up|up|increases?|rises?|grows?|suben?|aumentan?)\s+(?:by\s+|un\s+|en\s+)?`;
const DOWN = String.raw`\s+(?:should\s+|will\s+)?(?:go(?:es)?\s+down|drops?|falls?|decreases?|shortens?|bajan?|disminuyen?)\s+(?:by\s+|un\s+|en\s+)?`;
const POINTS = String.raw`(\d(?:[.,]\d)?|an?|one|un[oa]?)(?:\s*(?:rpe|rir|points?|puntos?))*\s+`;
const toRpe = (_all: string, ...[one, other]: (string | undefined)[]) =>
  `add ${/\d/.test(one ?? other ?? '') ? (one ?? other) : 1} rpe `;

/** How people write what grows, and how it is read: "add 5 kg on squats". */
const REWRITINGS: readonly (readonly [RegExp, string | typeof toRpe])[] = [
  // "the 5x5 lifts", which are all exercises with these sets
  [/\b(\d{1,2}x\d{1,2})(?:s|\s+(?:lifts?|exercises?|movements?|ones|ejercicios?))(?!\p{L})/giu, '$1 lifts'],
  // "half a point"
  [/\b(?:half\s+(?:an?\s+)?(?:rpe(?:\s+point)?|point)|medio\s+punto)(?:\s+(?:of|de)\s+rpe)?/iu, '0.5 rpe'],
  // "add one 500 m" and "add 2x50 m"
  [
    /\b(add|suma|a[nñ]ade)\s+(?:an?|one|another|una?|otr[oa])\s+(?=\d+\s*(?:km?|m|min|s)\b)\S+(?:\s*(?:km?|m|min|s)\b)?/iu,
    '$1 1 sets',
  ],
  [
    /\b(add|suma|a[nñ]ade)\s+(?:an?|one|another)\s+(?:extra\s+)?(?:intervals?|repeats?|efforts?|laps?)(?!\p{L})/iu,
    '$1 1 sets',
  ],
  [/\b(add|suma|a[nñ]ade)\s+(\d+)\s*x\s*\d+\s*(?:km?|m|min|s)\b/iu, '$1 $2 sets'],
  // "add another rep" and "one more rep"
  [
    /\b(add|suma|a[nñ]ade|sube)\s+(?:an?|another|una?|otra)\s+(?:extra\s+)?(?=(?:sets?|reps?|rounds?|serie|repetici[oó]n|ronda|vuelta)(?!\p{L}))/iu,
    '$1 1 ',
  ],
  [new RegExp(String.raw`(?<!\p{L})(?:an?|one|una?)\s+more\s+(?=${STEP_UNIT})`, 'iu'), '+1 '],
  [new RegExp(String.raw`(?<![\d.,+])(\d+(?:[.,]\d+)?)\s+(?:more|extra)\s+(?=${STEP_UNIT})`, 'iu'), '+$1 '],
  // "+5 kg/week"
  [new RegExp(String.raw`\s*\/\s*(${SPAN_OF_TIME}|wk)\b`, 'gi'), ' per $1'],
  // Weights begin anew with each block.
  [/\s+(?:within|in|inside|dentro\s+de|en)\s+(?:each|every|the|cada)\s+(?:block|phase|bloque|fase)/iu, ''],
  // "Progression: …"
  [/^progress\p{L}*\s*:\s*|^progresi[oó]n\s*:\s*/iu, ''],
  [/^progress\s+by\s+(?:adding|increasing)\s/i, 'add '],
  // "RPE goes up by 0.5" and "increase RPE by 0.5"
  [new RegExp(String.raw`^(?:the\s+|el\s+)?rpe(?:${UP}|\s*\+\s*)${POINTS}`, 'iu'), toRpe],
  [
    new RegExp(
      String.raw`\b(?:add|increase|raise|sube|subir|subimos|aumenta|aumentar)\s+(?:the\s+|el\s+)?rpe\s+(?:by\s+|un\s+|en\s+)?${POINTS}`,
      'iu',
    ),
    toRpe,
  ],
  // "RIR goes down by 1" and "drop 1 RIR": fewer in reserve are a harder set.
  [
    new RegExp(
      String.raw`^(?:the\s+|el\s+)?rir\s*(?:${DOWN}|(?:comes\s+)?down\s+(?:by\s+)?|-\s*)${POINTS}`,
      'iu',
    ),
    toRpe,
  ],
  [
    new RegExp(
      String.raw`\b(?:drop|lower|reduce|decrease|baja|bajar|bajamos|quita)\s+(?:(?:the\s+|el\s+)?rir\s+(?:by\s+|un\s+|en\s+)?|(?=\S+\s+rir\b))${POINTS}`,
      'iu',
    ),
    toRpe,
  ],
  // "for the bench just 1 kg"
  [
    /^(?:for|on|en|para)\s+(\p{L}[^\d.,:]{2,40}?)[\s,:]+(?:(?:it['’]s|it\s+is|just|only|s[oó]lo|es|son)\s+)+(?=\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|%)(?!\p{L}))/iu,
    'increase $1 by ',
  ],
  // "squat + 5 kg, bench + 2.5 kg"
  [/^(?=[^\d+]{3,60}\+\s*\d)(.*)$/, (one) => `increase ${one.replaceAll('+', ' by ')}`],
  // "squat and bench go up 2.5 kg" and "the rest drops by 10 s"
  [
    new RegExp(String.raw`^(?!(?:each|every|cada|we|you)\s)(\p{L}[^\d.]{2,40}?)${UP}(?=\d)`, 'iu'),
    'increase $1 by ',
  ],
  [
    new RegExp(String.raw`^(?!(?:each|every|cada)\s)(\p{L}[^\d.]{2,40}?)${DOWN}(?=\d)`, 'iu'),
    'reduce $1 by ',
  ],
];

/** "Add 5 lb each time (10 for deadlifts)" */
const ASIDE = new RegExp(
  String.raw`\s*\(\s*(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})?\s*(?:for|on|en|para)\s+(?:the\s+|el\s+|la\s+)?([^()\d]+)\)`,
  'iu',
);

/** "+2.5 kg each session (deadlift +5)" */
const NAMED_ASIDE = new RegExp(
  String.raw`\(\s*(?![^()]*(?:week|semana|load|descarga))(?:the\s+)?(\p{L}[^()\d+]*?)\s*\+?\s*(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})?\s*\)`,
  'iu',
);

/** The line as "add 5 kg on squats each week". Undefined for one that doesn't say when. */
export function writePlainStep(said: string): string | undefined {
  const written = said.replace(
    NAMED_ASIDE,
    (_all, name: string, amount: string, unit = '') => `(${amount} ${unit} for ${name})`,
  );
  const [aside = '', more, ofUnit, named] = ASIDE.exec(written) ?? [];
  const unit = ofUnit ?? new RegExp(STEP_UNIT, 'iu').exec(written.replace(aside, ''))?.[0] ?? '';
  const line = REWRITINGS.reduce<string>(
    (left, [way, plain]) => (typeof plain === 'string' ? left.replace(way, plain) : left.replace(way, plain)),
    written.replace(aside, ''),
  )
    .replace(CONDITION, '')
    .replace(/[\s.]*$/, aside && `, ${more} ${unit} on ${named}`);
  return EACH.test(line) ? line : undefined;
}
