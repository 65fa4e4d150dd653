import type { DailyValues } from '@corvanta/shared/src/food/nutrition/dailyValues';
import { computeDailyValues } from '@corvanta/shared/src/food/nutrition/dailyValues';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useLocalActiveTarget } from '../diary/useLocalNutrition';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FactRow } from './FactRow';
import { formatNutrient } from './formatNutrient';
import { Hr } from './Hr';

type PanelKey = Exclude<keyof DailyValues, 'personalized' | 'kcal'> | 'sugarG';

/** Amounts in 100 g. What is unknown is null or absent, and has no row. */
export type LabelPanel = { readonly [Key in PanelKey]?: number | null | undefined };

interface NutritionFactsProps {
  panel: LabelPanel;
  grams: number;
  servingText: string;
  /** Of the whole amount. */
  kcal: number;
}

/** In the order of a package's label. */
const ROWS: readonly { key: PanelKey; name: Phrase; indent?: number }[] = [
  { key: 'fatG', name: phrase('Total fat') },
  { key: 'saturatedFatG', name: phrase('Saturated fat'), indent: 1 },
  { key: 'cholesterolMg', name: phrase('Cholesterol') },
  { key: 'sodiumMg', name: phrase('Sodium') },
  { key: 'carbG', name: phrase('Total carbohydrate') },
  { key: 'fiberG', name: phrase('Dietary fiber'), indent: 1 },
  { key: 'sugarG', name: phrase('Total sugars'), indent: 1 },
  { key: 'proteinG', name: phrase('Protein') },
  { key: 'vitaminDUg', name: phrase('Vitamin D') },
  { key: 'calciumMg', name: phrase('Calcium') },
  { key: 'ironMg', name: phrase('Iron') },
  { key: 'potassiumMg', name: phrase('Potassium') },
];

/** What an amount of food holds, like the label on a package, against what the person should have in a day. */
export function NutritionFacts({ panel, grams, servingText, kcal }: NutritionFactsProps) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  const energyUnit = useEnergyUnit();
  const daily = computeDailyValues(useLocalActiveTarget());
  const rows = ROWS.flatMap(({ key, ...row }) => {
    const per100g = panel[key];
    if (typeof per100g !== 'number') return [];
    const amount = (per100g * grams) / 100;
    const wanted = key === 'sugarG' ? null : daily[key];
    return {
      key,
      ...row,
      amount: formatNutrient(key, amount),
      percent: wanted && Math.round((amount / wanted) * 100),
    };
  });
  return (
    <Card>
      <Text variant="h3">{t('Nutrition facts')}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {servingText}
      </Text>
      <Hr color={text} thick />
      <View style={styles.energy}>
        <Text variant="h4" style={styles.grow}>
          {t('Calories')}
        </Text>
        <Text variant="number">{wholeText(kcal)}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {energyUnit}
        </Text>
      </View>
      <Hr color={text} thick />
      {rows.map(({ key, name, indent = 0, amount, percent }) => (
        <Fragment key={key}>
          <FactRow
            color={text}
            name={t(name)}
            amount={amount}
            percent={percent}
            indent={indent}
            bold={indent === 0}
          />
          <Hr color={text} />
        </Fragment>
      ))}
      <Text variant="caption" color="textTertiary" style={styles.note}>
        {daily.personalized
          ? t('Percentages are of what your plan has for a day.')
          : t('Percentages are of a day with 2,000 calories.')}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  energy: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  grow: { flex: 1 },
  note: { paddingTop: 6 },
});
