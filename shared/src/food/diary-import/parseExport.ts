/*
 * Turns the table of another app's food diary into entries of one common shape. Each supported
 * export is described by its column names and two small functions for meal and amount, and
 * `createParser` makes a parser from that description, so that the rules for skipping rows and
 * reading numbers are the same for all. `parseDiary` picks the parser by the table's headers
 * alone. The order of the days' numbers is settled once for the whole table, before its rows are
 * read.
 */
import type { ImportDiaryRequestSourceIdEnum } from '../../api/valueSets/importDiaryRequestSourceIdEnum.generated.ts';
import type { ImportedEntry } from './DiaryImport.ts';
import { type ImportedMeal, normalizeMealSlot, resolveMealSlot } from './importMealSlot.ts';
import {
  type DateOrder,
  detectDateOrder,
  isGrams,
  parseDateLoose,
  parseNumberLoose,
  parseNumberOrZero,
  parseTimeToMinutes,
  type SplitAmount,
  splitAmount,
} from './looseValues.ts';
import { type DiaryTable, fieldsOf, type GetField, hasColumns } from './readDiaryTable.ts';

/** Something eaten, before it has a time in the diary. */
export interface ParsedEntry extends Omit<ImportedEntry, 'loggedAt' | 'brand' | 'note'> {
  /** Minutes after midnight. */
  loggedAtMinutes?: number;
}

export interface ParsedDiary {
  source: ImportDiaryRequestSourceIdEnum;
  entries: ParsedEntry[];
  dateOrder: DateOrder;
  /** Only the person knows which number is the month. */
  dateOrderAmbiguous: boolean;
  /** Rows that are no food, or lack its day, name or calories. */
  skippedRowCount: number;
}

/** The columns of an export: names for the same value, of which the first with a text counts. */
interface Exporter {
  source: ImportDiaryRequestSourceIdEnum;
  day: string[];
  name: string[];
  /**
   * A row without a text in one of these is skipped, so an export's list has to cover the header
   * that its check accepts.
   */
  kcal: string[];
  /** How a row tells its meal and its amount. */
  meal: (field: GetField, row: readonly string[], minutes: number | undefined) => ImportedMeal;
  amount: (field: GetField, row: readonly string[]) => SplitAmount;
  time?: string[];
}

const PROTEIN = ['protein (g)', 'protein', 'protein, g'];
/**
 * Where a row has both total and net carbs in grams, the total wins, as it stands earlier. Net
 * carbs count only when the columns before them are empty in that row.
 */
const CARBS = ['carbs (g)', 'carbohydrates (g)', 'net carbs (g)', 'carbs', 'carbohydrates', 'total carbs, g'];
const FAT = ['fat (g)', 'total fat (g)', 'fat', 'total fat', 'total fat, g'];
const FIBER = ['fiber (g)', 'fibre (g)', 'fiber', 'fibre', 'dietary fiber, g'];

const createParser =
  ({ source, day, name, kcal, meal, amount, time = [] }: Exporter) =>
  (table: DiaryTable, given?: DateOrder): ParsedDiary => {
    // Made once per table, since it indexes the headers; inside the loop that would be repeated
    // for every row.
    const field = fieldsOf(table);
    const { rows } = table;
    const detected = given
      ? { order: given, ambiguous: false }
      : detectDateOrder(rows.map((row) => field(row, ...day)));
    // Each row gives one entry or, as an empty list, none. The count of skipped rows below relies
    // on that. Zero calories are kept, so water stays in the diary; only negative or missing ones
    // drop a row.
    const entries = rows.flatMap((row): ParsedEntry | [] => {
      const entryDate = parseDateLoose(field(row, ...day), detected.order);
      const food = field(row, ...name);
      const energy = parseNumberLoose(field(row, ...kcal));
      // Training burns calories, and some exports list it among the meals.
      if (!entryDate || !food || energy === undefined || energy < 0 || isDeleted(field(row, 'deleted')))
        return [];
      // An export without time columns asks for no column at all and gets an empty text.
      const minutes = parseTimeToMinutes(field(row, ...time));
      const { grams, quantity, unit } = amount(field, row);
      return {
        entryDate,
        ...meal(field, row, minutes),
        ...(minutes !== undefined && { loggedAtMinutes: minutes }),
        name: food,
        kcal: energy,
        proteinG: parseNumberOrZero(field(row, ...PROTEIN)),
        carbG: parseNumberOrZero(field(row, ...CARBS)),
        fatG: parseNumberOrZero(field(row, ...FAT)),
        fiberG: parseNumberLoose(field(row, ...FIBER)) ?? null,
        quantityGrams: grams ?? null,
        servingQuantity: quantity ?? null,
        servingUnit: unit ?? null,
      };
    });
    return {
      source,
      entries,
      dateOrder: detected.order,
      dateOrderAmbiguous: detected.ambiguous,
      skippedRowCount: rows.length - entries.length,
    };
  };

/**
 * An export without such a column gives an empty text here, which counts as not deleted.
 */
const isDeleted = (text: string) => ['true', 'yes', '1'].includes(text.toLowerCase());

export const looksLikeCronometer = (headers: readonly string[]): boolean =>
  hasColumns(headers, 'day') &&
  (hasColumns(headers, 'food name') || hasColumns(headers, 'food')) &&
  headers.some((header) => header.startsWith('energy'));

export const parseCronometer = createParser({
  source: 'cronometer',
  day: ['day', 'date'],
  name: ['food name', 'food'],
  kcal: ['energy (kcal)', 'energy'],
  time: ['time'],
  meal: (field, row, minutes) => resolveMealSlot(field(row, 'group'), minutes),
  // One column holds number and unit together, so the text has to be taken apart.
  amount: (field, row) => splitAmount(field(row, 'amount')),
});

export const looksLikeLoseIt = (headers: readonly string[]): boolean =>
  hasColumns(headers, 'date', 'name', 'type', 'calories', 'units');

export const parseLoseIt = createParser({
  source: 'loseit',
  day: ['date'],
  name: ['name'],
  kcal: ['calories'],
  meal: (field, row) => normalizeMealSlot(field(row, 'type')),
  // Number and unit have columns of their own. A quantity of 2 with the unit "slice" leaves the
  // grams out, and the entry gets null for them; 150 with a unit of grams sets both quantity and
  // grams to 150.
  amount: (field, row) => {
    const quantity = parseNumberLoose(field(row, 'quantity'));
    const unit = field(row, 'units');
    return {
      ...(quantity !== undefined && { quantity }),
      ...(unit && { unit }),
      ...(quantity !== undefined && isGrams(unit) && { grams: quantity }),
    };
  },
});

/** It sums each meal up and names no foods. */
const looksLikeMyFitnessPal = (headers: readonly string[]): boolean =>
  hasColumns(headers, 'date', 'meal', 'calories') && !headers.some((header) => NAMES.includes(header));

const NAMES = ['food name', 'food', 'name', 'item', 'description'];
/**
 * `createParser` is called with these lists while the module loads, so they must stand above the
 * parsers that use them.
 */
const KCAL = ['energy (kcal)', 'calories (kcal)', 'calories, kcal', 'calories', 'kcal', 'energy'];
const AMOUNT = ['amount', 'serving', 'serving size', 'quantity'];
const GRAMS = ['grams', 'weight (g)', 'amount (g)', 'quantity (g)'];

/**
 * The meal column serves twice: a "Lunch" row with 650 calories becomes an entry named "Lunch" in
 * the slot that the same text gives. With no amount told, grams, quantity and unit all end up
 * null.
 */
const parseMyFitnessPal = createParser({
  source: 'myfitnesspal',
  day: ['date'],
  name: ['meal'],
  kcal: KCAL,
  time: ['time'],
  meal: (field, row) => normalizeMealSlot(field(row, 'meal')),
  amount: () => ({}),
});

/**
 * Columns that hold day and time in one text. Parsers list them under both `day` and `time`, and
 * each reads its own part of it.
 */
const MOMENTS = ['date & time', 'date/time', 'date and time'];
/**
 * True when the headers have at least one name from each of the three lists.
 */
const hasFood = (headers: readonly string[], days: readonly string[]) =>
  [days, NAMES, KCAL].every((names) => names.some((name) => headers.includes(name)));

/**
 * The generic check accepts these headers as well, so this one only matters because it is tried
 * earlier.
 */
const looksLikeMyNetDiary = (headers: readonly string[]): boolean =>
  hasFood(headers, MOMENTS) && hasColumns(headers, 'meal');

const parseMyNetDiary = createParser({
  source: 'mynetdiary',
  day: MOMENTS,
  name: NAMES,
  kcal: KCAL,
  time: MOMENTS,
  meal: (field, row, minutes) => resolveMealSlot(field(row, 'meal'), minutes),
  amount: (field, row) => splitAmount(field(row, ...AMOUNT)),
});

/**
 * A separate date column comes before a combined one when a row has both.
 */
const DAYS = ['date', 'day', ...MOMENTS];

const parseGeneric = createParser({
  source: 'generic',
  day: DAYS,
  name: NAMES,
  kcal: KCAL,
  time: ['time', ...MOMENTS],
  meal: (field, row, minutes) => resolveMealSlot(field(row, 'meal', 'group', 'category', 'type'), minutes),
  // Weight may stand in a column of its own beside the serving. "1 cup" with 240 grams stays one
  // cup that weighs 240 g. If the serving has no unit, the weight takes its place: 180 grams
  // become a quantity of 180 with the unit "g". A missing or zero weight changes nothing.
  amount: (field, row) => {
    const served = splitAmount(field(row, ...AMOUNT));
    const grams = parseNumberLoose(field(row, ...GRAMS));
    if (!grams) return served;
    return served.unit ? { ...served, grams } : { grams, quantity: grams, unit: 'g' };
  },
});

/** The first whose columns a file has; what only has a day, a name and calories comes last. */
const EXPORTERS = [
  { looksLike: looksLikeCronometer, parse: parseCronometer },
  { looksLike: looksLikeLoseIt, parse: parseLoseIt },
  { looksLike: looksLikeMyNetDiary, parse: parseMyNetDiary },
  { looksLike: looksLikeMyFitnessPal, parse: parseMyFitnessPal },
  { looksLike: (headers: readonly string[]) => hasFood(headers, DAYS), parse: parseGeneric },
];

/** Reads another app's food diary; nothing when the table is none. */
export const parseDiary = (table: DiaryTable, dateOrder?: DateOrder): ParsedDiary | undefined =>
  EXPORTERS.find(({ looksLike }) => looksLike(table.headers))?.parse(table, dateOrder);
