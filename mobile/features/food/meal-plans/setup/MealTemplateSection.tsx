import type { MealTemplateRow, PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { mealBudgets, rowName } from '@corvanta/shared/src/food/meal-plans/mealBudgets';
import {
  addCustomMeal,
  MAX_TEMPLATE_MEALS,
  setMealEnabled,
  setMealLocked,
  setMealShare,
} from '@corvanta/shared/src/food/meal-plans/mealTemplate';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { ThemedSwitch } from '#/components/inputs/ThemedSwitch';
import { Slider } from '#/components/pickers/Slider';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { MealTemplateEditor } from './MealTemplateEditor';

interface MealTemplateSectionProps {
  rows: readonly MealTemplateRow[];
  targets: PlanTargets;
  accent: string;
  onChange: (rows: MealTemplateRow[]) => void;
}

/** The meals of a day, and how much of it each of them is. */
export function MealTemplateSection({ rows, targets, accent, onChange }: MealTemplateSectionProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const [name, setName] = useState('');
  const [openId, setOpenId] = useState<string | null>(null);
  const budgets = mealBudgets(rows, targets);
  const add = () => {
    if (name.trim()) onChange(addCustomMeal(rows, { name }));
    setName('');
  };
  return (
    <View style={styles.section}>
      {budgets.map(({ id, sharePct, locked, targets: { kcal }, ...budget }) => {
        const label = t(budget.name);
        return (
          <View key={id}>
            <View style={styles.head}>
              <PressableOpacity
                accessibilityLabel={t('Change {meal}', { meal: label })}
                accessibilityState={{ expanded: id === openId }}
                onPress={() => setOpenId(id === openId ? null : id)}
                style={styles.name}
              >
                <Text variant="label" numberOfLines={1} style={styles.shrink}>
                  {label}
                </Text>
                <Icon name={id === openId ? 'chevron-up' : 'chevron-down'} size={14} color="textTertiary" />
              </PressableOpacity>
              <Text variant="numberSmall">
                {sharePct}% · {wholeText(kcal)} {energyUnit}
              </Text>
              <IconHitboxButton
                accessibilityLabel={
                  locked
                    ? t('Free the share of {meal}', { meal: label })
                    : t('Keep the share of {meal}', { meal: label })
                }
                onPress={() => onChange(setMealLocked(rows, id, !locked))}
                hitSlop={0}
                style={styles.button}
              >
                <Icon
                  name={locked ? 'lock-closed' : 'lock-open-outline'}
                  size={18}
                  color={locked ? accent : 'textTertiary'}
                />
              </IconHitboxButton>
              <ThemedSwitch
                accessibilityLabel={t('Plan {meal}', { meal: label })}
                disabled={budgets.length === 1}
                value
                onValueChange={() => onChange(setMealEnabled(rows, id, false))}
              />
            </View>
            {id === openId && <MealTemplateEditor rows={rows} id={id} onChange={onChange} />}
            <Slider
              accessibilityLabel={t('Share of {meal}', { meal: label })}
              accent={accent}
              value={sharePct}
              onChange={(percent) => onChange(setMealShare(rows, id, percent))}
            />
          </View>
        );
      })}
      {rows
        .filter(({ enabled }) => !enabled)
        .map((row) => {
          const label = t(rowName(row));
          return (
            <View key={row.id} style={styles.head}>
              <View style={styles.name}>
                <Text variant="label" color="textTertiary" numberOfLines={1} style={styles.shrink}>
                  {label}
                </Text>
              </View>
              <ThemedSwitch
                accessibilityLabel={t('Plan {meal}', { meal: label })}
                value={false}
                onValueChange={() => onChange(setMealEnabled(rows, row.id, true))}
              />
            </View>
          );
        })}
      {rows.length < MAX_TEMPLATE_MEALS && (
        <FormInput
          value={name}
          onChangeText={setName}
          placeholder={t('Another meal')}
          accessibilityLabel={t('Name of another meal')}
          maxLength={40}
          onSubmitEditing={add}
          onLeave={add}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 40 },
  shrink: { flexShrink: 1 },
  button: { width: 40, height: 40 },
});
