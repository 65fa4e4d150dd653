import { joinRecords } from '@corvanta/shared/src/utils/joinChanges';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import { loggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import type { DiaryDay } from '@corvanta/shared/src/food/nutrition/diary/DiaryDay';
import { readOwner } from '../../access/readOwner.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { readDay } from '../../api/input.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { openEnrichment } from './enrichEntries.ts';
import { findActiveTarget } from './nutritionTargets.ts';

/** What people's devices synced of their food, for a new device that can't wait for years of it. */
export const diary: ServerModule = {
  syncedTables: {
    custom_foods: { joinWithPast: joinRecords<CustomFood>(['servingSizeG', 'servingLabel', 'per100g']) },
    diary_entries: {
      // Some ids follow from what others may know, such as a plan that was shared.
      hasSharedIds: true,
      joinWithPast: joinRecords<DiaryEntry>(
        [
          'foodItemId',
          'offFoodId',
          'customFoodId',
          'recipeId',
          'quantityGrams',
          'servingQuantity',
          'servingUnit',
          'macroSnapshot',
          'quickAddMacros',
        ],
        ['entryDate', 'mealSlot', 'customSlotName', 'loggedAt'],
      ),
      choices: { loggedVia: loggedViaEnum },
    },
  },

  beforeSync: openEnrichment,

  routes: (api, context) => {
    const rows = openSyncRows(context);

    serve(api, 'getCreatorProfileDiaryDay', (request) => {
      const { userId } = readOwner(request, 'read', 'diary');
      const date = readDay(request.query as Record<string, unknown>, 'date');
      const entries = rows.readAll(userId, 'diary_entries').filter(({ entryDate }) => entryDate === date);
      return answer({
        target: findActiveTarget(rows, userId),
        slots: buildDiaryDay(entries).slots,
      } satisfies DiaryDay);
    });
  },
};
