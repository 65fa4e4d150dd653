import { getFontEmbedCSS, toBlob } from 'html-to-image';
import type { RefObject } from 'react';
import { embedFonts } from '../fonts/embedFonts.web';

/** A PNG of what a view shows, in this width. The browser draws it again, with all pictures and letters in it. */
export async function captureAsPng(
  view: RefObject<unknown>,
  { width }: { width: number },
): Promise<Uint8Array<ArrayBuffer>> {
  const element = view.current;
  if (!(element instanceof HTMLElement)) throw new Error('Only what is on the page can be captured.');
  // The page's style sheets declare the icons alone.
  const fontEmbedCSS = (await Promise.all([getFontEmbedCSS(element), embedFonts()])).join('\n');
  const picture = await toBlob(element, { pixelRatio: width / element.offsetWidth, fontEmbedCSS });
  if (!picture) throw new Error('The view could not be drawn.');
  return new Uint8Array(await picture.arrayBuffer());
}
