import type { VaviWidgetConfig } from './VaviDocument.ts';

interface ParsedColor {
  r: number;
  g: number;
  b: number;
  /** From 0 to 1. */
  a: number;
}

const CHANNEL = String.raw`([\d.]+)`;
const FUNCTIONAL = new RegExp(
  String.raw`rgba?\(\s*${CHANNEL}[\s,]+${CHANNEL}[\s,]+${CHANNEL}(?:[\s,/]+${CHANNEL})?\s*\)`,
  'i',
);

/** Reads "#rgb", "#rgba", "#rrggbb", "#rrggbbaa", "rgb(…)" and "rgba(…)". */
export function parseColor(text: string): ParsedColor | null {
  const colour = text.trim();
  if (colour.startsWith('#')) return parseDigits(colour.slice(1));
  const [, ...channels] = FUNCTIONAL.exec(colour) ?? [];
  const [r, g, b, a = 1] = channels.flatMap((channel) => (channel === undefined ? [] : Number(channel)));
  if (r === undefined || g === undefined || b === undefined) return null;
  return [r, g, b, a].some(Number.isNaN) ? null : { r, g, b, a };
}

function parseDigits(digits: string): ParsedColor | null {
  if (!/^[0-9a-f]+$/i.test(digits)) return null;
  const long = digits.length < 5 ? digits.replace(/./g, '$&$&') : digits;
  if (long.length !== 6 && long.length !== 8) return null;
  const pair = (at: number) => Number.parseInt(long.slice(at, at + 2), 16);
  return { r: pair(0), g: pair(2), b: pair(4), a: long.length === 8 ? pair(6) / 255 : 1 };
}

/** The same colour with this opacity. What can't be read comes back as it is. */
export function withAlpha(colour: string, alpha: number): string {
  const parsed = parseColor(colour);
  return parsed ? toText({ ...parsed, a: alpha }) : colour;
}

function toText({ r, g, b, a }: ParsedColor): string {
  const channels = [r, g, b].map(Math.round).join(', ');
  return a >= 0.999 ? `rgb(${channels})` : `rgba(${channels}, ${a})`;
}

const MOST_TINT = 18;

function isNeutral(colour: ParsedColor | null): boolean {
  if (!colour) return true;
  const { r, g, b } = colour;
  return Math.max(r, g, b) - Math.min(r, g, b) <= MOST_TINT;
}

/** A field's colour after somebody chose others: whites and greys follow the text, all others the accent. */
export function getResolvedFieldColor(
  colour: string,
  { accentColor, textColor }: VaviWidgetConfig = {},
): string {
  const own = parseColor(colour);
  const chosen = isNeutral(own) ? textColor : accentColor;
  if (typeof chosen !== 'string' || !chosen) return colour;
  return own ? withAlpha(chosen, own.a) : chosen;
}
