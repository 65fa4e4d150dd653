// Writes the foods of the server's search.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { hashFiles } from '../../scripts/hashFiles.ts';
import { root } from '../../scripts/tools.ts';

const FOLDER = '.build/content';
const CATALOGUE = `${FOLDER}/foods.json`;
const MARK = `${FOLDER}/foods.mark`;
const SOURCES = ['content/foods/**/*.*', 'shared/src/food-engine/**/*.ts', 'scripts/hashFiles.ts'];

/** Does nothing while the tables and the rules are as they were at the last run. */
async function writeFoods() {
  process.chdir(root);
  mkdirSync(FOLDER, { recursive: true });
  const state = hashFiles(SOURCES);
  const isDone = [MARK, CATALOGUE].every((file) => existsSync(file));
  if (isDone && readFileSync(MARK, 'utf8') === state) return;

  const { readFoodRows } = await import('./readFoodRows.ts');
  const { readFoodLines } = await import('./pack/foodLines.ts');
  const { FOODS } = await import('./pack/foods.table.ts');
  const { toCatalogue } = await import('./toCatalogue.ts');
  writeFileSync(CATALOGUE, JSON.stringify(toCatalogue(readFoodRows(), readFoodLines(FOODS))));
  writeFileSync(MARK, state);
}

await writeFoods();
