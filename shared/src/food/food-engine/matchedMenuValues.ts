import { foldAlias, foldMenuText } from './menuText.ts';
import type { MenuValue } from './menuWords.table.ts';

/** A text without the words that mean something else in a dimension: eggs are soft-boiled, and tacos crispy. */
export function traitText(text: string, dimensionId?: string): string {
  const words = foldMenuText(text);
  if (dimensionId === 'shell') {
    return words
      .replace(/(?<!\S)(hard|soft) (boiled|scrambled)(?!\S)/g, ' ')
      .replace(/(?<!\S)crispy(?! (tacos?|shells?)(?!\S))(?!\S)/g, ' ');
  }
  return dimensionId === 'preparation'
    ? words.replace(/(?<!\S)crispy (?=(tacos?|shells?)(?!\S))/g, '')
    : words;
}

interface Mention {
  value: MenuValue;
  start: number;
  end: number;
}

/** The values that a text names. "Turkey bacon" is bacon and no turkey, unless turkey is named once more. */
export function matchedMenuValues(
  text: string,
  values: readonly MenuValue[],
  dimensionId?: string,
): MenuValue[] {
  const haystack = ` ${foldMenuText(traitText(text, dimensionId))} `;
  const mentions = values.flatMap((value) =>
    value.aliases.flatMap((alias) => mentionsOf(haystack, foldAlias(alias), value)),
  );
  const isWithin = (inner: Mention, outer: Mention) =>
    outer.value !== inner.value &&
    outer.start <= inner.start &&
    outer.end >= inner.end &&
    outer.end - outer.start > inner.end - inner.start;
  const found = new Set(
    mentions.filter((one) => !mentions.some((other) => isWithin(one, other))).map(({ value }) => value),
  );
  return values.filter((value) => found.has(value));
}

function mentionsOf(haystack: string, alias: string, value: MenuValue): Mention[] {
  const mentions: Mention[] = [];
  if (!alias) return mentions;
  for (let at = haystack.indexOf(` ${alias} `); at >= 0; at = haystack.indexOf(` ${alias} `, at + 1)) {
    mentions.push({ value, start: at + 1, end: at + 1 + alias.length });
  }
  return mentions;
}
