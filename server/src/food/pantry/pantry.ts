import type { Pantry, PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import { readOwner } from '../../access/readOwner.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { serve } from '../../api/route.ts';
import { refillPantry } from './refillPantry.ts';
import { scanPantry } from './scanPantry.ts';

const MOST_ITEMS = 1000;

/** What people have at home. Only the server keeps it. */
export const pantry: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS pantries (
      user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      items TEXT NOT NULL
    ) STRICT;`,

  routes: (api, context) => {
    const find = context.database.prepare('SELECT items FROM pantries WHERE user_id = ?');
    const write = context.database.prepare('INSERT OR REPLACE INTO pantries (user_id, items) VALUES (?, ?)');
    const itemsOf = (userId: string) => JSON.parse(String(find.get(userId)?.items ?? '[]')) as PantryItem[];
    const save = (userId: string, items: PantryItem[]): Pantry => {
      write.run(userId, JSON.stringify(items));
      return { items };
    };

    serve(api, 'getPantry', (request) =>
      answer({ items: itemsOf(readOwner(request, 'read', 'pantry').userId) } satisfies Pantry),
    );

    serve(api, 'updatePantryItems', (request) =>
      answer(save(readOwner(request, 'write', 'pantry').userId, readItems({ items: request.body }))),
    );

    serve(api, 'applyPantryScan', (request) => {
      const { userId } = readOwner(request, 'write', 'pantry');
      const scanned = readItems(readRecord(request.body));
      return inTransaction(context, () => {
        const { items, ...counts } = refillPantry(itemsOf(userId), scanned);
        save(userId, items);
        return answer(counts);
      });
    });

    serve(api, 'scanPantryPhoto', async (request) => {
      const { userId } = readOwner(request, 'write', 'pantry');
      const body = readRecord(request.body);
      const photo = Buffer.from(readText(body, 'imageBase64'), 'base64');
      return answer(await scanPantry(userId, photo, readOptionalText(body, 'userHint')));
    });
  },
};

function readItems(body: Record<string, unknown>): PantryItem[] {
  const items = readList(body, 'items');
  if (items.length > MOST_ITEMS) throw badInput('items', `must be ${MOST_ITEMS} at most`);
  return items.map((value) => {
    const item = readRecord(value);
    const quantity = item['quantity'] ?? null;
    if (quantity !== null && !(typeof quantity === 'number' && Number.isFinite(quantity) && quantity >= 0)) {
      throw badInput('quantity', 'must be a number from 0');
    }
    return { name: readText(item, 'name').trim(), quantity, unit: readOptionalText(item, 'unit') ?? null };
  });
}
