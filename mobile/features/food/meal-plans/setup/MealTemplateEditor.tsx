import type { MealTemplateRow } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import {
  enabledMeals,
  moveTemplateMeal,
  removeTemplateMeal,
  renameMeal,
  setMealSlot,
  setMealTime,
} from '@corvanta/shared/src/food/meal-plans/mealTemplate';
import { MEAL_SLOTS, mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MealTimeRow } from '../sheets/MealTimeRow';

interface MealTemplateEditorProps {
  rows: readonly MealTemplateRow[];
  id: string;
  onChange: (rows: MealTemplateRow[]) => void;
}

/** What one meal of every new day is called, and when it is. */
export function MealTemplateEditor({ rows, id, onChange }: MealTemplateEditorProps) {
  const { t } = useLocalization();
  const place = rows.findIndex((row) => row.id === id);
  const row = rows[place];
  const [name, setName] = useState(row?.name ?? '');
  if (!row) return null;
  const move = (steps: number) => onChange(moveTemplateMeal(rows, id, place + steps));
  return (
    <View style={styles.editor}>
      <FormInput
        value={name}
        onChangeText={(text) => {
          setName(text);
          onChange(renameMeal(rows, id, text));
        }}
        placeholder={t(mealSlotLabel(row.slot))}
        accessibilityLabel={t('Name')}
        maxLength={40}
      />
      <SegmentedControl
        items={MEAL_SLOTS.map(({ key, label }) => ({ value: key, label: t(label) }))}
        value={row.slot}
        onChange={(value) => {
          const slot = MEAL_SLOTS.find(({ key }) => key === value);
          if (slot) onChange(setMealSlot(rows, id, slot.key));
        }}
      />
      <MealTimeRow
        slot={row.slot}
        time={row.time}
        onChange={(time) => onChange(setMealTime(rows, id, time ?? ''))}
      />
      <View style={styles.buttons}>
        <Button
          flex={1}
          variant="outline"
          icon="arrow-up"
          title={t('Earlier')}
          disabled={place === 0}
          onPress={() => move(-1)}
        />
        <Button
          flex={1}
          variant="outline"
          icon="arrow-down"
          title={t('Later')}
          disabled={place === rows.length - 1}
          onPress={() => move(1)}
        />
        <Button
          flex={1}
          variant="outline"
          icon="trash-outline"
          title={t('Remove')}
          disabled={enabledMeals(rows).length === 1}
          onPress={() => onChange(removeTemplateMeal(rows, id))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: spacing.sm, paddingBottom: spacing.sm },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
