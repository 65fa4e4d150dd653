/*
 * Turns a freely typed exercise name into a uniform name to show and a key that ignores word
 * order. The text is put in lower case, side words give way to one "alternating", configured
 * replacements run, and the words become singular. From there two paths part: the key is made from
 * those singular words directly, while the shown name is cut into segments whose words are sorted
 * into categories and put into a template. The compiled configuration is the only state, and
 * parsing does not change it.
 */
import { splitWords } from '../search/normalizeName.ts';
import { defaultConfig } from './defaultConfig.table.ts';
import { collapseBlanks, isAlternatingExercise } from './isAlternatingExercise.ts';
import {
  compileNameParserConfig,
  OTHERS,
  type CompiledNameParserConfig,
  type NameParserConfig,
  type Written,
} from './nameParserConfig.ts';
import {
  moveWordsToSpecificPositions,
  pluralizeOneWord,
  singularizeAllWords,
  toTitleCase,
} from './nameWords.ts';

/**
 * For configured categories the index is an offset in the segment. For the others it counts in the
 * text left after the matches were cut out, so the two cannot be compared.
 */
export type ComponentMatch = { index: number; value: string; length: number };
export type NameComponents = Record<string, ComponentMatch[]>;

export type ParsedExerciseName = {
  original: string;
  /** The name to show. */
  standardized: string;
  cleaned: '';
  /** Equal for all spellings of the same exercise name. */
  normalized: string;
  isAlternating: boolean;
  /** The parts of the name's last segment. */
  components: NameComponents;
};

/**
 * The blanks keep "to" from matching inside "toe". The order matters, because splitSegments looks
 * for each delimiter only in what follows the last cut.
 */
const DELIMITERS = [' with ', ' from ', ' to ', ' into '];

export const createExerciseNameParser = (config: Written<NameParserConfig> = defaultConfig) =>
  new ExerciseNameParser(config);

export class ExerciseNameParser {
  readonly #config: CompiledNameParserConfig;

  constructor(options: Written<NameParserConfig> | { config: Written<NameParserConfig> }) {
    this.#config = compileNameParserConfig('config' in options ? options.config : options);
  }

  /** The second pass settles what the first one's own output would be read as. */
  parse(name: string): ParsedExerciseName {
    const firstPass = this.processExerciseName(name);
    // The second pass would record the first one's output as the original, so the given name is
    // put back.
    return { ...this.processExerciseName(firstPass.standardized), original: name };
  }

  processExerciseName(name: string, pluralized = false): ParsedExerciseName {
    const parsed: ParsedExerciseName = {
      original: name,
      standardized: '',
      cleaned: '',
      normalized: '',
      isAlternating: false,
      components: {},
    };
    if (!name) return parsed;

    const { isAlternating, cleaned } = isAlternatingExercise(
      name.toLowerCase().replace(/(?:-\W*)?conflict\W*[1-9]{1,2}/g, ' '),
    );
    // Turns a dash into a blank unless a letter, digit or underscore stands before it: "raises -
    // standing" loses its dash, "pull-up" keeps it.
    const undashed = cleaned.replace(/[^\p{L}\p{M}\p{N}_]-/gu, ' ');
    // "alternating row left arm" loses only " left arm" and still has the word, so it is not added
    // twice.
    const marked = isAlternating && !undashed.includes('alternating') ? `${undashed} alternating` : undashed;
    // "alternating" has to leave the end of the text first, since dropLastPreposition only sees a
    // preposition before the last word: "press with dumbbell alternating" would keep its "with".
    const ordered = moveWordsToSpecificPositions(this.cleanExerciseName(marked));
    const singular = singularizeAllWords(dropLastPreposition(ordered)).replaceAll(',', ' ');

    let standardized = '';
    for (const { text, delimiter } of splitSegments(singular)) {
      parsed.components = this.parseExerciseName(text);
      const segment = this.generateExerciseName(parsed.components).replaceAll('_', ' ');
      standardized += segment.replace(/(?:^|\W+)to$/i, '') + delimiter;
    }
    return {
      ...parsed,
      standardized: polish(standardized, pluralized),
      normalized: toNameKey(singular),
      isAlternating,
    };
  }

  cleanExerciseName(name: string): string {
    // Replacements run in the configured order, each on the result of the one before, so a later
    // pattern can match words that an earlier one put in.
    const replaced = this.#config.replacements.reduce(
      (text, { pattern, replacement }) => text.replace(pattern, ` ${replacement} `),
      name.toLowerCase(),
    );
    return collapseBlanks(replaced.replace(/(?<!\S)(\d+)\s+([a-z])(?!\S)/gi, '$1-$2').toLowerCase());
  }

  /** Sorts the words of a segment into categories. The rest are "others". */
  parseExerciseName(segment: string): NameComponents {
    const components: NameComponents = {};
    for (const [category, patterns] of this.#config.components) {
      // A word that two categories match is listed in both. A match that ends in a dash is
      // dropped, so its text can still count among the other words.
      components[category] = patterns
        .flatMap((pattern) => [...segment.matchAll(pattern)])
        .map((match) => ({ index: match.index, value: match[0], length: match[0].length }))
        .filter(({ value }) => !value.endsWith('-'));
    }
    components[OTHERS] = findOtherWords(segment, Object.values(components).flat());
    return components;
  }

  generateExerciseName(components: NameComponents, templateName = 'standard'): string {
    const { templates } = this.#config;
    const template = templates[templateName] ?? Object.values(templates)[0] ?? '';
    // The list is copied because the loop adds to it, and the caller's components must stay as
    // they were sorted.
    const placed: NameComponents = { [OTHERS]: [...(components[OTHERS] ?? [])] };
    for (const [category, matches] of Object.entries(components)) {
      if (category === OTHERS) continue;
      if (template.includes(`\${${category}}`)) placed[category] = matches;
      else placed[OTHERS]?.push(...matches);
    }
    const name = template.replace(/\$\{([^}]+)\}/g, (_, category: string) =>
      this.getExerciseSegmentString(category, placed),
    );
    return collapseBlanks(name).replace(/\s(?:from|&|to|with)$/i, '');
  }

  /** The words of one category as the name shows them: "chest, triceps, and shoulders". */
  getExerciseSegmentString(category: string, components: NameComponents): string {
    const texts = removeRedundantItems(components[category] ?? []).map(({ value }) => value);
    const isBodyParts = category.toLowerCase() === 'bodyparts';
    // Empty categories do not count. If "squat" and "press" are in the only filled category, they
    // become "squat & press"; beside another filled one they are joined by a blank, unless they
    // are body parts.
    const isAlone = Object.values(components).filter((matches) => matches.length > 0).length === 1;
    if (category === OTHERS || !(isBodyParts || isAlone)) return texts.join(' ');

    if (texts.length > 2) return `${texts.slice(0, -1).join(', ')}, and ${texts.at(-1)}`;
    const joined = texts.join(' & ');
    return isBodyParts && joined.includes('-') && !joined.includes('back') ? texts.join(' ') : joined;
  }
}

/** Of "bench" and "bench press" only the longer one stays, in any order. */
export function removeRedundantItems(matches: readonly ComponentMatch[]): ComponentMatch[] {
  const contains = (a: ComponentMatch, b: ComponentMatch) =>
    a.value.toLowerCase().includes(b.value.toLowerCase());
  // An earlier match wins if it contains or equals this one, a later match only if it is longer.
  // With the same test on both sides, two equal matches would remove each other.
  return matches.filter(
    (match, index) =>
      !matches.slice(0, index).some((earlier) => contains(earlier, match)) &&
      !matches.slice(index + 1).some((later) => contains(later, match) && !contains(match, later)),
  );
}

function findOtherWords(segment: string, matches: readonly ComponentMatch[]): ComponentMatch[] {
  let leftover = '';
  let covered = 0;
  for (const { index, length } of [...matches].sort((a, b) => a.index - b.index)) {
    if (index > covered) leftover += `${segment.slice(covered, index)} `;
    // Matches can overlap. After "bench press" (0 to 11), a "bench" at 0 would set the end back to
    // 5 and let "press" through as an unclaimed word.
    covered = Math.max(covered, index + length);
  }
  leftover += segment.slice(covered);

  const words = new Map<string, ComponentMatch>();
  // Words joined by a dash or "&" count as one, and a lone "&" is dropped.
  for (const { 0: value, index } of leftover.matchAll(
    /[\p{L}\p{M}\p{N}_']+(?:(?:-|\s*&\s*)[\p{L}\p{M}\p{N}_']+)*/gu,
  )) {
    if (!words.has(value)) words.set(value, { index, value, length: value.length });
  }
  return [...words.values()];
}

/** "press with dumbbell" is a "press dumbbell". */
const dropLastPreposition = (text: string) => text.replace(/\b(?:from|with)\W+(\w+(?:[-_™]+\w+)?)$/, '$1');

/**
 * "curl with band to press" gives "curl" + " with ", "band" + " to " and "press" + " ". In "squat
 * to press with band" the cut at " with " comes first, and "squat to press" stays one segment.
 */
function splitSegments(name: string): { text: string; delimiter: string }[] {
  const segments: { text: string; delimiter: string }[] = [];
  let rest = name;
  for (const delimiter of DELIMITERS) {
    const parts = rest.split(delimiter).filter((part) => part.trim());
    const last = parts.pop();
    if (last === undefined || parts.length === 0) continue;
    segments.push(...parts.map((text) => ({ text, delimiter })));
    rest = last.trim();
  }
  return rest ? [...segments, { text: rest, delimiter: ' ' }] : segments;
}

/**
 * Filling the template can move words, so the fixed positions are restored here. Title case comes
 * last because it depends on which words end up first and last.
 */
function polish(name: string, pluralized: boolean): string {
  const joined = moveWordsToSpecificPositions(name)
    .replace(/(?<!\S)(\d+) (?=\w)/g, '$1-')
    .replace(/^[\s&]+|[\s&]+$/g, '')
    .replaceAll(' s ', ' ')
    .replaceAll(' with & ', ' ');
  return toTitleCase(pluralized ? pluralizeOneWord(joined) : joined);
}

function toNameKey(name: string): string {
  // The "'s" has to go first, because singularizeAllWords leaves such words alone. "farmer's" and
  // "farmers" then both give "farmer", and "pull-up" sorts like "pull up".
  const words = splitWords(singularizeAllWords(name.replace(/'s\b/g, '')).replaceAll('-', ' '));
  // One language's order everywhere: keys of different phones must meet.
  return convertToSlug(words.sort((a, b) => a.localeCompare(b, 'en')).join(' '));
}

const convertToSlug = (text: string) =>
  text
    .replace(/\b(?:with|from|to|on)\b/g, '')
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, '-')
    .replace(/^-|-$/g, '');
