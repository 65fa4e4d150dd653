/*
 * Tells a build by its differences from the default selections. Selections that are new or served
 * otherwise come first, then the defaults that are gone, and a long list is cut short with a count
 * of the rest.
 */
import { inEnglish, phrase, phraseFromData, type Translate } from '../../localization/phrase.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import type { MenuIndex } from './composeBuild.ts';

const MOST_TOLD = 3;

/**
 * Two selections of an ingredient are the same when their signatures are. Modifiers are sorted, so
 * their order makes no difference, and a missing quantity equals 1.
 */
const signatureOf = ({ modifierSourceIds = [], quantity = 1 }: BuildSelection) =>
  `${modifierSourceIds.toSorted().join('+')}|${quantity}`;

/** How a build differs from the dish as it is served: "Double Chicken · No Rice". Null when it doesn't. */
export function describeBuild(
  { defaultSelections }: Pick<BuilderMenu, 'defaultSelections'>,
  { ingredients, modifiers }: MenuIndex,
  selections: readonly BuildSelection[],
  t: Translate = inEnglish,
): string | null {
  const nameOf = (id: string) => ingredients.get(id)?.name ?? id;
  const changed = selections.filter((selection) => {
    // An ingredient without a default selection counts as changed, which is how a modified base
    // gets told when the defaults leave it out.
    const usual = defaultSelections.find((one) => one.ingredientSourceId === selection.ingredientSourceId);
    return !usual || signatureOf(usual) !== signatureOf(selection);
  });
  const changes = changed.map(({ ingredientSourceId, modifierSourceIds = [], quantity = 1 }) => {
    const served = modifierSourceIds.map((id) => modifiers.get(id)?.name ?? id);
    const name = [...served, nameOf(ingredientSourceId)].join(' ');
    return quantity === 1 ? name : `${name} ×${quantity}`;
  });
  // Compares ids alone: a default that is still in with another quantity was told above.
  const removals = defaultSelections
    .map(({ ingredientSourceId }) => ingredientSourceId)
    .filter((id) => !selections.some(({ ingredientSourceId }) => ingredientSourceId === id))
    .map((id) => t('No {ingredient}', { ingredient: phraseFromData(nameOf(id)) }));

  const told = [...changes, ...removals];
  if (told.length === 0) return null;
  const first = told.slice(0, MOST_TOLD).join(' · ');
  // Five differences leave 2 for the count; three or fewer leave nothing to add.
  const left = told.length - MOST_TOLD;
  return left > 0 ? t(phrase('{first} +{count} more', { first, count: left })) : first;
}
