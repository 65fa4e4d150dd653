import { matchedMenuValues, traitText } from './matchedMenuValues.ts';
import { foldAlias, foldMenuText, menuPhraseMatches } from './menuText.ts';
import { DISH_FAMILIES, type DishFamily, MENU_DIMENSIONS } from './menuWords.table.ts';

/** What somebody asked for in one dimension, such as the protein. */
export interface MenuConstraint {
  /** The dimension. */
  id: string;
  optionId: string;
  label: string;
  aliases: readonly string[];
  /** What the dimension's other values are called. */
  alternatives: readonly (readonly string[])[];
}

const ALWAYS = ['protein', 'preparation'];

/** The kind of dish that a text names: the one with the longest name, and of several the last. */
export function menuFamilyFor(
  text: string,
  families: readonly DishFamily[] = DISH_FAMILIES,
): DishFamily | undefined {
  const words = ` ${foldMenuText(text)} `;
  const named = families.flatMap((family) => {
    const [alias] = family.aliases
      .filter((one) => menuPhraseMatches(text, one))
      .toSorted((a, b) => b.length - a.length);
    if (alias === undefined) return [];
    const phrase = foldAlias(alias);
    return { family, count: phrase.split(' ').length, place: words.lastIndexOf(` ${phrase} `) };
  });
  return named.toSorted((a, b) => b.count - a.count || b.place - a.place)[0]?.family;
}

/** What a text insists on: the protein, the preparation, and what else matters for such a dish. */
export function namedMenuConstraints(text: string): MenuConstraint[] {
  const wanted = [...ALWAYS, ...(menuFamilyFor(text)?.traits ?? [])];
  return MENU_DIMENSIONS.filter(({ id }) => wanted.includes(id)).flatMap(({ id, values }) =>
    matchedMenuValues(text, values, id).map((value) => ({
      id,
      optionId: value.id,
      label: value.label,
      aliases: [...value.aliases],
      alternatives: values.filter((other) => other !== value).map(({ aliases }) => aliases),
    })),
  );
}

/** Whether a dish names everything that was asked for, and nothing that rules it out. */
export const satisfiesMenuConstraints = (
  candidate: string,
  constraints: readonly MenuConstraint[],
): boolean =>
  constraints.every((constraint) => {
    const { id, aliases, alternatives } = constraint;
    const asked = { id: constraint.optionId, label: '', aliases };
    const others = alternatives.map((other, place) => ({
      id: `__other_${place}`,
      label: '',
      aliases: other,
    }));
    const found = matchedMenuValues(candidate, [asked, ...others], id);
    const isAskedToo = (names: readonly string[]) =>
      constraints.some(
        (other) =>
          other !== constraint && other.id === id && other.aliases.some((alias) => names.includes(alias)),
      );
    return found.includes(asked) && found.every((value) => value === asked || isAskedToo(value.aliases));
  });

const SHELL_WORDS: Readonly<Record<string, string>> = { hard: 'crunchy', soft: 'soft' };

/** The text with every constraint named once, in the word by which menus are searched. */
export function menuConstraintSearchText(text: string, constraints: readonly MenuConstraint[]): string {
  let words = ` ${foldMenuText(text)} `;
  for (const { id, aliases, alternatives } of constraints) {
    for (const names of [aliases, ...alternatives]) {
      for (const alias of names.toSorted((a, b) => b.length - a.length)) {
        const phrase = ` ${foldAlias(alias)} `;
        if (!` ${traitText(words, id)} `.includes(phrase)) continue;
        while (words.includes(phrase)) words = words.replace(phrase, ' ');
      }
    }
  }
  // Only now, or the second protein would take out the first.
  const canonical = constraints.map(
    ({ id, optionId, aliases }) => (id === 'shell' && SHELL_WORDS[optionId]) || (aliases[0] ?? ''),
  );
  return [words, ...canonical].join(' ').replace(/ +/g, ' ').trim();
}
