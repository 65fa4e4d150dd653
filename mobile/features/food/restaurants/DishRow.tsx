import { menuDishLine, type ScoredDish } from '@corvanta/shared/src/food/restaurants/scoreMenu';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FoodRow } from '../food-icons/FoodRow';
import { QueueAddControl } from '../meal-tray/QueueAddControl';
import { FitScoreRing } from './FitScoreRing';
import { RefusedLine } from '../eater/RefusedLine';

interface DishRowProps {
  brandName: string;
  dish: ScoredDish;
  accent: string;
  /** Opens a dish that people put together. */
  onOpen: () => void;
}

/** A dish of a menu: added as it is, or put together first. */
export function DishRow({ brandName, dish, accent, onOpen }: DishRowProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const { item, panel, refused, score, summary } = dish;
  const isBuilt = item.builderUrl !== undefined;
  const energy =
    panel.kcal === null
      ? t('Calories unknown')
      : t('{kcal} {unit}', { kcal: wholeText(panel.kcal), unit: energyUnit });
  const detail = isBuilt
    ? (summary ?? t('Made your way'))
    : panel.proteinG === null
      ? null
      : t('{grams} g protein', { grams: Math.round(panel.proteinG) });
  return (
    <FoodRow
      name={item.name}
      imageUrl={item.imageUrl}
      line={detail ? t('{amount} · {source}', { amount: energy, source: detail }) : energy}
      note={<RefusedLine refused={refused} />}
      onPress={isBuilt ? onOpen : undefined}
      trailing={
        <View style={styles.end}>
          {score !== null && <FitScoreRing score={score} />}
          {isBuilt ? (
            <View style={styles.chevron}>
              <Icon name="chevron-forward" size={18} color="textTertiary" />
            </View>
          ) : (
            <QueueAddControl spec={menuDishLine(brandName, item)} accent={accent} />
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  chevron: { width: 36, alignItems: 'center' },
});
