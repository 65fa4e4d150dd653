import type { VaviFont } from '../VaviPreset.ts';
import type { VaviWidgetTemplate } from './VaviWidget.ts';
import {
  WIDGET_FONT_ALIASES,
  WIDGET_FONT_SET_OVERRIDES,
  WIDGET_FONT_SETS,
  WIDGET_FONTS,
  type WidgetFontSetName,
} from './widgetFonts.table.ts';

/** The smallest letters that still read on a shared card. */
const MIN_FONT_SIZE = 12;

/** The set of faces for a sticker. Its id decides, down to single letters: "progress" begins with "pr", too. */
export function getWidgetFontSetName(template: VaviWidgetTemplate): WidgetFontSetName {
  const { id } = template;
  const override = WIDGET_FONT_SET_OVERRIDES[id];
  if (override) return override;
  if (template.kind === 'text' && template.fields.some(({ source }) => source === 'caption'))
    return 'caption';
  const has = (...parts: string[]) => parts.some((part) => id.includes(part));
  if (has('pr', 'best-set')) return 'achievement';
  if (has('title')) return 'headline';
  if (has('hero', 'distance')) return 'hero';
  if (has('serif')) return 'editorial';
  if (has('mono')) return 'vintage';
  return 'compact';
}

export const getCuratedWidgetFontFamilies = (template: VaviWidgetTemplate): string[] => [
  ...new Set(WIDGET_FONT_SETS[getWidgetFontSetName(template)]),
];

interface ResolvedFontStyle {
  fontFamily: string;
  fontSize: number;
  fontWeight: string;
  fontStyle: 'normal' | 'italic';
  letterSpacing?: number;
  lineHeight?: number;
}

/** A text's style on screen: its own font, or the face that somebody chose for it. */
export function getResolvedWidgetFontStyle(
  base: VaviFont,
  choice: unknown,
  scale: number,
): ResolvedFontStyle {
  const name = typeof choice === 'string' ? choice : 'original';
  const chosen = WIDGET_FONTS[name];
  const family =
    name === 'original' ? base.family : (chosen?.family ?? WIDGET_FONT_ALIASES[name] ?? base.family);
  const face = chosen ?? WIDGET_FONTS[family];
  const sizeScale = chosen?.sizeScale ?? 1;
  const letterSpacing = chosen?.letterSpacing ?? base.letterSpacing;
  const size = base.size * sizeScale;
  const drawnSize = Math.max(size, MIN_FONT_SIZE);
  const boost = size > 0 ? drawnSize / size : 1;
  return {
    fontFamily: family,
    fontSize: drawnSize * scale,
    fontWeight: face?.weight ?? String(base.weight),
    fontStyle: base.italic && (!face || family === 'Inter-Bold') ? 'italic' : 'normal',
    ...(letterSpacing !== undefined && { letterSpacing: letterSpacing * scale }),
    ...(base.lineHeight !== undefined && {
      lineHeight: base.lineHeight * (chosen?.lineHeightScale ?? sizeScale) * boost * scale,
    }),
  };
}
