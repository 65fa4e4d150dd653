import { createHash } from 'node:crypto';
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const FONTS = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const glyphs = createRequire(import.meta.url)(`${FONTS}/glyphmaps/Ionicons.json`) as Record<string, number>;

/**
 * The app draws a fourth of the icon font, which would hold up a first visit on a slow line by three seconds. The page
 * declares a small file with the icons that the scripts name, and browsers fetch the whole font for any other.
 */
export async function declareIcons(folder: string, scripts: string) {
  const [whole] = globSync('assets/**/Ionicons.*.ttf', { cwd: folder });
  if (!whole) return; // the empty app has no icons
  const used = findIcons(globSync(join(folder, scripts, '*.js')));
  const file = await subsetFont(readFileSync(join(folder, whole)), String.fromCodePoint(...used), {
    targetFormat: 'woff2',
  });
  const small = `assets/icons.${createHash('sha256').update(file).digest('hex').slice(0, 32)}.woff2`;
  writeFileSync(join(folder, small), file);

  const face = (path: string, range = '') =>
    `@font-face { font-family: ionicons; src: url('/${path}');${range} }`;
  const range = ` unicode-range: ${used.map((code) => `U+${code.toString(16)}`).join()};`;
  const page = join(folder, 'index.html');
  const style = `  <style>${face(whole)} ${face(small, range)}</style>\n  </head>`; // the last one goes first
  writeFileSync(page, readFileSync(page, 'utf8').replace('</head>', style));
}

/** The characters of all icons that have their name in a script. The font's own table has a colon after each. */
function findIcons(files: string[]): number[] {
  const found = new Set<number>();
  for (const file of files)
    for (const [, name = ''] of readFileSync(file, 'utf8').matchAll(/["'`]([a-z][a-z0-9-]*)["'`](?!:)/g)) {
      const code = Object.hasOwn(glyphs, name) && glyphs[name];
      if (code) found.add(code);
    }
  return [...found].toSorted((one, other) => one - other);
}
