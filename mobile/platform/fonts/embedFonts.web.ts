import { LATIN_FILES } from './latinFonts.web';
import { latinFamily } from './toFontFamily.web';

let embedded: Promise<string> | undefined;

/** The text's fonts as a style sheet that holds their files, for a picture that is drawn apart from the page. */
export function embedFonts(): Promise<string> {
  embedded ??= Promise.all(Object.entries(LATIN_FILES).map(embedFont)).then((faces) => faces.join('\n'));
  embedded.catch(() => (embedded = undefined));
  return embedded;
}

async function embedFont([family, file]: [string, string | number]): Promise<string> {
  const bytes = new Uint8Array(await (await fetch(String(file))).arrayBuffer());
  const text = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  return `@font-face{font-family:"${latinFamily(family)}";src:url(data:font/woff2;base64,${text}) format("woff2")}`;
}
