import type { Ontology } from './Ontology.ts';
import { damerau } from '../../text/damerau.ts';
import { phraseKeyIn } from '../../text/phraseKey.ts';
import type { TextToken } from '../../text/tokenize.ts';
import { ENGLISH } from './language/english.ts';
import type { MealLanguage } from './language/MealLanguage.ts';
import type { FoodNode } from './types.ts';

/** Words that name foods: what they can mean, best first. */
export interface FoodMatch {
  candidates: FoodCandidate[];
  /** How many words it takes. */
  length: number;
  /** Misspelt words that were read as others. */
  corrections: string[];
  plural: boolean;
}

export interface FoodCandidate {
  id: string;
}

const MOST_REMEMBERED = 2000;

/** Which words name which foods in one language. */
export class Lexicon {
  readonly phrases = new Map<string, FoodCandidate[]>();
  readonly words = new Set<string>();
  readonly wordsByLength = new Map<number, string[]>();
  /** The length of the longest phrase. */
  maxTokens = 1;
  readonly language: MealLanguage;
  private readonly ontology: Ontology;
  private readonly sounds = new Map<string, string>();
  private readonly joined = new Map<string, string>();
  private readonly corrections = new Map<string, string | undefined>();

  constructor(ontology: Ontology, language = ENGLISH) {
    this.ontology = ontology;
    this.language = language;
    for (const id of ontology.nodes.keys()) this.index(id);
  }

  /**
   * Makes a food findable. One that was looked up gets no word that is known already: an estimate named "Chicken" is not
   * chicken.
   */
  index(id: string): void {
    const node = this.ontology.get(id);
    if (!node) return;
    const isOutside = isOutsideFood(id);
    for (const name of [...this.namesOf(node), ...this.besideNamesOf(node)]) {
      const key = this.keyOf(name);
      if (!key || (isOutside && this.isKnown(key))) continue;
      this.file(key, node);
    }
  }

  namesOf({ name, plural, aliases = [], names }: FoodNode): readonly string[] {
    return names?.[this.language.id] ?? [name, ...(plural ? [plural] : []), ...aliases];
  }

  private besideNamesOf = ({ besideNames }: FoodNode) => besideNames?.[this.language.id] ?? [];

  /** Equal for names that differ only in case, accents, signs and plurals. */
  readonly keyOf = (name: string) => phraseKeyIn(name, this.language.toKey);

  private file(key: string, node: FoodNode) {
    const candidates = this.phrases.get(key);
    if (candidates?.some(({ id }) => id === node.id)) return;
    if (candidates) {
      candidates.push({ id: node.id });
      candidates.sort((a, b) => this.orderOf(a.id, key) - this.orderOf(b.id, key));
      return;
    }
    this.phrases.set(key, [{ id: node.id }]);
    const words = key.split(' ');
    this.maxTokens = Math.max(this.maxTokens, words.length);
    if (words.length > 1) this.joined.set(words.join(''), key);
    for (const word of words) {
      if (this.words.has(word)) continue;
      this.words.add(word);
      const sound = this.language.toSound?.(word);
      if (sound && !this.sounds.has(sound)) this.sounds.set(sound, word);
      const alike = this.wordsByLength.get(word.length);
      if (alike) alike.push(word);
      else this.wordsByLength.set(word.length, [word]);
    }
    this.corrections.clear();
  }

  /** A food comes before the class of the same name, and its own name counts more than another's second one. */
  private orderOf(id: string, key: string) {
    const node = this.ontology.get(id);
    const isOwnName = node !== undefined && this.keyOf(this.namesOf(node)[0] ?? '') === key;
    const isBeside = node !== undefined && this.besideNamesOf(node).some((name) => this.keyOf(name) === key);
    return (
      (isBeside ? 100_000 : 0) +
      (node?.kind === 'class' ? 10_000 : 0) +
      (isOwnName ? 0 : 1000) -
      Math.min(999, this.ontology.rankOf(id))
    );
  }

  /** Whether the pack can read all of a phrase, in one piece or word by word. */
  private isKnown(key: string) {
    const isPackPhrase = (phrase: string) =>
      this.phrases.get(phrase)?.some(({ id }) => !isOutsideFood(id)) ?? false;
    return (
      isPackPhrase(key) ||
      key.split(' ').every((word) => this.language.grammar.has(word) || isPackPhrase(word))
    );
  }

  /** The longest name of a food that begins at a word, or that misspelt words stand for. */
  match(tokens: readonly TextToken[], from: number): FoodMatch | undefined {
    const longest = Math.min(this.maxTokens, tokens.length - from);
    const words = tokens.slice(from, from + longest);
    const keys = words.map((token) =>
      this.isGrammar(token) || (!this.language.namesFirst && isName(token))
        ? token.key
        : this.correct(token.key),
    );
    for (let length = longest; length > 0; length--) {
      const run = words.slice(0, length);
      if (length === 1 && run.some(this.isGrammar)) break;
      const said = keys.slice(0, length);
      if (said.includes(undefined)) continue;
      const candidates = this.phrases.get(said.join(' ')) ?? this.matchJoined(run);
      if (!candidates) continue;
      const corrections = run.flatMap(({ key, word }, index) => (said[index] === key ? [] : word));
      // "Rashers of bacon", "tortilla de patatas"
      const head = this.language.namesFirst || run[1]?.word === 'of' ? run[0] : run.at(-1);
      return { candidates, length, corrections, plural: isPlural(head) };
    }
    return undefined;
  }

  private readonly isGrammar = ({ kind, word, key }: TextToken) =>
    kind !== 'word' || this.language.grammar.has(word) || this.language.grammar.has(key);

  /** People write "cheese burger" and "icecream". */
  private matchJoined(run: readonly TextToken[]): FoodCandidate[] | undefined {
    if (run.length > 2 || run.some(this.isGrammar)) return undefined;
    const joined = run.map(({ key }) => key).join('');
    return this.phrases.get(run.length === 1 ? (this.joined.get(joined) ?? '') : joined);
  }

  /** The known word that a misspelt one stands for. */
  private correct(word: string): string | undefined {
    if (this.words.has(word) || this.joined.has(word)) return word;
    if (this.corrections.has(word)) return this.corrections.get(word);
    const found = this.findAlike(word) ?? this.findNear(word);
    if (this.corrections.size >= MOST_REMEMBERED) this.corrections.clear();
    this.corrections.set(word, found);
    return found;
  }

  /** "Uevo" and "güevo" sound like "huevo". */
  private findAlike(word: string): string | undefined {
    const sound = word.length < 4 ? undefined : this.language.toSound?.(word);
    return sound && this.sounds.get(sound);
  }

  private findNear(word: string): string | undefined {
    if (word.length < 4 || /\d/.test(word)) return undefined;
    const limit = word.length < 8 ? 1 : 2;
    let best: string | undefined;
    let least = limit + 1;
    for (let length = word.length - limit; length <= word.length + limit; length++) {
      for (const known of this.wordsByLength.get(length) ?? []) {
        // Slips spare the first letter, and too many short words differ by just one.
        if (known[0] !== word[0] || (word.length === 4 && known.length === 4 && !isSwapped(word, known)))
          continue;
        if (this.language.grammar.has(known)) continue;
        const distance = damerau(word, known, least - 1);
        if (distance < least) {
          least = distance;
          best = known;
        }
      }
    }
    return best;
  }
}

export const isOutsideFood = (id: string) => id.startsWith('ext:');

/** No plural ends like "Jerry's". */
const isName = ({ word }: TextToken) => /[^aeiou]ys$/.test(word);

const isPlural = (token: TextToken | undefined) =>
  token !== undefined && token.word.endsWith('s') && !token.key.endsWith('s');

const isSwapped = (a: string, b: string) => sortLetters(a) === sortLetters(b);

const sortLetters = (word: string) => Array.from(word).sort().join('');
