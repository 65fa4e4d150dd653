import { readdirSync, writeFileSync } from 'node:fs';
import { MEASURED_CHARACTERS, WIDTH_STEPS } from '../../shared/src/share-cards/letters/measuredCharacters.ts';
import { root, run } from '../../scripts/tools.ts';
import { readFont } from './readFont.ts';

/** Writes down how wide the letters of the fonts on share cards are. */

const DISPLAY = 'mobile/components/theme/fonts';
const INTER = 'node_modules/@expo-google-fonts/inter';
const TARGET = 'shared/src/share-cards/letters/fontMetrics.table.ts';

const files: [family: string, file: string][] = [
  ...['400Regular', '600SemiBold', '700Bold', '800ExtraBold'].map((weight): [string, string] => [
    `Inter-${weight.slice(3)}`,
    `${INTER}/${weight}/Inter_${weight}.ttf`,
  ]),
  ...readdirSync(`${root}/${DISPLAY}`).map((file): [string, string] => [
    `CV-${familyOf(file)}`,
    `${DISPLAY}/${file}`,
  ]),
];

/** Two families are drawn with others of the same character. */
function familyOf(file: string): string {
  const name = file.replace('.ttf', '');
  return { Orbitron: 'BankGothic', Unbounded: 'ClashDisplay' }[name] ?? name;
}

const step = (width: number | null) =>
  width === null
    ? '--'
    : Math.round(width * WIDTH_STEPS)
        .toString(36)
        .padStart(2, '0');

const rows = files.map(([family, file]) => {
  const { ascent, descent, capHeight, widthOf } = readFont(`${root}/${file}`);
  const widths = Array.from(MEASURED_CHARACTERS, (character) => step(widthOf(character))).join('');
  const heights = [ascent, descent, capHeight].map((height) => Number(height.toFixed(3)));
  return `'${family}': [${heights.join(', ')}, '${widths}'],`;
});

writeFileSync(
  `${root}/${TARGET}`,
  `/** Written by content/fonts/writeMetrics.ts: ascent, descent, height of capitals, and the widths of all measured characters. */
export const FONT_METRICS: Readonly<Record<string, readonly [number, number, number, string]>> = {
${rows.join('\n')}
};
`,
);
await run('oxfmt', [TARGET]);
