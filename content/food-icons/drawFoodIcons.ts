// Draws the icons of foods that the app ships, and writes the table that finds them.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import emoji from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { FOOD_ICONS } from '../../shared/src/food/food-icons/foodIcons.table.ts';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const FOLDER = join(root, 'mobile/features/food/food-icons/pictures');
const PIXELS = 128;

const { encodePicture, close } = await openCanvasPage();
mkdirSync(FOLDER, { recursive: true });
const drawings: Readonly<Record<string, { body: string } | undefined>> = emoji.icons;
for (const { icon, drawing } of FOOD_ICONS) {
  const body = drawings[drawing]?.body;
  if (!body) throw new Error(`The icon set has no "${drawing}".`);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="${PIXELS}" height="${PIXELS}">${body}</svg>`;
  writeFileSync(join(FOLDER, `${icon}.webp`), await encodePicture(svg, PIXELS));
}
await close();

const icons = FOOD_ICONS.map(({ icon }) => icon);
writeFileSync(
  join(FOLDER, 'foodIconPictures.table.ts'),
  `// Written by content/food-icons/drawFoodIcons.ts.
${icons.map((icon) => `import ${icon} from './${icon}.webp';`).join('\n')}

/** The shipped picture of each food icon. */
export const FOOD_ICON_PICTURES: Readonly<Record<string, number | undefined>> = {
${icons.map((icon) => `  ${icon},`).join('\n')}
};
`,
);
