import type { DescribedFood } from '@corvanta/shared/src/food/nutrition/FoodScan';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { serve } from '../../api/route.ts';
import { searchFoods } from './findFoods.ts';
import { composeDish, readMeal, resolveNamedFoods } from './readMeal.ts';
import { readPlates } from './readPlates.ts';

const USUAL_RESULTS = 25;
const MOST_RESULTS = 50;
const LONGEST_QUERY = 100;
const LONGEST_MEAL = 1000;
const MOST_FOODS = 50;
const MOST_PHOTOS = 6;

/** The foods that people look up. */
export const foods: ServerModule = {
  routes: (api) => {
    serve(api, 'searchFoods', (request) => {
      authenticate(request);
      const parameters = readRecord(request.query);
      const query = (readOptionalText(parameters, 'query') ?? '').slice(0, LONGEST_QUERY);
      const size = Math.floor(Number(parameters['pageSize'] ?? USUAL_RESULTS)) || USUAL_RESULTS;
      const limit = Math.min(Math.max(1, size), MOST_RESULTS);
      const results = [composeDish(query) ?? [], searchFoods(query, limit)].flat().slice(0, limit);
      return answer({ results });
    });
    serve(api, 'scanFoodText', (request) => {
      authenticate(request);
      return answer(readMeal(readText(readRecord(request.body), 'text').slice(0, LONGEST_MEAL)));
    });
    serve(api, 'scanFoodPhoto', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const hint = readOptionalText(body, 'userHint')?.slice(0, LONGEST_MEAL);
      return answer(await readPlates(userId, readPhotos(body), hint));
    });
    serve(api, 'resolveFoods', (request) => {
      authenticate(request);
      const items = readList(readRecord(request.body), 'items').slice(0, MOST_FOODS);
      return answer({ ingredients: resolveNamedFoods(items.map(readDescribedFood)) });
    });
  },
};

/** One photo stands in the body itself, several in a list. */
function readPhotos(body: Record<string, unknown>): Buffer[] {
  const images = readList(body, 'images').slice(0, MOST_PHOTOS).map(readRecord);
  return (images.length > 0 ? images : [body]).map((image) =>
    Buffer.from(readText(image, 'imageBase64'), 'base64'),
  );
}

function readDescribedFood(value: unknown): DescribedFood {
  const item = readRecord(value);
  const macros = readRecord(item['macros'] ?? {});
  return {
    name: readText(item, 'name'),
    preparation: readOptionalText(item, 'preparation') ?? null,
    quantityGrams: toAmount(item['quantityGrams']),
    displayQuantity: toAmount(item['displayQuantity']) || 1,
    displayUnit: readOptionalText(item, 'displayUnit') ?? null,
    macros: {
      kcal: toAmount(macros['kcal']),
      proteinG: toAmount(macros['proteinG']),
      carbG: toAmount(macros['carbG']),
      fatG: toAmount(macros['fatG']),
    },
  };
}

const toAmount = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? Math.max(0, value) : 0;
