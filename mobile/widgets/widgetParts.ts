import { clamp } from '@corvanta/shared/src/utils/clamp';
import {
  type BoxElement,
  column,
  drawing,
  type DrawingElement,
  layers,
  type LayersElement,
  row,
  type TextElement,
  type TextStyle,
  type WidgetChild,
  words,
} from '#/platform/widgets/widgetElements';
import type { WidgetPalette } from './widgetTheme';

/** Between the widget's edge and what it says. */
export const WIDGET_PADDING = 14;
const CORNERS = 22;

interface FrameOptions {
  palette: WidgetPalette;
  /** What a tap opens that hits nothing in particular. */
  link: string;
  /** The whole widget in a sentence, for screen readers. */
  label: string;
  gap?: number;
}

/** The card that a widget is. What is in it stands in the middle, one above the other. */
export const widgetFrame = (
  { palette, link, label, gap = 0 }: FrameOptions,
  ...children: readonly WidgetChild[]
): BoxElement =>
  column(
    {
      width: 'fill',
      height: 'fill',
      padding: WIDGET_PADDING,
      along: 'center',
      across: 'center',
      background: palette.background,
      radius: CORNERS,
      gap,
      link,
      label,
    },
    ...children,
  );

/** A text that takes what is left of its row, and ends with dots where that is too little. */
export const fillingWords = (text: string, style: TextStyle): BoxElement =>
  column({ grows: 1 }, words(text, style));

/** How wide a letter is at most on average, measured by its size. */
const LETTER = 0.6;

/** One line that is written smaller when it wouldn't fit. */
export const fittingWords = (text: string, width: number, style: TextStyle): TextElement =>
  words(text, { ...style, size: Math.min(style.size, Math.floor(width / (LETTER * text.length))) });

interface RingOptions {
  /** How large the drawing is, in its own units. */
  box: number;
  radius: number;
  stroke: number;
  track: string;
  /** One colour, or two for a gradient from the top left to the bottom right. */
  colors: readonly [string, string?];
  /** How much of the way is done. From 1 on the ring is closed. */
  share: number;
  /** Shorter arcs would only be dots. */
  leastArc?: number;
  /** Drawn before the ring. */
  behind?: string;
}

/** A ring that fills clockwise from the top. */
export function drawRing(size: number, options: RingOptions): DrawingElement {
  const { box, radius, stroke, track, colors, share, leastArc = 0, behind = '' } = options;
  const [first, second = first] = colors;
  const middle = box / 2;
  const around = 2 * Math.PI * radius;
  const arc = clamp(share, 0, 1) * around;
  const dashes = share < 1 ? ` stroke-dasharray="${arc.toFixed(2)} ${(around - arc + 1).toFixed(2)}"` : '';
  const circle = `M${middle} ${middle - radius}a${radius} ${radius} 0 0 1 0 ${2 * radius}a${radius} ${radius} 0 0 1 0 ${-2 * radius}`;
  return drawing(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${box} ${box}" fill="none" stroke-width="${stroke}">` +
      `<defs><linearGradient id="way" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${first}"/>` +
      `<stop offset="1" stop-color="${second}"/></linearGradient></defs>${behind}` +
      `<circle cx="${middle}" cy="${middle}" r="${radius}" stroke="${track}"/>` +
      (arc > leastArc ? `<path d="${circle}" stroke="url(#way)" stroke-linecap="round"${dashes}/>` : '') +
      '</svg>',
    size,
  );
}

/** A ring with something in its middle. */
export const withinRing = (ring: DrawingElement, ...middle: readonly WidgetChild[]): LayersElement =>
  layers(
    ring.width,
    ring.height,
    ring,
    column({ width: 'fill', height: 'fill', along: 'center', across: 'center' }, ...middle),
  );

interface BarOptions {
  /** 0 to 1; more is full. */
  share: number;
  color: string;
  track: string;
  height: number;
}

export function drawBar({ share, color, track, height }: BarOptions): BoxElement {
  const percent = Math.round(100 * clamp(share, 0, 1));
  const radius = height / 2;
  return row(
    { width: 'fill', height, radius, background: track },
    percent > 0 && row({ grows: percent, height, radius, background: color }),
    percent < 100 && row({ grows: 100 - percent, height }),
  );
}

/** A call to do something, in the widget's colours turned round. */
export const drawPill = (label: string, { chip, chipText }: WidgetPalette): BoxElement =>
  row(
    { paddingAcross: 12, height: 24, across: 'center', radius: 12, background: chip },
    words(label, { size: 10, weight: '700', color: chipText }),
  );

interface InviteOptions {
  palette: WidgetPalette;
  glyph?: WidgetChild;
  title: string;
  subtitle?: string | undefined;
  /** Something between them and the pill. */
  more?: WidgetChild;
  call: string;
  link: string;
  titleSize: number;
}

/** What a widget says while it has nothing to show. */
export const drawInvite = ({
  palette,
  glyph,
  title,
  subtitle,
  more,
  call,
  link,
  titleSize,
}: InviteOptions): BoxElement =>
  widgetFrame(
    { palette, link, label: [title, subtitle].filter(Boolean).join('. '), gap: 6 },
    glyph,
    words(title, { size: titleSize, weight: '700', color: palette.text, align: 'center', lines: 2 }),
    Boolean(subtitle) &&
      words(subtitle ?? '', { size: 11, color: palette.secondaryText, align: 'center', lines: 2 }),
    more,
    drawPill(call, palette),
  );
