import { getFontEmbedCSS, toBlob } from 'html-to-image';
import type { RefObject } from 'react';
import { embedFonts } from '../fonts/embedFonts.web';

/** A PNG of what a view shows, in this size. The browser draws it again, with all pictures and letters in it. */
export async function captureAsPng(
  view: RefObject<unknown>,
  { width, height }: { width: number; height?: number },
): Promise<Uint8Array<ArrayBuffer>> {
  const element = view.current;
  if (!(element instanceof HTMLElement)) throw new Error('Only what is on the page can be captured.');
  // The page's style sheets declare the icons alone.
  const fontEmbedCSS = (await Promise.all([getFontEmbedCSS(element), embedFonts(element)])).join('\n');
  const picture = await toBlob(element, {
    fontEmbedCSS,
    pixelRatio: 1,
    canvasWidth: width,
    canvasHeight: height ?? Math.round((width * element.offsetHeight) / element.offsetWidth),
  });
  if (!picture) throw new Error('The view could not be drawn.');
  return new Uint8Array(await picture.arrayBuffer());
}
