import type { Translate } from '../localization/phrase.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';

/** For whom a card is written. */
export interface CardReader {
  measurementSystem: MeasurementSystem;
  t: Translate;
  /** The device's own by default. */
  locale?: string | undefined;
}

/** Says a figure of a record, or an empty text where the record lacks it. */
type CardText<Item> = (item: Item, reader: CardReader) => string | null | undefined;
export type CardTexts<Item> = Readonly<Record<string, CardText<Item>>>;

/** Stored cards may ask for what this version doesn't know. */
export const sayCardText = <Item>(
  texts: CardTexts<Item>,
  key: string,
  item: Item,
  reader: CardReader,
): string => (Object.hasOwn(texts, key) ? (texts[key]?.(item, reader)?.trim() ?? '') : '');

/** When something was done, in the words of the reader's language. */
export const dateTexts = <Item>(dateOf: (item: Item) => Date | null) =>
  ({
    date: (item, { locale }) => dateOf(item)?.toLocaleDateString(locale, { month: 'short', day: 'numeric' }),
    weekday: (item, { locale }) => dateOf(item)?.toLocaleDateString(locale, { weekday: 'long' }),
    startTime: (item, { locale }) =>
      dateOf(item)?.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' }),
  }) satisfies CardTexts<Item>;

export const toDate = (instant: string | null | undefined): Date | null => {
  const date = new Date(instant ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? null : date;
};
