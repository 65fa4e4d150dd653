import { withAlpha } from '../cardColours.ts';
import type { VaviWidgetConfig } from '../VaviDocument.ts';
import type { VaviWidgetTemplate } from './VaviWidget.ts';

interface SurfaceStyle {
  alignSelf?: 'flex-start' | 'center' | 'flex-end' | 'stretch';
  maxWidth?: number;
  width?: '100%';
  height?: '100%';
  padding: number;
  borderRadius: number;
  backgroundColor: string;
  borderColor: string;
  borderWidth: number;
}

/** How a sticker's surface is drawn. `hairline` is the thinnest line of the screen. */
export function getWidgetSurfaceStyle(
  { background, fitContent, defaultRect }: VaviWidgetTemplate,
  scale: number,
  config: VaviWidgetConfig = {},
  hairline = 1,
): SurfaceStyle {
  const hasSurface = background !== undefined && config['bgStyle'] !== 'none';
  return {
    ...(fitContent
      ? { maxWidth: defaultRect.width * scale, alignSelf: alignmentOf(config['textAlign'], hasSurface) }
      : { width: '100%', height: '100%' }),
    padding: (background?.padding ?? 0) * scale,
    borderRadius: (background?.borderRadius ?? 0) * scale,
    ...(hasSurface
      ? surfaceOf(background, scale, config['bgStyle'], hairline)
      : { backgroundColor: 'transparent', borderColor: 'transparent', borderWidth: 0 }),
  };
}

function alignmentOf(align: VaviWidgetConfig[string], hasSurface: boolean) {
  if (align !== 'left' && align !== 'right') return 'center';
  if (!hasSurface) return 'stretch';
  return align === 'left' ? 'flex-start' : 'flex-end';
}

function surfaceOf(
  background: NonNullable<VaviWidgetTemplate['background']>,
  scale: number,
  style: VaviWidgetConfig[string],
  hairline: number,
) {
  const { color = 'rgba(255,255,255,0.08)', borderColor = color, borderWidth } = background;
  const line = (borderWidth ?? 1) * scale;
  const drawn = (fill: string, border: string, width: number) => ({
    backgroundColor: fill,
    borderColor: border,
    borderWidth: width,
  });
  if (style === 'soft')
    return drawn(withAlpha(color, 0.18), withAlpha(borderColor, 0.16), Math.max(line, hairline));
  if (style === 'outline') return drawn('transparent', withAlpha(borderColor, 0.6), Math.max(line, 1));
  if (style === 'solid')
    return drawn(withAlpha(color, 0.82), withAlpha(borderColor, 0.5), Math.max(line, hairline));
  return drawn(color, borderColor, (borderWidth ?? 0) * scale);
}
