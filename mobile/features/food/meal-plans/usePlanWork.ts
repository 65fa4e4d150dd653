import type { MealPlanDocument } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { useState } from 'react';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { usePantryItems } from '../pantry/usePantryItems';
import {
  askForPlan,
  askToChangePlan,
  fillMealPlanRemotely,
  type FillWishes,
  generateShoppingListForPlan,
  shareMealPlanLink,
} from './records/planServices';

export type PlanWork = 'fill' | 'ask' | 'shop' | 'share';

/** What the server does with a plan, one thing at a time. Meanwhile the plan takes no changes. */
export function usePlanWork() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const pantry = usePantryItems();
  const { alertProps, showAlert } = useAlertDialog();
  const { guard } = useSubmitGuard();
  const [work, setWork] = useState<PlanWork | null>(null);

  /** Resolves to whether it is done. */
  const run = (kind: PlanWork, failed: string, task: () => Promise<unknown>) =>
    guard(async () => {
      setWork(kind);
      try {
        return (await task()) !== false;
      } catch (failure) {
        showAlert({ title: failed, description: getErrorMessage(failure, t('Please try again.')) });
        return false;
      } finally {
        setWork(null);
      }
    });

  return {
    work,
    alertProps,
    fill: ({ mealPlanId }: MealPlanDocument, wishes: FillWishes) =>
      run('fill', t('The plan could not be filled'), async () => {
        const { filledMealCount, warnings, undo } = await fillMealPlanRemotely(mealPlanId, wishes);
        const title =
          filledMealCount === 1
            ? t('1 meal planned')
            : t('{count} meals planned', { count: filledMealCount });
        const said = warnings.length > 0 ? warnings.join('\n') : undefined;
        toast.success(title, said, { label: t('Undo'), onPress: () => void undo() });
      }),
    ask: (request: string) =>
      run('ask', t('That did not work'), async () => {
        const { message } = await askForPlan(request);
        showAlert({ title: t('Your plan is ready'), description: message });
      }),
    askToChange: (request: string, plan: MealPlanDocument) =>
      run('ask', t('That did not work'), async () => {
        const { message, isUnchanged, undo } = await askToChangePlan(request, plan);
        if (isUnchanged) showAlert({ title: t('Nothing was changed'), description: message });
        else
          toast.success(t('Your plan is changed'), message, { label: t('Undo'), onPress: () => void undo() });
        return !isUnchanged;
      }),
    shop: (plan: MealPlanDocument, fromDayIndex: number, toDayIndex: number) =>
      run('shop', t('The shopping list could not be made'), async () => {
        const { shoppingListId, itemCount, stapleCount, note } = await generateShoppingListForPlan(plan, {
          fromDayIndex,
          toDayIndex,
          pantryItems: pantry.wasRead ? pantry.items : undefined,
        });
        navigation.navigate('ShoppingList', { shoppingListId });
        const count = itemCount + stapleCount; // as the list itself says
        const title = count === 1 ? t('1 thing to buy') : t('{count} things to buy', { count });
        toast.success(title, note ? t(note) : undefined);
      }),
    share: (plan: MealPlanDocument) =>
      run('share', t('Could not share'), async () => {
        const { url, name } = await shareMealPlanLink(plan);
        await shareOrCopy(t('Copied, ready to paste'), t('My meal plan on Corvanta: {name}', { name }), url);
      }),
  };
}
