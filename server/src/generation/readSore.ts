import { type Phrase, phrase, type Translate } from '@corvanta/shared/src/localization/phrase';
import { STRAINS } from '@corvanta/shared/src/optim/strains.table';
import { joinNames } from '@corvanta/shared/src/text/joinNames';

/** What somebody says of what hurts. */
export interface Sore {
  /** By the names that `STRAINS` has. */
  injuries: readonly string[];
  /** They told of pain, but of no part that is known. */
  isUnclear: boolean;
  /** The text without the sore parts, which nobody wishes to train. */
  rest: string;
}

/** Parts of the body in both languages. Those that only go wrong, such as a meniscus, tell of pain by themselves. */
const PARTS: readonly [names: RegExp, injuries: readonly string[]][] = [
  [/\bneck|\bcuello|\bcervical(?:es)?\b/, ['Neck pain']],
  [
    /\bshoulders?\b|\bhombros?\b|\brotator cuffs?\b|\bmanguito (?:de los )?rotador(?:es)?\b|\bimpingements?\b|\bpinzamiento\b/,
    ['Shoulder pain'],
  ],
  [/\belbows?\b|\bcodos?\b/, ['Elbow pain']],
  [/\bwrists?\b|\bmuñecas?\b|\bcarpal\b/, ['Wrist pain']],
  [/\bupper back\b|\bespalda (?:alta|superior)\b/, ['Upper back pain']],
  [
    /\blow(?:er)? back\b|\blumbar(?:es)?\b|\bespalda baja\b|\b(?:slipped|herniated|bulging) dis[ck]s?\b|\bhernia(?: discal| de disco)?\b|\bsciatic\w*|\bciátic\w*|\bciatic\w*/,
    ['Lower back pain'],
  ],
  [
    /\bback\b(?! (?:squat|extension|from|to|after|in|on)\b)|\bespalda\b/,
    ['Upper back pain', 'Lower back pain'],
  ],
  [/\bhips?\b|\bcaderas?\b/, ['Hip pain']],
  [/\bgroin\b|\bingle\b/, ['Groin strain']],
  [/\bhamstrings?\b|\bisquiotibial(?:es)?\b/, ['Hamstring strain']],
  [
    /\bknees?\b|\brodillas?\b|\bmeniscus\b|\bmeniscos?\b|\bacl\b|\bligamento cruzado\b|\bpatella\w*|\brotulian\w*/,
    ['Knee pain'],
  ],
  [
    /\bcal(?:f|ves)\b|\bpantorrillas?\b|\bgemelos?\b|\bachilles\b|\baquiles\b|\bshin splints?\b/,
    ['Calf strain'],
  ],
  [/\bankles?\b|\btobillos?\b/, ['Ankle pain']],
  [/\b(?:foot|feet)\b|\bpies?\b|\bplantar\b/, ['Foot pain']],
];

const DIAGNOSIS =
  /\bimpingements?\b|\bpinzamiento\b|\b(?:slipped|herniated|bulging) dis[ck]s?\b|\bhernia\b|\bsciatic|\bci[áa]tic|\bmenisc|\bacl\b|\bligamento cruzado\b|\bshin splints?\b|\bcarpal\b/;
const PAIN =
  /\b(?:hurt|pain|ach(?:e|y|ing)|injur|strain|sprain|inflam|tend[io]n[io]t|arthrit|surger|operat|dislocat|fractur)\w*|\b(?:torn|tore|swollen|broken|tweaked|pulled)\b|\bdoler|\bduelen?\b|\bdolor(?:es|id[oa])?\b|\blesi[oó]n|\blesionad|\blastim|\bmolest|\bcirug[ií]a|\boperad[oa]|\bdesgarr|\besguince|\binflamad|\btorcid/;
/** These say so of a part only. */
const BESIDE_PART =
  /\b(?:sore|bad|dodgy|stiff|weak|work(?:ing)? around|careful with|(?:go )?easy on|protect|avoid(?:ing)?|spare)\b|\b(?:mal[ao]s?|cuidado con|proteger|evitar?)\b/;
const NO_LONGER =
  /\b(?:no longer|no more|not|never|doesn['’]?t|don['’]?t|isn['’]?t|without|no|free of|used to)\b[^,]{0,12}\b(?:hurt|pain|ach|sore|injur|bad)|\bpain[- ]free|\b(?:healed|recovered)\b|\b(?:ya no|sin)\b[^,]{0,12}\b(?:duele|dolor|lesi|molest)|\bcurad[oa]\b/;

/** What leads from one thing to the next. "Chest and my knee hurts" are two. */
const BREAKS =
  /([.!?;\n]+|,|\b(?:but|pero|though|aunque)\b|\band (?=my\b|i have\b|i['’]ve\b)|\by (?=me\b|mi\b|tengo\b))/i;
const FILLERS =
  /\b(?:my|the|a|an|left|right|both|and|or|also|in|of|mi|mis|el|la|los|las|un|una|izquierd[oa]|derech[oa]|amb[oa]s|y|o|también|en|de)\b|[\s:()"'-]+/gi;

const partsIn = (text: string) => {
  let rest = text;
  return PARTS.flatMap(([names, injuries]) => {
    if (!names.test(rest)) return [];
    // "Lower back" isn't the whole back, too.
    rest = rest.replace(new RegExp(names, 'g'), ' ');
    return injuries;
  });
};
const withoutParts = (text: string) =>
  PARTS.reduce((rest, [names]) => rest.replace(new RegExp(names, 'gi'), ' '), text);

/** One function reads it wherever people describe what they want to train, in English and in Spanish. */
export function readSore(text: string): Sore {
  const pieces = text.split(BREAKS);
  const clauses = pieces.map((piece, index) => {
    const said = piece.toLowerCase();
    const parts = index % 2 === 0 ? partsIn(said) : [];
    const tells = PAIN.test(said) || DIAGNOSIS.test(said) || (parts.length > 0 && BESIDE_PART.test(said));
    return {
      piece,
      parts,
      isSore: tells && !NO_LONGER.test(said),
      isPain: PAIN.test(said) && !NO_LONGER.test(said),
      isBareList: parts.length > 0 && withoutParts(said).replaceAll(FILLERS, '') === '',
      isComma: said === ',',
    };
  });
  // "Knee, lower back": what stands in a list is as sore as the rest of it.
  const isJoined = (index: number, step: 2 | -2): boolean => {
    const other = clauses[index + step];
    if (!other || !clauses[index + step / 2]?.isComma) return false;
    // A new "my" begins a new thing: "shoulders, my knee hurts".
    if (step === 2 && /^\s*(?:my|mi|me)\b/i.test(other.piece)) return false;
    return other.isSore || (other.isBareList && isJoined(index + step, step));
  };
  const sore = clauses.filter(
    (clause, index) => clause.isSore || (clause.isBareList && (isJoined(index, -2) || isJoined(index, 2))),
  );
  const injuries = Object.keys(STRAINS).filter((name) => sore.some(({ parts }) => parts.includes(name)));
  return {
    injuries,
    isUnclear: injuries.length === 0 && clauses.some(({ isPain }) => isPain),
    rest: clauses
      .map((clause) => (sore.includes(clause) ? withoutParts(clause.piece) : clause.piece))
      .join(''),
  };
}

const NAMES: Readonly<Record<string, Phrase>> = {
  'Neck pain': phrase('the neck'),
  'Shoulder pain': phrase('the shoulder'),
  'Elbow pain': phrase('the elbow'),
  'Wrist pain': phrase('the wrist'),
  'Upper back pain': phrase('the upper back'),
  'Lower back pain': phrase('the lower back'),
  'Hip pain': phrase('the hip'),
  'Groin strain': phrase('the groin'),
  'Hamstring strain': phrase('the hamstrings'),
  'Knee pain': phrase('the knee'),
  'Calf strain': phrase('the calf'),
  'Ankle pain': phrase('the ankle'),
  'Foot pain': phrase('the foot'),
};

/** What was done about it, or null where nothing hurts. */
export function tellSpared({ injuries, isUnclear }: Omit<Sore, 'rest'>, t: Translate): string | null {
  if (injuries.length > 0) {
    const parts = injuries.flatMap((injury) => (NAMES[injury] ? t(NAMES[injury]) : []));
    return t('Without what strains {parts}.', { parts: joinNames(parts, t('and')) });
  }
  return isUnclear
    ? t('Nothing was left out for what hurts, since no part of the body that we know was named.')
    : null;
}

/** Whether an exercise strains what hurts. */
export const isStraining = (injuries: readonly string[], exerciseName: string | null | undefined) =>
  injuries.some((injury) => STRAINS[injury]?.test(exerciseName ?? ''));
