import type { VaviDataField, VaviDataLayer, VaviFont, VaviRect, VaviTextAlign } from './VaviPreset.ts';

interface DataLineSpec extends Pick<
  VaviDataLayer,
  'separator' | 'pickFirst' | 'subject' | 'requires' | 'maxLines' | 'verticalAlign' | 'shadow' | 'rotation'
> {
  id: string;
  /** Keys of the card's texts, or whole fields. */
  fields: readonly (string | Omit<VaviDataField, 'font'>)[];
  font: VaviFont;
  rect: VaviRect;
  zIndex?: number;
  align?: VaviTextAlign;
  transform?: 'uppercase' | 'none';
}

/** Above a look's pictures and shapes. */
const LINE_Z_INDEX = 20;

/** A line of a look that fills in from the card's data. All of it is drawn in one font. */
export function dataLine({ fields, font, zIndex, align, transform, ...rest }: DataLineSpec): VaviDataLayer {
  const all = fields.map((field) => ({ ...(typeof field === 'string' ? { source: field } : field), font }));
  return {
    ...rest,
    type: 'data',
    field: all.find(({ source }) => source !== 'static')?.source ?? 'workoutTitle',
    fields: all,
    font,
    zIndex: zIndex ?? LINE_Z_INDEX,
    textAlign: align ?? 'center',
    textTransform: transform,
  };
}
