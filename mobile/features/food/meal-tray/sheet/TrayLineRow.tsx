import { dishName } from '@corvanta/shared/src/localization/phrase';
import { itemKcal, lineText } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import type { MealLine } from '@corvanta/shared/src/food/nutrition/MealLine';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { CartGlyph } from '../CartGlyph';
import { QueueAddControl } from '../QueueAddControl';

const { accent } = getWorkspaceMeta('nutrition');

export function TrayLineRow({ line }: { line: MealLine }) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  return (
    <View style={styles.row}>
      <CartGlyph item={line} accent={accent} size={40} />
      <View style={styles.texts}>
        <Text variant="bodyLarge" numberOfLines={1}>
          {t(dishName(line.name))}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {t(lineText(line))} · {wholeText(itemKcal(line))} {energyUnit}
        </Text>
      </View>
      <QueueAddControl spec={line} accent={accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60 },
  texts: { flex: 1 },
});
