import { amountPhrase } from '@corvanta/shared/src/food/nutrition/amountPhrase';
import { ingredientAmountParts } from '@corvanta/shared/src/food/meals/ingredientAmounts';
import {
  buildServingOptions,
  initialServingState,
  type IngredientRow,
} from '@corvanta/shared/src/food/meals/recipeRows';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FOOD_AMOUNT } from '#/components/amount-keyboard/keyboardRequest';
import { TypedFieldText } from '#/components/amount-keyboard/FieldText';
import {
  useAmountKeyboard,
  useIsFieldKeyboardActive,
  useOptionalCorvantaKeyboardActions,
} from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { FoodAvatar } from '../food-icons/FoodAvatar';

interface IngredientRowsProps {
  rows: readonly IngredientRow[];
  onChange: (change: (rows: readonly IngredientRow[]) => IngredientRow[]) => void;
}

/** The ingredients of a recipe that is being written. A press on an amount opens the keyboard around them. */
export const IngredientRows = ({ rows, onChange }: IngredientRowsProps) => (
  <View style={styles.rows}>
    {rows.map((row) => (
      <IngredientLine
        key={row.key}
        row={row}
        onChange={(change) =>
          onChange((all) => all.map((one) => (one.key === row.key ? { ...one, ...change } : one)))
        }
        onRemove={() => onChange((all) => all.filter(({ key }) => key !== row.key))}
      />
    ))}
  </View>
);

interface IngredientLineProps {
  row: IngredientRow;
  onChange: (change: Partial<IngredientRow>) => void;
  onRemove: () => void;
}

function IngredientLine({ row, onChange, onRemove }: IngredientLineProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { name, food } = row;
  const { field, open, isActive } = useAmountField(row, onChange);
  const { household, weight } = ingredientAmountParts(row);
  return (
    <View style={styles.row}>
      <FoodAvatar name={name} brand={food?.brand} imageUrl={food?.imageUrl} size={40} />
      <Text variant="bodyLarge" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <PressableOpacity
        ref={field}
        accessibilityLabel={t('Amount of {food}', { food: name })}
        onPress={open}
        style={[
          styles.amount,
          {
            backgroundColor: colors.surface,
            borderRadius: themeShape.radii.md,
            borderColor: isActive ? colors.primaryText : colors.surface,
          },
        ]}
      >
        {isActive ? (
          <TypedAmount id={row.key} />
        ) : (
          <>
            <Text variant="label" align="center" numberOfLines={1}>
              {household ? t(amountPhrase(household)) : weight || t('Amount')}
            </Text>
            {household && weight ? (
              <Text variant="caption" color="textSecondary" align="center" numberOfLines={1}>
                {weight}
              </Text>
            ) : null}
          </>
        )}
      </PressableOpacity>
      <IconHitboxButton accessibilityLabel={t('Remove {food}', { food: name })} onPress={onRemove}>
        <Icon name="close" size={20} color="textSecondary" />
      </IconHitboxButton>
    </View>
  );
}

/** The amount as the keyboard has it. Only this is drawn again with a key. */
function TypedAmount({ id }: { id: string }) {
  const amount = useExternalStore(useAmountKeyboard()?.amount ?? NOTHING);
  return (
    <View style={styles.typed}>
      <TypedFieldText id={id} stored="" placeholder="0" />
      <Text variant="caption" color="textSecondary" numberOfLines={1}>
        {amount?.unit}
      </Text>
    </View>
  );
}

const NOTHING = { subscribe: () => () => {}, getSnapshot: () => null };

function useAmountField(row: IngredientRow, onChange: IngredientLineProps['onChange']) {
  const { measurementSystem } = useNutritionIdentity();
  const keyboard = useOptionalCorvantaKeyboardActions();
  const field = useRef<ComponentRef<typeof View>>(null);
  const inputId = `recipe-ing-${row.key}`;
  const latest = useLatest(onChange);

  const open = () => {
    const { quantity, unit, gramsPerUnit } = initialServingState(row);
    keyboard?.showKeyboard({
      inputId,
      measurementCode: FOOD_AMOUNT,
      currentValue: quantity,
      servingOptions: buildServingOptions(row),
      initialUnit: unit,
      initialGramsPerUnit: gramsPerUnit,
      measurementSystem,
      onServingCommit: (amount) =>
        latest.current({
          quantityGrams: amount.grams,
          displayQuantity: amount.quantity,
          displayUnit: amount.unit,
        }),
    });
  };
  const latestOpen = useLatest(open);
  useEffect(
    () =>
      keyboard?.registerField({
        inputId,
        measurementCode: FOOD_AMOUNT,
        open: () => latestOpen.current(),
        measure: (report) => field.current?.measureInWindow((_x, top, _width, height) => report(top, height)),
        focus: () => field.current?.focus(),
      }),
    [inputId, keyboard, latestOpen],
  );
  return { field, open, isActive: useIsFieldKeyboardActive(inputId) };
}

const styles = StyleSheet.create({
  rows: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  name: { flex: 1 },
  typed: { alignItems: 'center' },
  amount: {
    minWidth: 84,
    maxWidth: 132,
    minHeight: 44,
    justifyContent: 'center',
    borderWidth: 1,
    paddingHorizontal: spacing.sm,
  },
});
