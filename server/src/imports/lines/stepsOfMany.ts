import { toWeeks } from './changeWeights.ts';
import { CONDITION, EACH_TIME, writePlainStep } from './plainSteps.ts';
import { STEP_LIMIT, STEP_UNIT } from '../sets/stepPatterns.ts';
import { NUMBER } from './numbersInWords.ts';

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
  /** "Everything except deadlifts" */
  except?: readonly string[];
}

const MORE =
  'add(?:ing)?|build|increas(?:e|ing)|raise|go\\s+up|put|progress|sube|subir|subimos|suma|sumar|a[nñ]ade|a[nñ]adir|aumenta|aumentar|incrementa|incrementar';
const LESS =
  'take\\s+(?:off|away)|drop|cut|reduce|lower|shorten|quita|quitar|quitamos|baja|bajar|bajamos|reducir|reducimos|resta|restar';
const COMPARED = '(?:more|extra|longer|further|m[aá]s|(?<lessBehind>less|fewer|shorter|menos))';
/** "Run it for 4 weeks and add", "Each week go up", "take off" and "each week (2 reps more)" */
const OPENING = new RegExp(
  String.raw`^(?<lead>.*?(?:\b(?:and|y)|[,.;:])\s+|(?:for|on|in|en|para)\s+[^\d,;:]{3,30}?\s+)??(?:${EACH_TIME}[\s,:]+)?(?:(?:please|try\s+to|you|we|then|simply|just|lift|run|ride|swim|hold|do|use|luego|intenta)\s+)*(?:(?:${MORE}|(?<less>${LESS}))(?!\p{L})|\+(?=\s*\d)|(?<minus>-)(?=\d)|(?=\d+(?:[.,]\d+)?\s*\p{L}+\s+${COMPARED}(?!\p{L})))`,
  'iu',
);
const LASTING = new RegExp(
  String.raw`[\s,.]*(?:(?:for|over|during|durante|por)\s+(?:the\s+next\s+|las\s+pr[oó]ximas\s+)?)?(?<!\b(?:every|each|cada)\s+)\b(?:${NUMBER})\s+(?:weeks|semanas)\b(?:\s+(?:in|en)\s+total)?|\s+(?:in|during|en)\s+(?:las\s+)?(?:weeks?|semanas?)\s+\d[\d\s,&y-]*(?:and\s+\d+)?|[\s,]+(?:until|till|hasta)\s.*$`,
  'giu',
);
const STEPS = new RegExp(
  String.raw`(\d+(?:[.,]\d+)?)(?:\s*(?:-|to|or|a|o)\s*\d+(?:[.,]\d+)?)?\s*(${STEP_UNIT})`,
  'giu',
);
const LIMIT = new RegExp(STEP_LIMIT, 'iu');
/** "Weights by", "to all lifts" and "on the bar" name no exercise. */
const NO_LIFT =
  /(?<![\p{L}\d])(?:by|per|por|sets?|series?|to|on|for|in|of|with|un|en|a|al|de|con|para|the|your|el|la|las|los|tus?|and|y|but|pero|except|excepto|salvo|only|just|s[oó]lo|more|m[aá]s|extra|longer|further|shorter|less|fewer|menos|another|otros?|weights?|loads?|mileage|distance|time|duration|one|an|una?|kilometraje|distancia|tiempo|pesos?(?!\s+muerto)|cargas?|bar|barra|all|each|every|both|everything|else|others?|rest|todos?|todas?|cada|dem[aá]s|resto|strength|gym|fuerza|gimnasio|lifts?|exercises?|movements?|ejercicios?)(?![\p{L}\d])/giu;
const LONGEST_NAME = 4;

const MORE_SETS_EACH_TIME =
  /(?:\b(?:add|suma|sube|a[nñ]ade)\s+|\+\s*)\d\s*(?:(?:more|extra)\s+)?(?:sets?|series?)\b/i;

/** "Add 2.5 kg on the 5x5 lifts" doesn't say when, and is no exercise. */
export const ADDS_WEIGHT = /^(?:add|increase|suma|a[nñ]ade|sube|aumenta)\s+\d[\d.,]*\s*(?:kgs?|lbs?|%)\s/i;
/** "Go up 5 lb a week on bench and squat, 10 lb on deadlift" */
export function readStepsOfMany(all: string): StepOfMany[] {
  // "Add 1 rep a week, planks +5 s a week"
  const parts = all.split(/\s*[,;]\s+/);
  const byPart = parts.length > 1 && parts.every(writePlainStep) ? parts.map(readStepsOfMany) : [[]];
  if (byPart.every(({ length }) => length > 0)) return byPart.flat();
  const [without = '', kept = ''] = EXCEPT.exec(all) ?? [];
  const line = writePlainStep(all.replace(without, '')) ?? '';
  const opened = line ? OPENING.exec(line) : null;
  const { lead = '', less, minus, lessBehind } = opened?.groups ?? {};
  const isLess = Boolean(less ?? minus ?? lessBehind);
  // "60 min easy, add 5 min each week" is said of what stands before it.
  const isOfOne =
    /\d(?![\d\s]*(?:weeks?|semanas?|months?|meses|times|veces|days?|d[ií]as|x\s*(?:a|per|\/)))/i.test(lead);
  const others = line.replace(/\dx\d+ lifts/g, '').replace(MORE_SETS_EACH_TIME, '');
  // "Drop 10% each time you fail" is said of few times.
  if (!opened || isOfOne || (isLess && CONDITION.test(all)) || /\dx\d|\d\s*(?:sets?|series)\b/i.test(others))
    return [];
  const said = line.slice(opened[0].length).replace(LASTING, '').replace(LIMIT, '');
  const { most, mostUnit = '' } = LIMIT.exec(all)?.groups ?? {};
  const amounts = [...said.matchAll(STEPS)];
  const between = [0, ...amounts.map(({ index, 0: all }) => index + all.length)].map((start, index) =>
    said.slice(start, amounts[index]?.index),
  );
  // "The squat by 5 kg" has its name before the amount.
  const isBefore = toNames(between[0] ?? '').length > 0;
  if (!isBefore) moveNames(between);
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
      ...(own.length > 0 ? { names: own } : kept && { except: toNames(kept) }),
    };
  });
  return steps.every(({ names = [] }) => names.every((name) => name.split(' ').length <= LONGEST_NAME))
    ? steps
    : [];
}

/** "Except for the deadlift", and not "except the deadlift: 5 kg" */
const EXCEPT = new RegExp(
  String.raw`(?<![\s,(])[\s,(]*(?<!\p{L})(?:except|but\s+not|excepto|salvo|menos(?=\s+(?:en\s+)?(?:el|la|los|las)\s))(?:\s+(?:for|on|in|en|para|the|el|la|los|las))*\s+(\p{L}(?:(?!${EACH_TIME})[^\d.;:()])*?)\)?(?=\s+${EACH_TIME}|[.;)]|$)`,
  'iu',
);

/** In "2.5 kg each week, deadlift 5 kg" the deadlift belongs to what comes after it. */
function moveNames(between: string[]) {
  for (let at = between.length - 1; at > 1; at -= 1) {
    const [, before = '', name = ''] = LAST_NAME.exec(between[at - 1] ?? '') ?? [];
    if (/\p{L}/u.test((between[at] ?? '').replace(EACH, '')) || toNames(name).length === 0) continue;
    between.splice(at - 1, 2, before, name);
  }
}
const LAST_NAME = /^(.*)(?:[,;]|\s(?:and|but|y|pero)\s)(.*)$/iu;

/** "10 s less rest", and not "2 min on the rest" */
const PAUSE =
  /(?<!\b(?:the|el)\s+)\b(?:rest|descanso)(?!\p{L})|\b(?:rest|descanso)(?=\s+(?:by|times?|periods?|between|en|un|entre)\s)/iu;

const toNames = (written: string): string[] =>
  written
    .replace(EACH, '')
    .split(BETWEEN_NAMES)
    .filter((name) => OF_DAY.test(name) || /\p{L}{2}|\dx\d/u.test(name.replaceAll(NO_LIFT, '')))
    .map(
      (name) =>
        /\d+x\d+/.exec(name)?.[0] ??
        OF_DAY.exec(name)?.slice(1).find(Boolean) ??
        name
          .trim()
          .replaceAll(
            /^(?:(?:except|excepto|salvo|more|m[aá]s|extra|by|to|on|for|en|a|al|para|the|your|el|la|los|las)\s+)+|(?:\s+(?:by|un|en|only|just|s[oó]lo))+\s*$|[^\p{L}\s'’-]/giu,
            '',
          )
          .trim(),
    );

/** "To A" and "to session 2" */
const OF_DAY =
  /^\W*(?:(?:to|on|al?|en)\s+)?(?:(?:the\s+|la\s+|el\s+)?(?:[Dd]ay|[Ss]ession|[Ww]orkout|[Dd][ií]a|[Ss]esi[oó]n|[Ee]ntreno)\s+([A-F1-7])|([A-F]))\W*$/;
const BETWEEN_NAMES = /\s*(?:,|&|\/|\band\b|\by\b)\s*/i;
const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');
