// Draws the pictures of equipment that the app ships, and writes the table that finds them.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { COLOURS, darken } from '../figures/colours.ts';
import { equipmentDrawings } from './drawings.table.ts';

const FOLDER = join(root, 'mobile/components/equipment-pictures');
/** Twice the size at which a phone with sharp pixels shows the largest. */
const PIXELS = 192;
const GROUND = `<rect width="100" height="100" fill="${COLOURS.ground}"/>`;

const { encodePicture, close } = await openCanvasPage();
mkdirSync(join(FOLDER, 'dark'), { recursive: true });
for (const [code, drawing] of Object.entries(equipmentDrawings)) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">${GROUND}${drawing}</svg>`;
  writeFileSync(join(FOLDER, `${code}.webp`), await encodePicture(svg, PIXELS));
  writeFileSync(join(FOLDER, 'dark', `${code}.webp`), await encodePicture(darken(svg), PIXELS));
}
await close();

const codes = Object.keys(equipmentDrawings);
const nameOf = (code: string) =>
  code.toLowerCase().replace(/[-_](\w)/g, (_mark, letter: string) => letter.toUpperCase());
const keyOf = (code: string) => (/^\w+$/.test(code) ? code : `'${code}'`);
writeFileSync(
  join(FOLDER, 'equipmentPictures.table.ts'),
  `// Written by content/equipment/drawEquipment.ts.
import type { EquipmentCode } from '@corvanta/shared/src/training/equipment/equipment.table';
${codes.map((code) => `import ${nameOf(code)} from './${code}.webp';`).join('\n')}
${codes.map((code) => `import ${nameOf(code)}Dark from './dark/${code}.webp';`).join('\n')}

/** The shipped picture of each piece of equipment. */
export const EQUIPMENT_PICTURES: Readonly<Record<EquipmentCode, number>> = {
${codes.map((code) => `  ${keyOf(code)}: ${nameOf(code)},`).join('\n')}
};

/** The same by the light picture, for the dark appearance. */
export const DARK_EQUIPMENT_PICTURES: ReadonlyMap<number, number> = new Map([
${codes.map((code) => `  [${nameOf(code)}, ${nameOf(code)}Dark],`).join('\n')}
]);
`,
);
