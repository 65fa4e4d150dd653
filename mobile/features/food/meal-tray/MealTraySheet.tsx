import { itemKcal } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { DayTimeField } from '#/components/time-range/DayTimeField';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsOnShow } from '#/shell/workspace-shell/useSectionsOnShow';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { isAnythingStaged } from './commitMealQueue';
import { mealQueue, useMealQueue } from './mealQueue';
import { MealSlotTiles } from './MealSlotTiles';
import { mealTrayUi, useMealTrayOpen } from './mealTrayUi';
import { trayScans } from './photoScans';
import { TrayLineRow } from './sheet/TrayLineRow';
import { TrayScanRow } from './sheet/TrayScanRow';
import { type Meal, toContext, trayMeal } from './trayMeal';
import { useLogMeal } from './useLogMeal';

const { accent } = getWorkspaceMeta('nutrition');

interface MealTraySheetProps {
  /** Runs once the meal is in the diary. */
  onLogged?: (() => void) | undefined;
}

/** The tray's content: how much of each food, and for which meal. Every screen with a way into the tray has one. */
export function MealTraySheet({ onLogged }: MealTraySheetProps) {
  const { t } = useLocalization();
  const isOpen = useMealTrayOpen();
  const isOnShow = useIsOnShow();
  const now = useNow();
  const { items, ctx } = useMealQueue();
  const close = () => mealTrayUi.set(false);
  const kcal = items.reduce((sum, line) => sum + itemKcal(line), 0);
  const energyUnit = useEnergyUnit();
  return (
    <BottomSheet
      visible={isOpen && isOnShow}
      onClose={close}
      title={t(mealSlotLabel(trayMeal(ctx, now).mealSlot))}
      subtitle={`${wholeText(kcal)} ${energyUnit}`}
    >
      <TrayContent
        onLogged={() => {
          close();
          onLogged?.();
        }}
      />
    </BottomSheet>
  );
}

function TrayContent({ onLogged }: { onLogged: () => void }) {
  const { t } = useLocalization();
  const tray = useMealQueue();
  const { items, ctx, scans } = tray;
  const logMeal = useLogMeal();
  const now = useNow();
  const meal = trayMeal(ctx, now);
  const waiting = trayScans(scans);
  const move = (to: Partial<Meal>) => mealQueue.setContext(toContext({ ...meal, ...to }));
  if (items.length + waiting.length === 0) {
    return (
      <EmptyState
        compact
        icon="restaurant-outline"
        title={t('Your tray is empty')}
        message={t('Foods wait here until you log the meal.')}
      />
    );
  }
  const log = async () => {
    if (await logMeal()) onLogged();
  };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View>
        {waiting.map((scan) => (
          <TrayScanRow key={scan.id} scan={scan} />
        ))}
        {items.map((line) => (
          <TrayLineRow key={line.id} line={line} />
        ))}
      </View>
      <MealSlotTiles accent={accent} slot={meal.mealSlot} onSelectSlot={(mealSlot) => move({ mealSlot })} />
      <DayTimeField label={t('Eaten')} value={meal.date} now={now} onChange={(date) => move({ date })} />
      <Button
        size="lg"
        icon="checkmark"
        title={t('Log this meal')}
        disabled={!isAnythingStaged(tray)}
        onPress={log}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
