import { toWeeks } from './changeWeights.ts';
import { STEP_LIMIT, STEP_UNIT } from '../sets/stepPatterns.ts';
import { NUMBER } from './numbersInWords.ts';

const EACH_TIME = String.raw`(?:(?:each|every|cada)\s+(?:2|3|two|three|other|second|dos|tres)\s+(?:weeks?|semanas?)|(?:each|every|per|a|cada|por)\s+(?:week|semana|workout|session|time|vez|sesi[oó]n|entreno|entrenamiento)|weekly|semanalmente|(?:from\s+)?week\s+(?:to|by|on)\s+week|semana\s+a\s+semana)`;
/** Who adds weight "if you can" is meant to. */
const CONDITION =
  /[\s,(]*\b(?:but\s+only\s+|only\s+|pero\s+s[oó]lo\s+|s[oó]lo\s+)?(?:if|when(?:ever)?|once|as\s+long\s+as|provided|si|cuando|siempre\s+que|(?<=\btime\s)(?:that\s+)?you)\s[^.]*(?=\.|$)/iu;

export interface StepOfMany {
  written: string;
  /** It comes each time that an exercise is done, and not once a week. */
  isEachTime?: boolean;
  /** It comes once in so many weeks. */
  weeks?: number;
  /** "70 kg", which is where it ends. */
  until?: string;
  /** The exercises that it is for. Without them it is for all. */
  names?: readonly string[];
}

const MORE =
  'add|increase|raise|go\\s+up|put|progress|sube|subir|subimos|suma|sumar|a[nñ]ade|a[nñ]adir|aumenta|aumentar|incrementa|incrementar';
const LESS =
  'take\\s+(?:off|away)|drop|cut|reduce|lower|shorten|quita|quitar|quitamos|baja|bajar|bajamos|reducir|reducimos|resta|restar';
const COMPARED = '(?:more|extra|longer|further|m[aá]s|(?<lessBehind>less|fewer|shorter|menos))';
/** "Run it for 4 weeks and add", "Each week go up", "take off" and "each week (2 reps more)" */
const OPENING = new RegExp(
  String.raw`^(?<lead>.*?(?:\b(?:and|y)|[,.;:])\s+|(?:for|on|in|en|para)\s+[^\d,;:]{3,30}?\s+)??(?:${EACH_TIME}[\s,:]+)?(?:(?:please|try\s+to|you|we|then|simply|just|luego|intenta)\s+)*(?:(?:${MORE}|(?<less>${LESS}))(?!\p{L})|\+(?=\s*\d)|(?<minus>-)(?=\d)|(?=\d+(?:[.,]\d+)?\s*\p{L}+\s+${COMPARED}(?!\p{L})))`,
  'iu',
);
const LASTING = new RegExp(
  String.raw`[\s,.]*(?:(?:for|over|during|durante|por)\s+(?:the\s+next\s+|las\s+pr[oó]ximas\s+)?)?(?<!\b(?:every|each|cada)\s+)\b(?:${NUMBER})\s+(?:weeks|semanas)\b|\s+(?:in|during|en)\s+(?:las\s+)?(?:weeks?|semanas?)\s+\d[\d\s,&y-]*(?:and\s+\d+)?|[\s,]+(?:until|till|hasta)\s.*$`,
  'giu',
);
const STEPS = new RegExp(
  String.raw`(\d+(?:[.,]\d+)?)(?:\s*(?:-|to|or|a|o)\s*\d+(?:[.,]\d+)?)?\s*(${STEP_UNIT})`,
  'giu',
);
const LIMIT = new RegExp(STEP_LIMIT, 'iu');
/** "+5 kg/week" */
const PER_WEEK = /\s*\/\s*(week|wk|session|workout|semana|sesi[oó]n|entreno)\b/gi;
const ASIDE = new RegExp(
  String.raw`\s*\(\s*(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})?\s*(?:for|on|en|para)\s+(?:the\s+|el\s+|la\s+)?([^()\d]+)\)`,
  'iu',
);
/** "RPE goes up by 0.5" and "squat and bench go up 2.5 kg" */
const RISES = String.raw`\s+(?:should\s+|will\s+)?(?:go(?:es)?\s+up|up|increases?|rises?|suben?|aumentan?)\s+(?:by\s+|un\s+|en\s+)?`;
const POINTS = String.raw`(\d(?:[.,]\d)?|an?|one|un[oa]?)(?:\s*(?:rpe|rir|points?|puntos?))*\s+`;
const RPE_FIRST = new RegExp(String.raw`^(?:the\s+|el\s+)?rpe(?:${RISES}|\s*\+\s*)${POINTS}`, 'iu');
/** "Increase RPE by 0.5" */
const RPE_WITHIN = new RegExp(
  String.raw`\b(?:add|increase|raise|sube|subir|subimos|aumenta|aumentar)\s+(?:the\s+|el\s+)?rpe\s+(?:by\s+|un\s+|en\s+)?${POINTS}`,
  'iu',
);
const HALF_A_POINT =
  /\b(?:half\s+(?:an?\s+)?(?:rpe(?:\s+point)?|point)|medio\s+punto)(?:\s+(?:of|de)\s+rpe)?/iu;
/** "RIR goes down by 1" and "drop 1 RIR": fewer in reserve are a harder set. */
const RIR_FALLS = new RegExp(
  String.raw`^(?:the\s+|el\s+)?rir\s*(?:(?:goes|comes|drops?|falls?|decreases?|baja)\s+(?:down\s+)?(?:by\s+|un\s+|en\s+)?|down\s+(?:by\s+)?|-\s*)${POINTS}|\b(?:drop|lower|reduce|decrease|baja|bajar|bajamos|quita)\s+(?:(?:the\s+|el\s+)?rir\s+(?:by\s+|un\s+|en\s+)?|(?=\S+\s+rir\b))${POINTS}`,
  'iu',
);
const toRpeStep = (_all: string, ...[one, other]: (string | undefined)[]) =>
  `add ${/\d/.test(one ?? other ?? '') ? (one ?? other) : 1} rpe `;
const NAMES_FIRST = new RegExp(
  String.raw`^(?!(?:each|every|cada)\s)(\p{L}[^\d.]{2,40}?)${RISES}(?=\d)`,
  'iu',
);

/** "Weights by", "to all lifts" and "on the bar" name no exercise. */
const NO_LIFT =
  /(?<![\p{L}\d])(?:by|per|por|sets?|series?|to|on|for|in|of|with|un|en|a|al|de|con|para|the|your|el|la|las|los|tus?|and|y|more|m[aá]s|extra|less|fewer|menos|another|otros?|weights?|loads?|pesos?(?!\s+muerto)|cargas?|bar|barra|all|each|every|both|everything|else|others?|rest|todos?|todas?|cada|dem[aá]s|resto|strength|gym|fuerza|gimnasio|lifts?|exercises?|movements?|ejercicios?)(?![\p{L}\d])/giu;
const LONGEST_NAME = 4;

/** "The 5x5 lifts" are all exercises with these sets. */
const LIFTS_OF_SCHEME =
  /\b(\d{1,2}x\d{1,2})(?:s|\s+(?:lifts?|exercises?|movements?|ones|ejercicios?))(?!\p{L})/giu;
const MORE_SETS_EACH_TIME =
  /(?:\b(?:add|suma|sube|a[nñ]ade)\s+|\+\s*)\d\s*(?:(?:more|extra)\s+)?(?:sets?|series?)\b/i;

/** "Add 2.5 kg on the 5x5 lifts" doesn't say when, and is no exercise. */
export const ADDS_WEIGHT = /^(?:add|increase|suma|a[nñ]ade|sube|aumenta)\s+\d[\d.,]*\s*(?:kgs?|lbs?|%)\s/i;
const ONE_MORE =
  /\b(add|suma|a[nñ]ade|sube)\s+(?:an?|another|una?|otra)\s+(?:extra\s+)?(?=(?:sets?|reps?|rounds?|serie|repetici[oó]n|ronda|vuelta)(?!\p{L}))/iu;

/** "Go up 5 lb a week on bench and squat, 10 lb on deadlift" */
export function readStepsOfMany(all: string): StepOfMany[] {
  // "Add 1 rep a week, planks +5 s a week"
  const parts = all.split(/\s*[,;]\s+/);
  const areSteps = parts.length > 1 && parts.every((part) => EACH.test(part.replace(PER_WEEK, ' per $1')));
  const byPart = areSteps ? parts.map(readStepsOfMany) : [];
  if (areSteps && byPart.every(({ length }) => length > 0)) return byPart.flat();
  const written = all
    .replace(LIFTS_OF_SCHEME, '$1 lifts')
    .replace(HALF_A_POINT, '0.5 rpe')
    .replace(ONE_MORE, '$1 1 ');
  // "Add 5 lb each time (10 for deadlifts)"
  const [aside = '', more, ofUnit, named] = ASIDE.exec(written) ?? [];
  const unit = ofUnit ?? new RegExp(STEPS.source, 'iu').exec(written)?.[2] ?? '';
  const line = EACH.test(written.replace(PER_WEEK, ' per $1'))
    ? written
        .replaceAll(PER_WEEK, ' per $1')
        .replace(/^progress\p{L}*\s*:\s*|^progresi[oó]n\s*:\s*/iu, '')
        .replace(/^progress\s+by\s+(?:adding|increasing)\s/i, 'add ')
        .replace(RPE_FIRST, toRpeStep)
        .replace(RPE_WITHIN, toRpeStep)
        .replace(RIR_FALLS, toRpeStep)
        .replace(/^(?=[^\d+]{3,60}\+\s*\d)(.*)$/, (one) => `increase ${one.replaceAll('+', ' by ')}`)
        .replace(aside, '')
        .replace(NAMES_FIRST, 'increase $1 by ')
        .replace(CONDITION, '')
        .replace(/[\s.]*$/, aside && `, ${more} ${unit} on ${named}`)
    : '';
  const opened = EACH.test(line) ? OPENING.exec(line) : null;
  const { lead = '', less, minus, lessBehind } = opened?.groups ?? {};
  const isLess = Boolean(less ?? minus ?? lessBehind);
  // "60 min easy, add 5 min each week" is said of what stands before it.
  const isOfOne =
    /\d(?![\d\s]*(?:weeks?|semanas?|months?|meses|times|veces|days?|d[ií]as|x\s*(?:a|per|\/)))/i.test(lead);
  const others = line.replace(LIFTS_OF_SCHEME, '').replace(MORE_SETS_EACH_TIME, '');
  // "Drop 10% each time you fail" is said of few times.
  if (
    !opened ||
    isOfOne ||
    (isLess && CONDITION.test(written)) ||
    /\dx\d|\d\s*(?:sets?|series)\b/i.test(others)
  )
    return [];
  const said = line.slice(opened[0].length).replace(LASTING, '').replace(LIMIT, '');
  const { most, mostUnit = '' } = LIMIT.exec(all)?.groups ?? {};
  const amounts = [...said.matchAll(STEPS)];
  const between = [0, ...amounts.map(({ index, 0: all }) => index + all.length)].map((start, index) =>
    said.slice(start, amounts[index]?.index),
  );
  // "The squat by 5 kg" has its name before the amount.
  const isBefore = toNames(between[0] ?? '').length > 0;
  const steps = amounts.map(([, amount = '', unit = ''], index): StepOfMany => {
    const behind = between[index + 1] ?? '';
    const names = toNames((isBefore ? between[index] : behind) ?? '');
    const own =
      names.length === 0 && amounts.length === 1
        ? toNames(/^(?:for|on|en|para)\s+\D+$/i.exec(lead)?.[0] ?? '')
        : names;
    const [each = ''] = EACH.exec(behind) ?? EACH.exec(line) ?? [];
    const weeks = toWeeks(/\s(\S+)\s+(?:weeks?|semanas?)$/i.exec(each)?.[1]);
    const [pause = ''] =
      /^(?:s|min)/i.test(unit) && !/^(?:set|serie)/i.test(unit) ? (PAUSE.exec(said) ?? []) : [];
    return {
      written: `${isLess ? '-' : '+'}${amount} ${unit}${pause && ` ${pause}`}`,
      isEachTime: !/week|seman/i.test(each),
      ...(weeks > 1 && { weeks }),
      ...(most && { until: `${most} ${mostUnit}`.trim() }),
      ...(own.length > 0 && { names: own }),
    };
  });
  return steps.every(({ names = [] }) => names.every((name) => name.split(' ').length <= LONGEST_NAME))
    ? steps
    : [];
}

/** "10 s less rest", and not "2 min on the rest" */
const PAUSE = /(?<!\b(?:the|el)\s+)\b(?:rest|descanso)(?!\p{L})/iu;

const toNames = (written: string): string[] =>
  written
    .replace(EACH, '')
    .split(BETWEEN_NAMES)
    .filter((name) => /\p{L}{2}|\dx\d/u.test(name.replaceAll(NO_LIFT, '')))
    .map(
      (name) =>
        /\d+x\d+/.exec(name)?.[0] ??
        name
          .trim()
          .replaceAll(
            /^(?:(?:more|m[aá]s|extra|by|to|on|for|en|a|al|para|the|your|el|la|los|las)\s+)+|\s+(?:by|un|en)\s*$|[^\p{L}\s'’-]/giu,
            '',
          )
          .trim(),
    );

const BETWEEN_NAMES = /\s*(?:,|&|\/|\band\b|\by\b)\s*/i;
const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');
