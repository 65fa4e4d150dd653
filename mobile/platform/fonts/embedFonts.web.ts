import { LATIN_FILES } from './latinFonts.web';
import { FONT_FILES } from './fonts.web';
import { latinFamily } from './toFontFamily.web';

const embedded = new Map<string, Promise<string>>();

/** The fonts of an element as a style sheet that holds their files, for a picture that is drawn apart from the page. */
export async function embedFonts(element: HTMLElement): Promise<string> {
  const latin = Object.entries(LATIN_FILES).map(([family, file]) => [latinFamily(family), file] as const);
  // The app's own letters come in small files, too, which most texts can do with.
  const isLatin = !/[\u0250-\u1FFF\u2300-\uFFFF]/.test(element.textContent ?? '');
  const complete = [...FONT_FILES].filter(([family]) => !isLatin || !(family in LATIN_FILES));
  const files = new Map<string, string | number>([...complete, ...latin]);
  const used = [...familiesOf(element)].flatMap((family) => {
    const file = files.get(family);
    return file === undefined ? [] : embedFont(family, String(file));
  });
  return (await Promise.all(used)).join('\n');
}

function familiesOf(element: HTMLElement): Set<string> {
  const families = new Set<string>();
  for (const one of [element, ...element.querySelectorAll('*')]) {
    // Only what holds letters itself: all else has the page's own font.
    if (![...one.childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE)) continue;
    for (const family of getComputedStyle(one).fontFamily.split(',')) {
      families.add(family.trim().replaceAll(/^["']|["']$/g, ''));
    }
  }
  return families;
}

function embedFont(family: string, file: string): Promise<string> {
  const known = embedded.get(family);
  if (known) return known;
  const face = readFace(family, file);
  embedded.set(family, face);
  face.catch(() => embedded.delete(family));
  return face;
}

async function readFace(family: string, file: string): Promise<string> {
  const bytes = new Uint8Array(await (await fetch(file)).arrayBuffer());
  const text = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  return `@font-face{font-family:"${family}";src:url(data:font/sfnt;base64,${text})}`;
}
