/** The names in a text's braces, `{name}` or `{{name}}`. */
export type PlaceholderOf<Source extends string> = Source extends `${string}{${infer Name}}${infer Rest}`
  ? (Name extends `{${infer Inner}` ? Inner : Name) | PlaceholderOf<Rest>
  : never;

/** Only texts that stand in the code: those that are computed have no translation. */
type Written<Source extends string> = string extends Source ? never : Source;

export type PhraseValue = string | number | Phrase;

/** What follows a text: a value for each placeholder, then a hint where its words have two meanings. */
export type PhraseDetails<Source extends string> = [PlaceholderOf<Source>] extends [never]
  ? [hint?: string]
  : [values: Record<PlaceholderOf<Source>, PhraseValue>, hint?: string];

/** An English text before its translation. Only `t` turns it into a string, so that no text is shown untranslated. */
export interface Phrase {
  source: string;
  hint?: string;
  values?: Readonly<Record<string, PhraseValue>>;
}

/** For texts that stand in tables or come from plain functions. A screen has `t(phrase)` say them. */
export function phrase<const Source extends string>(
  source: Written<Source>,
  ...details: PhraseDetails<Source>
): Phrase {
  return toPhrase(source, details);
}

/** For names that come with data, such as those of muscles and equipment, and for answers of the server. */
export const phraseFromData = (name: string, hint?: string): Phrase => ({
  source: name,
  ...(hint && { hint }),
});

const EXERCISE = 'exercise';

/**
 * Records hold English names. `t` says those of the catalogue in the reader's language, and those that people gave as
 * they are.
 */
export const exerciseName = (name: string): Phrase => phraseFromData(name, EXERCISE);

/** The same for the dishes and ingredients of recipes. Which of them somebody doesn't eat is read from the English names. */
export const dishName = (name: string): Phrase => phraseFromData(name, 'dish');

/** What a language's table says for a text, or the text itself. */
export function findText(texts: Readonly<Record<string, string>>, source: string, hint?: string): string {
  const hinted = hint && texts[`${source} (${hint})`];
  // People call exercises of their own what they like. Such a name is no text of the app.
  return hinted || (hint === EXERCISE ? source : (texts[source] ?? source));
}

function toPhrase(source: string, details: readonly unknown[]): Phrase {
  const [first, second] = details as [(Phrase['values'] | string)?, string?];
  const values = typeof first === 'object' ? first : undefined;
  const hint = typeof first === 'string' ? first : second;
  return { source, ...(hint && { hint }), ...(values && { values }) };
}

export interface Translate {
  (phrase: Phrase): string;
  <const Source extends string>(source: Written<Source>, ...details: PhraseDetails<Source>): string;
}

/** Makes a `t` of a function that finds a text's translation. */
export function createTranslate(find: (source: string, hint: string | undefined) => string): Translate {
  const say = ({ source, hint, values }: Phrase): string => {
    const text = find(source, hint);
    if (!values) return text;
    return text.replace(
      /(?:\{\{(\w+)\}\}|\{(\w+)\})(\.?)/g,
      (braces, double?: string, single?: string, stop = '') => {
        const value = values[double ?? single ?? ''];
        if (value === undefined) return braces;
        const said = typeof value === 'object' ? say(value) : String(value);
        // “7:00 a.m.” ends a sentence by itself.
        return said.endsWith('.') ? said : said + stop;
      },
    );
  };
  return (text: Phrase | string, ...details: unknown[]) =>
    say(typeof text === 'object' ? text : toPhrase(text, details));
}

/** `t` where the readers are developers: the server's logs, scripts and tests. */
export const inEnglish = createTranslate((source) => source);
