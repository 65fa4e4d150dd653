import { SPANISH } from '@corvanta/shared/src/food-engine/language/spanish';
import { TEXTS } from '@corvanta/shared/src/localization/spanish/spanish.table';
import { AVOIDANCES } from '@corvanta/shared/src/nutrition/avoidances.table';
import { getFoodNodes } from '../foods/readMeal.ts';
import { withoutAccents } from './toEnglish.ts';

let names: ReadonlyMap<string, string> | undefined;

const toKey = (name: string) =>
  withoutAccents(name)
    .split(/[^a-z]+/)
    .filter(Boolean)
    .map(SPANISH.toKey)
    .join(' ');

/** The foods that people say they don't eat come first: who is allergic to "nueces" means more than walnuts. */
const readNames = () =>
  new Map(
    [
      ...getFoodNodes().flatMap(({ name, names: others }) => (others?.es ?? []).map((one) => [one, name])),
      ...AVOIDANCES.map(({ label: { source } }) => [TEXTS[source] ?? source, source]),
      ['nueces', 'Tree nuts'],
      ['frutos secos', 'Tree nuts'],
      ['lactosa', 'Dairy'],
      ['leche', 'Dairy'],
      ['mariscos', 'Shellfish'],
    ].map(([spanish = '', english = '']) => [toKey(spanish), english]),
  );

/** A food's own name in Spanish. */
export const toSpanishFood = (english: string): string | undefined => {
  const key = english.toLowerCase();
  return getFoodNodes().find(({ name, plural }) => [name, plural].some((one) => one?.toLowerCase() === key))
    ?.names?.es?.[0];
};

/** The English name of a food that goes by this Spanish one. */
export const toEnglishFood = (name: string): string | undefined => (names ??= readNames()).get(toKey(name));
