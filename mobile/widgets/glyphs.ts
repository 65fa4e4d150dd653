import { drawing, type DrawingElement } from '#/platform/widgets/widgetElements';

/** Outlines from Material Design's icons, 24 by 24. */
const GLYPHS = {
  walk: 'M13.5 5.5c1.1 0 2-.9 2-2s-.9-2-2-2-2 .9-2 2 .9 2 2 2zM9.8 8.9L7 23h2.1l1.8-8 2.1 2v6h2v-7.5l-2.1-2 .6-3C14.8 12 16.8 13 19 13v-2c-1.9 0-3.5-1-4.3-2.4l-1-1.6c-.4-.6-1-1-1.7-1-.3 0-.5.1-.8.1L6 8.3V13h2V9.6l1.8-.7z',
  check: 'M9 16.17L4.83 12l-1.42 1.41L9 19 21 7l-1.41-1.41z',
  checkCircle:
    'M12 2C6.48 2 2 6.48 2 12s4.48 10 10 10 10-4.48 10-10S17.52 2 12 2zm-2 15l-5-5 1.41-1.41L10 14.17l7.59-7.59L19 8l-9 9z',
  person:
    'M12 12c2.21 0 4-1.79 4-4s-1.79-4-4-4-4 1.79-4 4 1.79 4 4 4zm0 2c-2.67 0-8 1.34-8 4v2h16v-2c0-2.66-5.33-4-8-4z',
  snowflake:
    'M22 11h-4.17l3.24-3.24-1.41-1.42L15 11h-2V9l4.66-4.66-1.42-1.41L13 6.17V2h-2v4.17L7.76 2.93 6.34 4.34 11 9v2H9L4.34 6.34 2.93 7.76 6.17 11H2v2h4.17l-3.24 3.24 1.41 1.42L9 13h2v2l-4.66 4.66 1.42 1.41L11 17.83V22h2v-4.17l3.24 3.24 1.42-1.41L13 15v-2h2l4.66 4.66 1.41-1.42L17.83 13H22z',
} as const;

/** The two parts of a flame. Together they are the whole one. */
export const OUTER_FLAME =
  'M13.5.67s.74 2.65.74 4.8c0 2.06-1.35 3.73-3.41 3.73-2.07 0-3.63-1.67-3.63-3.73l.03-.36C5.21 7.51 4 10.62 4 14c0 4.42 3.58 8 8 8s8-3.58 8-8C20 8.61 17.41 3.8 13.5.67z';
export const INNER_FLAME =
  'M11.71 19c-1.78 0-3.22-1.4-3.22-3.14 0-1.62 1.05-2.76 2.81-3.12 1.77-.36 3.6-1.21 4.62-2.58.39 1.29.59 2.65.59 4.04 0 2.65-2.15 4.8-4.8 4.8z';

export const drawGlyphOf = (inside: string, size: number): DrawingElement =>
  drawing(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${inside}</svg>`, size);

export const drawGlyph = (glyph: keyof typeof GLYPHS, color: string, size: number): DrawingElement =>
  drawGlyphOf(`<path fill="${color}" d="${GLYPHS[glyph]}"/>`, size);

/** A flame in one colour, with a hole where its tongue is. */
export const drawFlame = (color: string, size: number): DrawingElement =>
  drawGlyphOf(`<path fill="${color}" fill-rule="evenodd" d="${OUTER_FLAME}${INNER_FLAME}"/>`, size);

export const drawTarget = (color: string, size: number): DrawingElement =>
  drawGlyphOf(
    `<circle cx="12" cy="12" r="9" fill="none" stroke="${color}" stroke-width="2"/>` +
      `<circle cx="12" cy="12" r="3.5" fill="${color}"/>`,
    size,
  );
