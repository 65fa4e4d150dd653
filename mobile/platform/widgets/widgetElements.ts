/**
 * What a widget on the home screen is made of. The phone draws it outside the app, so it is plain data: no hooks, no
 * contexts, and colours only as `#…`.
 */
export type WidgetElement = BoxElement | LayersElement | TextElement | PictureElement | DrawingElement;

/** "fill" takes what the parent has. Without a size, an element is as large as what is in it. */
export type Length = number | 'fill';
type Place = 'start' | 'center' | 'end';

export interface BoxStyle {
  width?: Length;
  height?: Length;
  /** How many parts it takes of what the others leave of the row or column. A whole number. */
  grows?: number;
  gap?: number;
  /** Where the children stand along the row or column, and across it. */
  along?: Place;
  across?: Place;
  padding?: number;
  paddingAcross?: number;
  above?: number;
  background?: string;
  radius?: number;
  border?: { width: number; color: string };
  /** The app's address that a tap opens. */
  link?: string;
  /** What a screen reader says for all that is in it. */
  label?: string;
}

export interface TextStyle {
  size: number;
  color: string;
  weight?: '400' | '600' | '700' | '900';
  align?: 'center' | 'right';
  /** One, unless more are allowed. What is longer is cut at its end. */
  lines?: number;
}

export interface BoxElement {
  kind: 'row' | 'column';
  style: BoxStyle;
  children: readonly WidgetElement[];
}
/** The first lies at the bottom. */
export interface LayersElement {
  kind: 'layers';
  width: Length;
  height: Length;
  children: readonly WidgetElement[];
}
export interface TextElement {
  kind: 'text';
  text: string;
  style: TextStyle;
}
/** A round picture from the network. Without a connection nothing shows, so something else lies below it. */
export interface PictureElement {
  kind: 'picture';
  address: string;
  size: number;
}
export interface DrawingElement {
  kind: 'drawing';
  svg: string;
  width: number;
  height: number;
}

/** What is left out may stand as `false` or `null`. */
export type WidgetChild = WidgetElement | false | null | undefined;

const present = (children: readonly WidgetChild[]) =>
  children.filter((child): child is WidgetElement => Boolean(child));

export const row = (style: BoxStyle, ...children: readonly WidgetChild[]): BoxElement => ({
  kind: 'row',
  style,
  children: present(children),
});
export const column = (style: BoxStyle, ...children: readonly WidgetChild[]): BoxElement => ({
  kind: 'column',
  style,
  children: present(children),
});
export const layers = (
  width: Length,
  height: Length,
  ...children: readonly WidgetChild[]
): LayersElement => ({ kind: 'layers', width, height, children: present(children) });
export const words = (text: string, style: TextStyle): TextElement => ({ kind: 'text', text, style });
export const picture = (address: string, size: number): PictureElement => ({
  kind: 'picture',
  address,
  size,
});
export const drawing = (svg: string, width: number, height = width): DrawingElement => ({
  kind: 'drawing',
  svg,
  width,
  height,
});
