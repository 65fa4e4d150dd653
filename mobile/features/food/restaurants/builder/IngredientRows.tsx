/*
 * Draws one row for each line of a composed meal, with its calories, and puts the serving choices
 * under the base. It keeps no state: the lines are the computed result, the selections are what
 * was chosen, and a press on a choice goes up through `onToggleModifier`.
 */
import type { BuilderItem, BuildSelection } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import type { ComposedLine, MenuIndex } from '@corvanta/shared/src/food/restaurants/composeBuild';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ModifierChips } from './ModifierChips';

interface IngredientRowsProps {
  item: BuilderItem;
  index: MenuIndex;
  lines: readonly ComposedLine[];
  selections: readonly BuildSelection[];
  onToggleModifier: (id: string) => void;
}

/** What the meal is made of, and how its base is served. */
export function IngredientRows({ item, index, lines, selections, onToggleModifier }: IngredientRowsProps) {
  const { t } = useLocalization();
  // A factor of 1 is left out, while 2 is shown as "×2". Unknown calories become a dash, but a
  // known 0 is still shown as 0. The active choices are looked up in the selections by ingredient,
  // and a base without a selection has none. A modifier the index doesn't know is shown by its id.
  return lines.map(({ ingredientSourceId, name, factor, panel, isBase }) => (
    <View key={ingredientSourceId} style={styles.part}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.name}>
          {factor === 1 ? name : `${name}  ×${factor}`}
        </Text>
        <Text color="textTertiary" style={styles.kcal}>
          {panel.kcal === null ? '—' : t('{count} cal', { count: Math.round(panel.kcal) })}
        </Text>
      </View>
      {isBase && item.baseModifierSourceIds.length > 0 && (
        <ModifierChips
          offered={item.baseModifierSourceIds}
          active={
            selections.find((one) => one.ingredientSourceId === ingredientSourceId)?.modifierSourceIds ?? []
          }
          nameOf={(id) => index.modifiers.get(id)?.name ?? id}
          onToggle={onToggleModifier}
        />
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  part: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  name: { flex: 1 },
  kcal: { fontVariant: ['tabular-nums'] },
});
