import type { VaviWidgetConfig } from './VaviDocument.ts';
import type { VaviTextAlign } from './VaviPreset.ts';

export type TextFill = 'none' | 'black' | 'white';

/** How somebody's own words look on a card. */
export interface CaptionLook {
  textColor: string;
  /** Marks each line. Null where nothing is marked. */
  highlightColor: string | null;
  /** The ground of the whole text. */
  fill: TextFill;
  /** "original" or a face. */
  fontFamily: string;
  textAlign: VaviTextAlign;
}

const FILLS: readonly TextFill[] = ['none', 'black', 'white'];
export const FILL_COLORS: Readonly<Record<TextFill, string>> = {
  none: 'transparent',
  black: '#050507',
  white: '#FFFFFF',
};
const LIGHT = '#FFFFFF';
const DARK = '#0B0D12';

const oneOf = <Value extends string>(values: readonly Value[], value: unknown, usual: Value): Value =>
  values.find((one) => one === value) ?? usual;

/** Reads it from a sticker's options, value by value. */
export function readCaptionLook(config: VaviWidgetConfig): CaptionLook {
  const text = (value: unknown) => (typeof value === 'string' && value ? value : null);
  return {
    textColor: text(config['textColor']) ?? LIGHT,
    highlightColor: text(config['highlightColor']),
    fill: oneOf(FILLS, config['fill'], 'none'),
    fontFamily: text(config['fontFamily']) ?? 'original',
    textAlign: oneOf(['left', 'center', 'right'], config['textAlign'], 'center'),
  };
}

/** The next ground. Letters that would vanish on it turn dark or light. */
export function withNextFill(look: CaptionLook): CaptionLook {
  const fill = FILLS[(FILLS.indexOf(look.fill) + 1) % FILLS.length] ?? 'none';
  const hidden = { none: DARK, black: DARK, white: LIGHT }[fill];
  const isHidden = look.textColor.toUpperCase() === hidden;
  return { ...look, fill, textColor: isHidden ? (fill === 'white' ? DARK : LIGHT) : look.textColor };
}
