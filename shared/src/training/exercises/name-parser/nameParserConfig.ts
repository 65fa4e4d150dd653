export type NameReplacement = {
  /** A regular expression, looked for anywhere in the name. */
  pattern: string;
  replacement: string;
  ignoreCase?: boolean;
};

export type NameParserConfig = {
  /**
   * Texts with a placeholder such as ${movements} for each category. "standard" is used if it exists, otherwise the
   * first.
   */
  templates?: Record<string, string>;
  /** Regular expressions for the words of each category. */
  components?: Record<string, readonly string[]>;
  replacements?: readonly Written<NameReplacement>[];
};

/** Configurations also come with capital first letters: "Templates". */
export type Written<Config> = Config | { [Key in keyof Config as Capitalize<Key & string>]: Config[Key] };

export type CompiledNameParserConfig = {
  templates: Record<string, string>;
  components: Map<string, RegExp[]>;
  replacements: { pattern: RegExp; replacement: string }[];
};

/** The category of the words that no other claims. */
export const OTHERS = 'others';

export function compileNameParserConfig(written: Written<NameParserConfig>): CompiledNameParserConfig {
  const { templates = {}, components = {}, replacements = [] } = withSmallKeys(written);
  return {
    templates,
    components: new Map(
      Object.entries(components)
        .filter(([category]) => category !== OTHERS)
        .map(([category, terms]) => [category, terms.flatMap(compileTerm)]),
    ),
    replacements: replacements.map(withSmallKeys).flatMap(compileReplacement),
  };
}

const withSmallKeys = <Config extends object>(written: Written<Config>) =>
  Object.fromEntries(
    Object.entries(written).map(([key, value]) => [key.slice(0, 1).toLowerCase() + key.slice(1), value]),
  ) as Config;

function compileTerm(term: string): RegExp[] {
  const source = term.endsWith('$') ? term : String.raw`(?<![&-])\b(?:${term})s?\b(?!-)`;
  return compile(source, 'gi', `Error building component pattern '${term}'`);
}

function compileReplacement({ pattern, replacement, ignoreCase = true }: NameReplacement) {
  const source = String.raw`(?<![&-])(?:${pattern})(?!\W*-)`;
  const compiled = compile(source, ignoreCase ? 'gi' : 'g', `Error creating regex for pattern '${pattern}'`);
  return compiled.map((regex) => ({ pattern: regex, replacement }));
}

/** A broken pattern costs only itself. */
function compile(source: string, flags: string, failure: string): RegExp[] {
  try {
    return [new RegExp(source, flags)];
  } catch (error) {
    console.warn(`${failure}: ${error instanceof Error ? error.message : String(error)}`);
    return [];
  }
}
