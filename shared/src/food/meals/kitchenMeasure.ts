/*
 * Classifies kitchen units and brings amounts into a form that spoons and cups can measure. Units
 * are looked up by unitKey, so case and outer spaces don't matter, while the unit as written is
 * kept for display. asKitchenMeasure picks the number and unit; fractionText and pluralizeUnit
 * then word them.
 */
import pluralize from 'pluralize';
import { roundTo } from '../../units/numberText.ts';
import {
  COUNT_QUALIFIERS,
  FRACTION_GLYPHS,
  GESTURES,
  KITCHEN_FRACTIONS,
  MASS_UNITS,
  NEVER_PLURAL,
  UNITS_OF_WORDS,
  VOLUME_UNITS,
} from './kitchenUnits.table.ts';

type Measure = [amount: number, unit: string];

const LEAST = 1 / 8;
const STEPS_DOWN = 3;

export const unitKey = (unit: string | null | undefined) => (unit ?? '').trim().toLowerCase();

export function measurementDimension(unit: string | null | undefined) {
  const key = unitKey(unit);
  if (MASS_UNITS.has(key)) return 'mass';
  if (VOLUME_UNITS.has(key)) return 'volume';
  // An unknown or empty unit counts as pieces.
  return isGesture(key) ? 'gesture' : 'count';
}

/**
 * Both endings are tried, as "drops" loses an s but "pinches" loses es.
 */
const isGesture = (key: string) =>
  [key, key.replace(/s$/, ''), key.replace(/es$/, '')].some((name) => GESTURES.has(name));

/** "1½", "⅓", "2.4". */
export function fractionText(amount: number): string {
  if (!Number.isFinite(amount) || amount <= 0) return '0';
  const whole = Math.floor(amount);
  // The tolerance lets 0.333 find its glyph; 2.4 is near none and stays a decimal.
  const glyph = FRACTION_GLYPHS.find(([value]) => Math.abs(value - (amount - whole)) <= 0.01)?.[1];
  return glyph ? `${whole || ''}${glyph}` : String(roundTo(amount, 1));
}

/** An amount as cups and spoons measure it: 0.1 cups are 1⅔ tablespoons. */
export function asKitchenMeasure(amount: number, unit: string): Measure {
  const written = unit.trim();
  if (isGesture(unitKey(unit))) return [Math.max(1, Math.round(amount)), written];
  let measure: Measure = [amount, written];
  for (let step = 0; step < STEPS_DOWN; step++) {
    const [count, name] = measure;
    const volume = VOLUME_UNITS.get(unitKey(name));
    if (!volume) return measure;
    const snapped = toKitchenFraction(count);
    // The snapped value is compared, so 0.24 cups count as ¼ and stay cups.
    if (snapped >= (volume.least ?? LEAST)) return [snapped, name];
    const smaller = volume.smaller && VOLUME_UNITS.get(volume.smaller);
    // In the smallest unit a trace is still shown as ⅛ rather than as zero.
    if (!volume.smaller || !smaller) return [Math.max(snapped, LEAST), name];
    // Converts the unsnapped count: 0.1 cups are 1.6 tbsp, whereas the snapped ⅛ would give 2.
    measure = [(count * volume.ml) / smaller.ml, volume.smaller];
  }
  return [toKitchenFraction(measure[0]), measure[1]];
}

function toKitchenFraction(amount: number) {
  if (!Number.isFinite(amount) || amount <= 0) return 0;
  const whole = Math.floor(amount);
  const distance = (fraction: number) => Math.abs(fraction - (amount - whole));
  // The list holds 0 and 1 too, so 1.95 can rise to 2. A tie keeps the smaller fraction.
  return whole + KITCHEN_FRACTIONS.reduce((best, next) => (distance(next) < distance(best) ? next : best));
}

export function pluralizeUnit(unit: string, count: number): string {
  const written = unit.trim();
  const key = unitKey(unit);
  if (count <= 1 || NEVER_PLURAL.has(key) || COUNT_QUALIFIERS.has(key)) return written;
  // A single final s is taken for a plural already; "glass" ends in two and goes on.
  if (/(?:^|[^sS])s$/.test(written)) return written;
  const words = written.split(/\s+/);
  if (words.length === 1) return pluralize.plural(written);
  if (UNITS_OF_WORDS.has(key)) return written.replace(/\S+$/, pluralOfLast);
  const [first = '', second = ''] = words;
  if (words.length === 2 && COUNT_QUALIFIERS.has(first.toLowerCase()))
    return `${first} ${pluralize.plural(second)}`;
  return written;
}

const pluralOfLast = (word: string) => {
  if (/[^aeiou]y$/i.test(word)) return `${word.slice(0, -1)}ies`;
  return /(?:[sxzo]|ch|sh)$/i.test(word) ? `${word}es` : `${word}s`;
};
