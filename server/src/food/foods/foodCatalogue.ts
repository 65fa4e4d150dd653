import { readFileSync } from 'node:fs';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { CONTENT_FOLDER } from '../../api/content/content.ts';

interface CatalogueFood {
  food: FoodSnapshot;
  /** How often people eat it. */
  popularity: number;
  also: string[];
  /** Its name doesn't tell that it is cooked. */
  isCooked?: true;
}

let foods: readonly CatalogueFood[] | undefined;

/** Written at set-up from the tables in content/, the most eaten first. */
export const getFoodCatalogue = () =>
  (foods ??= JSON.parse(readFileSync(`${CONTENT_FOLDER}/foods.json`, 'utf8')) as CatalogueFood[]);
