import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { useDraft } from '#/components/draft/useDraft';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { NumField } from '../custom-food/NumField';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { mealQueue } from '../meal-tray/mealQueue';
import { MealSlotTiles } from '../meal-tray/MealSlotTiles';
import { trayMeal } from '../meal-tray/trayMeal';

const { accent } = getWorkspaceMeta('nutrition');

const EMPTY = { name: '', kcal: '', proteinG: '', carbG: '', fatG: '' };

/** Calories and macros without a food. */
export function QuickAddScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const energyUnit = useEnergyUnit();
  const { fields, change, forget, isChanged } = useDraft('quickAdd', EMPTY);
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, isChanged, {
    onDiscard: forget,
  });
  const [mealSlot, setMealSlot] = useState(() => trayMeal(mealQueue.snapshot().ctx, new Date()).mealSlot);
  const kcal = readAmount(fields.kcal, { isWhole: true }) ?? 0;
  const field = (key: keyof typeof fields) => ({
    value: fields[key],
    setValue: (text: string) => change({ [key]: text }),
  });

  const add = () => {
    if (kcal <= 0) return;
    mealQueue.bump(
      {
        kind: 'quickAdd',
        // Two quick entries never merge, even when they are alike.
        lineKey: `quickadd:${createUuidV4()}`,
        name: fields.name.trim() || t('Quick add'),
        perUnit: {
          kcal,
          proteinG: readAmount(fields.proteinG) ?? 0,
          carbG: readAmount(fields.carbG) ?? 0,
          fatG: readAmount(fields.fatG) ?? 0,
        },
        loggedVia: 'QUICK_ADD',
      },
      1,
      { date: null, ...mealQueue.snapshot().ctx, mealSlot },
    );
    allowNextNavigation();
    navigation.goBack();
    forget();
  };

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Quick add')} />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <View style={styles.row}>
          <NumField {...field('kcal')} label={t('Energy')} unit={energyUnit} autoFocus />
        </View>
        <View style={styles.row}>
          <NumField {...field('proteinG')} label={t('Protein')} unit="g" color={MACRO_COLORS.protein} />
          <NumField {...field('carbG')} label={t('Carbs')} unit="g" color={MACRO_COLORS.carbs} />
          <NumField {...field('fatG')} label={t('Fat')} unit="g" color={MACRO_COLORS.fat} />
        </View>
        <FormInput
          label={t('Name')}
          placeholder={t('Optional')}
          value={fields.name}
          onChangeText={(name) => change({ name })}
        />
        <MealSlotTiles accent={accent} slot={mealSlot} onSelectSlot={setMealSlot} />
      </ScrollView>
      <BottomBar>
        <Button size="lg" icon="add" title={t('Add to meal')} disabled={kcal <= 0} onPress={add} />
      </BottomBar>
      <ConfirmDialog {...confirmDialog} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.md, gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.sm },
});
