import type { CardContext } from '../CardContext.ts';
import { cardText } from '../cardText.ts';
import type { VaviDataField } from '../VaviPreset.ts';
import type { VaviTextWidget } from './VaviWidget.ts';

function fieldText({ source, text = '' }: VaviDataField, card: CardContext): string {
  // What people write is drawn by the text sticker itself.
  if (source === 'caption') return '';
  if (source !== 'static') return cardText(source, card);
  return typeof text === 'string' ? text : card.t(text);
}

/** Whether a field has something to show. */
export const hasResolvedDataField = (field: VaviDataField, card: CardContext): boolean =>
  field.source === 'static' || fieldText(field, card).trim() !== '';

export const isDataField = ({ source }: VaviDataField) => source !== 'static';

/** Whether a text of its own stands between data. At either end it is a label. */
export const isSeparatorField = (fields: readonly VaviDataField[], index: number): boolean =>
  fields[index]?.source === 'static' &&
  fields.slice(0, index).some(isDataField) &&
  fields.slice(index + 1).some(isDataField);

interface VisibleField {
  field: VaviDataField;
  /** Its place among all fields. */
  index: number;
  text: string;
}

/** The fields that have something to say, without separators at the ends or beside each other. */
export function getVisibleWidgetFields(
  { id, fields }: Pick<VaviTextWidget, 'id' | 'fields'>,
  card: CardContext,
): VisibleField[] {
  const title = id === ACTIVITY_TITLE ? firstTextOf('workoutTitle', fields, card) : '';
  const kept: VisibleField[] = [];
  const isSeparator = (entry: VisibleField | undefined) => !entry || isSeparatorField(fields, entry.index);
  for (const [index, field] of fields.entries()) {
    const text = fieldText(field, card);
    if (!hasResolvedDataField(field, card)) continue;
    // A run called "Run" doesn't say so twice.
    if (title && field.source === 'activityType' && isSameWord(text, title)) continue;
    if (isSeparatorField(fields, index) && isSeparator(kept.at(-1))) continue;
    kept.push({ field, index, text });
  }
  while (kept.length > 0 && isSeparator(kept.at(-1))) kept.pop();
  return kept;
}

const ACTIVITY_TITLE = 'widget-activity-title';

const firstTextOf = (source: string, fields: readonly VaviDataField[], card: CardContext) =>
  fields.flatMap((field) => (field.source === source ? fieldText(field, card).trim() : '')).find(Boolean);

const isSameWord = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();
