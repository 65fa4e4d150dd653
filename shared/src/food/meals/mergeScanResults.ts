import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { readAmount } from '../../units/readAmount.ts';
import type { PantryItem } from './PantryItem.ts';
import type { PantryScan, ScannedPantryItem } from './PantryScan.ts';

export interface MergedScan {
  title: Phrase;
  description: Phrase | null;
  items: ScannedPantryItem[];
  warnings: Phrase[];
  /** The photos were read, and none shows food. */
  rejected: boolean;
}

const keyOf = ({ name }: PantryItem) => name.trim().toLowerCase().replace(/\s+/g, ' ');
const unitOf = ({ unit }: PantryItem) => unit ?? 'item';

/** What several photos of one kitchen show. A food in two of them is there once. */
export function mergeScanResults(scans: readonly PantryScan[], failedCount: number): MergedScan {
  const usable = scans.filter(({ resultType, items }) => resultType !== 'not_pantry' && items.length > 0);
  const skipped = scans.length - usable.length;
  const found = new Map<string, ScannedPantryItem>();
  let hasDuplicate = false;
  for (const item of usable.flatMap(({ items }) => items)) {
    const key = keyOf(item);
    if (!key) continue;
    const known = found.get(key);
    hasDuplicate ||= known !== undefined;
    found.set(key, known ? surerOf(known, item) : item);
  }
  const warnings = [...new Set(usable.flatMap((scan) => scan.warnings))].map((text) => phraseFromData(text));
  if (hasDuplicate) warnings.push(phrase('Ingredients spotted in more than one photo were merged.'));
  if (usable.length > 0 && skipped > 0) {
    warnings.push(
      skipped === 1
        ? phrase('1 photo showed no food and was skipped.')
        : phrase('{count} photos showed no food and were skipped.', { count: skipped }),
    );
  }
  if (usable.length > 0 && failedCount > 0) {
    warnings.push(
      failedCount === 1
        ? phrase('1 photo could not be analyzed.')
        : phrase('{count} photos could not be analyzed.', { count: failedCount }),
    );
  }
  return {
    ...describe(usable, scans),
    items: [...found.values()],
    warnings,
    rejected: scans.length > 0 && usable.length === 0,
  };
}

function surerOf(known: ScannedPantryItem, item: ScannedPantryItem): ScannedPantryItem {
  const surer = (item.confidence ?? 0) > (known.confidence ?? 0) ? item : known;
  if (unitOf(known) !== unitOf(item)) return { ...surer };
  return { ...surer, quantity: Math.max(known.quantity ?? 0, item.quantity ?? 0) };
}

function describe(usable: readonly PantryScan[], scans: readonly PantryScan[]) {
  const said = (text: string | null | undefined) => (text ? phraseFromData(text) : null);
  const [first] = scans;
  const [only] = usable;
  const untitled = phrase('Pantry scan');
  if (usable.length > 1) {
    return { title: untitled, description: phrase('Merged from {count} photos.', { count: usable.length }) };
  }
  return {
    title: said(only?.title) ?? said(first?.title) ?? untitled,
    description: only ? said(only.description) : said(first?.description),
  };
}

/** A seen food while the person checks it. */
export interface ReviewItem extends ScannedPantryItem {
  included: boolean;
  /** As it is typed. */
  quantityText: string;
}

export const toReviewItem = (item: ScannedPantryItem): ReviewItem => ({
  ...item,
  included: true,
  quantityText: String(item.quantity ?? 0),
});

/** What goes into the pantry of what was checked. An emptied amount is none. */
export const toPantryItems = (items: readonly ReviewItem[]): ScannedPantryItem[] =>
  items.flatMap(({ included, quantityText, ...item }) => {
    if (!included) return [];
    const typed = quantityText.trim() ? readAmount(quantityText) : 0;
    return { ...item, quantity: typed ?? item.quantity ?? 0 };
  });
