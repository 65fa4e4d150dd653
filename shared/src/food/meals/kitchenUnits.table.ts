import { OZ_G } from '../nutrition/foodLineSpec.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';

interface MassUnit {
  grams: number;
  system: MeasurementSystem;
}

interface VolumeUnit {
  ml: number;
  /** A smaller amount than this one is measured in the next smaller unit, where there is one. */
  least?: number;
  smaller?: string;
  /** Who cooks in this system wants another measure. Spoons lie in every kitchen. */
  foreignTo?: MeasurementSystem;
}

const byName = <Unit>(rows: [names: string, unit: Unit][]) =>
  new Map(rows.flatMap(([names, unit]) => names.split(', ').map((name) => [name, unit] as const)));

export const MASS_UNITS = byName<MassUnit>([
  ['mg, milligram, milligrams', { grams: 0.001, system: 'metric' }],
  ['g, gr, gram, grams', { grams: 1, system: 'metric' }],
  ['kg, kilo, kilos, kilogram, kilograms', { grams: 1000, system: 'metric' }],
  ['oz, ounce, ounces', { grams: OZ_G, system: 'imperial' }],
  ['lb, lbs, pound, pounds', { grams: 16 * OZ_G, system: 'imperial' }],
]);

export const VOLUME_UNITS = byName<VolumeUnit>([
  ['tsp, teaspoon, teaspoons', { ml: 5 }],
  ['tbsp, tablespoon, tablespoons', { ml: 15, least: 0.5, smaller: 'tsp' }],
  ['fl oz, fluid ounce, fluid ounces', { ml: 30, least: 0.5, smaller: 'tbsp', foreignTo: 'metric' }],
  ['cup, cups', { ml: 240, least: 0.25, smaller: 'tbsp', foreignTo: 'metric' }],
  ['pint, pints, pt', { ml: 480, least: 0.5, smaller: 'cup', foreignTo: 'metric' }],
  ['quart, quarts, qt', { ml: 960, least: 0.5, smaller: 'cup', foreignTo: 'metric' }],
  ['gallon, gallons, gal', { ml: 3840, least: 0.5, smaller: 'quart', foreignTo: 'metric' }],
  ['ml, milliliter, milliliters, millilitre, millilitres', { ml: 1, foreignTo: 'imperial' }],
  ['cl, centiliter, centiliters, centilitre, centilitres', { ml: 10, foreignTo: 'imperial' }],
  ['dl, deciliter, deciliters, decilitre, decilitres', { ml: 100, foreignTo: 'imperial' }],
  ['l, liter, liters, litre, litres', { ml: 1000, least: 1, smaller: 'ml', foreignTo: 'imperial' }],
]);

/** Nobody takes half of one. */
export const GESTURES = new Set(
  'pinch, dash, splash, drizzle, drop, glug, handful, knob, smidgen, sprinkle, sprinkling, squeeze'.split(
    ', ',
  ),
);

/** The parts of a measure that cups and spoons are made for. */
export const KITCHEN_FRACTIONS = [0, 1 / 8, 1 / 4, 1 / 3, 1 / 2, 2 / 3, 3 / 4, 1];

export const FRACTION_GLYPHS: [value: number, glyph: string][] = [
  [1 / 8, '⅛'],
  [1 / 4, '¼'],
  [1 / 3, '⅓'],
  [3 / 8, '⅜'],
  [1 / 2, '½'],
  [5 / 8, '⅝'],
  [2 / 3, '⅔'],
  [3 / 4, '¾'],
  [7 / 8, '⅞'],
];

export const NEVER_PLURAL = new Set(
  'mg, g, gr, kg, oz, lb, ml, cl, dl, l, tsp, tbsp, fl oz, pt, qt, gal'.split(', '),
);

/** They tell which eggs or onions are counted, not in what. */
export const COUNT_QUALIFIERS = new Set('small, medium, large, extra-large, jumbo, whole, ripe'.split(', '));

/** Units of several words, of which the last takes the plural. */
export const UNITS_OF_WORDS = new Set(
  `fluid ounce, heaped teaspoon, heaped tablespoon, level teaspoon, level tablespoon, serving spoon, stock cube,
  ice cube, garlic clove, celery stick, cinnamon stick, vanilla pod, lasagne sheet, rice cake, egg white,
  egg yolk, chicken breast, chicken thigh, fish fillet, spring onion, soup bowl, protein bar`
    .split(',')
    .map((unit) => unit.trim()),
);
