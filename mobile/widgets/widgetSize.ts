import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export type WidgetSize = 'small' | 'medium' | 'large';

/** How much a placed widget can show. */
export function getAndroidWidgetSize(width: number, height: number): WidgetSize {
  if (width < 250) return 'small';
  return height >= 300 ? 'large' : 'medium';
}

/** Too low for more than two lines. */
export const isCompactAndroidWidget = (height: number) => height < 100;

/** A size in which people place a widget. */
export interface PlacedSize {
  label: Phrase;
  width: number;
  height: number;
}

export const PLACED_SIZES: readonly PlacedSize[] = [
  { label: phrase('Small', 'widget'), width: 180, height: 180 },
  { label: phrase('Medium', 'widget'), width: 320, height: 180 },
  { label: phrase('Large', 'widget'), width: 320, height: 360 },
];
