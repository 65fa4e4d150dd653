// Writes the foods of the server's search, the app's own knowledge of food, and the restaurants' menus.
import { cpSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { FOOD_ICON_SET_VERSION, FOOD_ICON_SIZE } from '../../shared/src/food/food-icons/foodIconAddress.ts';
import { CONTENT_HOST } from '../../shared/src/media/contentHost.ts';
import { hashFiles } from '../../scripts/hashFiles.ts';
import { root } from '../../scripts/tools.ts';

const FOLDER = '.build/content';
const CATALOGUE = `${FOLDER}/foods.json`;
const PACK = `${FOLDER}/food-pack.json`;
/** Where phones look for newer knowledge than they came with. */
const PUBLISHED = `${FOLDER}/foodfacts/ontology`;
const ICONS = 'mobile/features/food/food-icons/pictures';
const PUBLISHED_ICONS = `${FOLDER}/food-icons/${FOOD_ICON_SET_VERSION}/${FOOD_ICON_SIZE}`;
const RESTAURANTS = `${FOLDER}/restaurants`;
const PACK_MODULE = 'mobile/features/food/food-look-ups/foodPack.generated.ts';
const MARK = `${FOLDER}/foods.mark`;
const SOURCES = [
  'content/foods/**/*.*',
  'shared/src/food/food-engine/**/*.ts',
  'shared/src/food/restaurants/*.ts',
  `${ICONS}/*.webp`,
  'scripts/hashFiles.ts',
];

/** Does nothing while the tables and the rules are as they were at the last run. */
async function writeFoods() {
  process.chdir(root);
  for (const folder of [RESTAURANTS, PUBLISHED, PUBLISHED_ICONS]) mkdirSync(folder, { recursive: true });
  const state = hashFiles(SOURCES);
  const isDone = [
    MARK,
    CATALOGUE,
    PACK,
    PACK_MODULE,
    `${RESTAURANTS}/index.json`,
    `${PUBLISHED}/latest.json`,
  ].every((file) => existsSync(file));
  if (isDone && readFileSync(MARK, 'utf8') === state) return;

  const { encodePack } = await import('@corvanta/shared/src/food/food-engine/pack');
  const { foldShelves } = await import('@corvanta/shared/src/food/food-engine/packShelves');
  const { readFoodRows } = await import('./readFoodRows.ts');
  const { readFoodLines } = await import('./pack/foodLines.ts');
  const { FOODS } = await import('./pack/foods.table.ts');
  const { PACK_REVISION, toFoodNodes } = await import('./pack/toFoodPack.ts');
  const { toCatalogue } = await import('./toCatalogue.ts');
  const { toRestaurantFiles } = await import('./toRestaurantFiles.ts');

  const rows = readFoodRows();
  const nodes = toFoodNodes(rows);
  writeFileSync(CATALOGUE, JSON.stringify(toCatalogue(rows, readFoodLines(FOODS), nodes)));
  for (const [file, text] of toRestaurantFiles()) {
    mkdirSync(dirname(`${RESTAURANTS}/${file}`), { recursive: true });
    writeFileSync(`${RESTAURANTS}/${file}`, text);
  }
  const all = encodePack(nodes, PACK_REVISION);
  const pack = JSON.stringify(all);
  writeFileSync(PACK, pack);
  writeFileSync(`${PUBLISHED}/pack-${PACK_REVISION}.json`, pack);
  writeFileSync(
    `${PUBLISHED}/latest.json`,
    JSON.stringify({
      format: 'cvf-ontology-latest',
      revision: PACK_REVISION,
      url: `${CONTENT_HOST}foodfacts/ontology/pack-${PACK_REVISION}.json`,
    }),
  );
  cpSync(ICONS, PUBLISHED_ICONS, { recursive: true, filter: (file) => !file.endsWith('.ts') });
  // Engines read a long text faster as JSON than as code.
  writeFileSync(
    PACK_MODULE,
    `import type { OntologyPack } from '@corvanta/shared/src/food/food-engine/pack';

export const FOLDED_PACK = JSON.parse(${JSON.stringify(JSON.stringify(foldShelves(all)))}) as OntologyPack;
`,
  );
  writeFileSync(MARK, state);
}

await writeFoods();
