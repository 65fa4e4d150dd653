import type { CardContext } from './CardContext.ts';
import { cardText } from './cardText.ts';
import type { VaviDataField, VaviDataLayer, VaviLayer, VaviPreset, VaviTextLayer } from './VaviPreset.ts';
import { getVisibleWidgetFields, isDataField } from './widgets/widgetFields.ts';

/** A piece of a line. Without a field of its own font it is drawn like the line. */
export interface LineRun {
  text: string;
  field: VaviDataField;
}

/** What a data line says, piece by piece. Nothing when no key of it has a value. */
export function dataLineRuns(layer: VaviDataLayer, card: CardContext): LineRun[] {
  const { fields, separator = ' ', pickFirst, subject, requires = [], prefix = '', suffix = '' } = layer;
  if (subject && subject !== (card.activity ? 'activity' : 'workout')) return [];
  if (!requires.every((source) => cardText(source, card))) return [];
  const visible = getVisibleWidgetFields(layer, card);
  if (fields.some(isDataField) && !visible.some(({ field }) => isDataField(field))) return [];
  const shown = pickFirst ? visible.slice(0, 1) : visible;
  return shown.map(({ field, text }, index) => ({
    field,
    text: [
      index === 0 ? prefix : separator,
      field.prefix,
      text,
      field.suffix,
      index === shown.length - 1 ? suffix : '',
    ].join(''),
  }));
}

/** Everything a look draws for this card, from back to front. */
export function layersOfLook({ layers, arrange }: VaviPreset, card: CardContext): VaviLayer[] {
  const all = [...layers, ...(arrange?.(card) ?? [])];
  return all
    .filter((layer) => layer.type !== 'data' || dataLineRuns(layer, card).length > 0)
    .toSorted((a, b) => a.zIndex - b.zIndex);
}

/** What a text of a look says: what somebody wrote over it, or its own words. */
export const layerText = (
  { id, content }: VaviTextLayer,
  texts: Readonly<Record<string, string>>,
  { t }: CardContext,
): string => texts[id] ?? (typeof content === 'string' ? content : t(content));
