import type { VaviWidgetTemplate } from './VaviWidget.ts';

export type WidgetFontSetName =
  | 'caption'
  | 'achievement'
  | 'headline'
  | 'hero'
  | 'editorial'
  | 'vintage'
  | 'compact';

/** The faces that are offered for each kind of sticker. */
export const WIDGET_FONT_SETS: Readonly<Record<WidgetFontSetName, readonly string[]>> = {
  caption: [
    'Inter-ExtraBold',
    'CV-PermanentMarker',
    'CV-AmaticSC',
    'CV-Pacifico',
    'CV-AbrilFatface',
    'CV-Bangers',
  ],
  achievement: ['CV-Anton', 'CV-Bangers', 'CV-BlackOpsOne', 'CV-Graduate', 'CV-ClashDisplay'],
  headline: [
    'CV-ClashDisplay',
    'CV-Anton',
    'CV-AbrilFatface',
    'CV-Syne',
    'CV-Staatliches',
    'CV-PermanentMarker',
  ],
  hero: ['CV-Anton', 'CV-ClashDisplay', 'CV-BankGothic', 'CV-Bungee', 'CV-Graduate', 'CV-AbrilFatface'],
  editorial: ['CV-AbrilFatface', 'CV-PlayfairDisplay', 'CV-Limelight', 'CV-Parisienne', 'CV-Syne'],
  vintage: [
    'CV-SpecialElite',
    'CV-B612Mono',
    'CV-Rye',
    'CV-Graduate',
    'CV-UnifrakturCook',
    'CV-PressStart2P',
  ],
  compact: [
    'Inter-ExtraBold',
    'CV-BankGothic',
    'CV-Staatliches',
    'CV-Audiowide',
    'CV-SpecialElite',
    'CV-PressStart2P',
  ],
};

/** Stickers whose id alone would give them another set. */
export const WIDGET_FONT_SET_OVERRIDES: Readonly<
  Partial<Record<VaviWidgetTemplate['id'], WidgetFontSetName>>
> = {};

export interface FaceAdjustment {
  family: string;
  /** Faces of one size look larger or smaller than each other. */
  sizeScale?: number;
  lineHeightScale?: number;
  letterSpacing?: number;
  weight?: string;
}

/** Display faces have one weight: a browser would thicken them to get another. */
const face = (family: string, adjustment: Omit<FaceAdjustment, 'family'> = {}): [string, FaceAdjustment] => [
  family,
  { family, weight: '400', ...adjustment },
];

export const WIDGET_FONTS: Readonly<Record<string, FaceAdjustment>> = Object.fromEntries([
  face('Inter-SemiBold', { weight: '600' }),
  face('Inter-Bold', { weight: '700' }),
  face('Inter-ExtraBold', { weight: '800' }),
  face('CV-AbrilFatface'),
  face('CV-AmaticSC', { sizeScale: 1.3, letterSpacing: 0 }),
  face('CV-Anton', { sizeScale: 1.05, letterSpacing: 0 }),
  face('CV-Audiowide', { sizeScale: 0.86 }),
  face('CV-Bangers', { sizeScale: 1.1, letterSpacing: 1 }),
  face('CV-B612Mono', { sizeScale: 0.85, letterSpacing: 0 }),
  face('CV-BankGothic', { sizeScale: 0.86 }),
  face('CV-BlackOpsOne', { sizeScale: 0.92 }),
  face('CV-Bungee', { sizeScale: 0.84, letterSpacing: 0 }),
  face('CV-ClashDisplay', { sizeScale: 0.82 }),
  face('CV-DynaPuff', { sizeScale: 0.95, letterSpacing: 0 }),
  face('CV-Graduate', { sizeScale: 0.88 }),
  face('CV-Limelight', { sizeScale: 0.95 }),
  face('CV-Monoton', { sizeScale: 0.84 }),
  face('CV-Pacifico', { sizeScale: 0.95, lineHeightScale: 1.2, letterSpacing: 0 }),
  face('CV-Parisienne', { sizeScale: 1.2, lineHeightScale: 1.35, letterSpacing: 0 }),
  face('CV-PermanentMarker', { sizeScale: 0.95, letterSpacing: 0 }),
  face('CV-PlayfairDisplay', { letterSpacing: 0 }),
  face('CV-PressStart2P', { sizeScale: 0.62, letterSpacing: 0 }),
  face('CV-Rye', { sizeScale: 0.85 }),
  face('CV-SpecialElite', { sizeScale: 0.95 }),
  face('CV-Staatliches', { sizeScale: 1.12 }),
  face('CV-Syne', { sizeScale: 0.92 }),
  face('CV-UnifrakturCook', { letterSpacing: 0 }),
]);

/** Letters that are asked for by their kind alone, and the faces that stand for it. */
export const WIDGET_FONT_ALIASES: Readonly<Record<string, string>> = {
  rounded: 'CV-DynaPuff',
  serif: 'CV-AbrilFatface',
  mono: 'CV-SpecialElite',
};
