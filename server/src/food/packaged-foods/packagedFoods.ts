import { customFoodSnapshot } from '@corvanta/shared/src/food/nutrition/customFoodSnapshot';
import { toBarcodeDigits } from '@corvanta/shared/src/food/nutrition/toBarcodeDigits';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { readRecord } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { toProductFood } from './productFoods.ts';
import { PRODUCTS } from './products.table.ts';

/** The products that our own catalogue knows as well. */
const CATALOGUE_SIZE = 6;

/** Foods by their barcode, the caller's own first, and reports of wrong ones. */
export const packagedFoods: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS food_reports (
      report_id INTEGER PRIMARY KEY AUTOINCREMENT,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      reported_at INTEGER NOT NULL,
      report TEXT NOT NULL
    ) STRICT;`,

  routes: (api, context) => {
    const rows = openSyncRows(context);

    serve(api, 'getFoodByBarcode', (request) => {
      const { userId } = authenticate(request);
      const code = toBarcodeDigits((request.params as { code: string }).code);
      const own = rows
        .readAll(userId, 'custom_foods')
        .find(({ gtin }) => gtin && toBarcodeDigits(gtin) === code);
      if (own) return answer(customFoodSnapshot(own));
      const product = PRODUCTS.slice(0, CATALOGUE_SIZE).find(([gtin]) => toBarcodeDigits(gtin) === code);
      if (!product) throw new Refusal(404, 'Nobody has described this product yet.', 'unknown_food');
      const food = toProductFood(product);
      return answer({ ...food, foodItemId: `product-${food.gtin}`, isVerified: true });
    });

    serve(api, 'createFoodReport', (request) => {
      const { userId } = authenticate(request);
      context.database
        .prepare('INSERT INTO food_reports (user_id, reported_at, report) VALUES (?, ?, ?)')
        .run(userId, context.now(), JSON.stringify(readRecord(request.body)));
      return answer({});
    });
  },
};
