import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';

type Attributes = Readonly<Record<string, unknown>> | undefined;

/** What a document's picture is shown with. */
export interface DocumentImage {
  uri: string;
  alt: string | null;
}

/** The first of the attributes that holds text, trimmed. */
export function getStringAttr(attrs: Attributes, names: readonly string[]): string | null {
  for (const name of names) {
    const value = attrs?.[name];
    if (typeof value === 'string' && value.trim()) return value.trim();
  }
  return null;
}

export const isImageNode = ({ type }: TipTapNode) => type === 'image' || type === 'resizableImage';

export function getDocumentImage({ attrs }: TipTapNode): DocumentImage | null {
  const uri = getStringAttr(attrs, ['src', 'fileUrl', 'url']);
  return uri === null ? null : { uri, alt: getStringAttr(attrs, ['alt', 'title']) };
}

/** The width that the author gave a picture, in points. */
export function getIntrinsicWidth({ attrs }: TipTapNode): number | null {
  const { width, style } = attrs ?? {};
  if (typeof width === 'number' && width > 0) return width;
  const written = typeof width === 'string' ? /\d+(?:\.\d+)?/.exec(width)?.[0] : undefined;
  const styled = typeof style === 'string' ? /width:\s*(\d+(?:\.\d+)?)px/i.exec(style)?.[1] : undefined;
  return Number(written) || Number(styled) || null;
}

/** How wide a picture is drawn; undefined for the full width of its place. */
export function getDisplayedWidth(maxWidth: number, knownWidth: number | null): number | undefined {
  if (maxWidth <= 0) return undefined;
  return knownWidth ? Math.min(maxWidth, knownWidth) : maxWidth;
}
