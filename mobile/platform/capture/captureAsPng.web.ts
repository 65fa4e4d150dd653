import { getFontEmbedCSS, toBlob } from 'html-to-image';
import type { RefObject } from 'react';
import { embedFonts } from '../fonts/embedFonts.web';
import { keepLines } from './keepLines.web';

/** A PNG of what a view shows, in this size. The browser draws it again, with all pictures and letters in it. */
export async function captureAsPng(
  view: RefObject<unknown>,
  { width, height }: { width: number; height?: number },
): Promise<Uint8Array<ArrayBuffer>> {
  const element = view.current;
  if (!(element instanceof HTMLElement)) throw new Error('Only what is on the page can be captured.');
  // The page's style sheets declare the icons alone.
  const fontEmbedCSS = (await Promise.all([getFontEmbedCSS(element), embedFonts(element)])).join('\n');
  const letGo = keepLines(element);
  try {
    const picture = await toBlob(element, {
      fontEmbedCSS,
      includeStyleProperties: styleNames(),
      pixelRatio: 1,
      canvasWidth: width,
      canvasHeight: height ?? Math.round((width * element.offsetHeight) / element.offsetWidth),
    });
    if (!picture) throw new Error('The view could not be drawn.');
    return new Uint8Array(await picture.arrayBuffer());
  } finally {
    letGo();
  }
}

/**
 * The library makes letters smaller, so that lines surely find room, and they stand elsewhere than on the screen. It does
 * so to a property that it knows by name; browsers read capitals all the same.
 */
const styleNames = () =>
  Array.from(getComputedStyle(document.documentElement), (name) =>
    name === 'font-size' ? 'FONT-SIZE' : name,
  );
