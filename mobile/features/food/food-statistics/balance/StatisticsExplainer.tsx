import { partialDayFloor } from '@corvanta/shared/src/food/nutrition-stats/dayTotals';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { weekdayDay } from '../periodTexts';
import { BalanceExplainer } from './BalanceExplainer';

interface StatisticsExplainerProps {
  visible: boolean;
  period: DiaryPeriod;
  onClose: () => void;
  onOpenDay: (day: string) => void;
}

const MOST_DAYS = 12;

/** How the statistics count, and the days that they leave out, to be completed or left. */
export function StatisticsExplainer({ visible, period, onClose, onOpenDay }: StatisticsExplainerProps) {
  const { t, language } = useLocalization();
  const unit = useEnergyUnit();
  const { maintenance, targetKcal, leftOut } = period;
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('How this is worked out')} showCloseButton>
      <ScrollView contentContainerStyle={styles.content}>
        <BalanceExplainer
          againstMaintenance={maintenance !== null}
          baselineKcal={maintenance ?? targetKcal}
          partialDays={leftOut.length}
          partialFloorKcal={partialDayFloor(targetKcal)}
          unit={unit}
        />
        <View>
          {leftOut.slice(0, MOST_DAYS).map(({ date, kcal }) => (
            <ListItem
              key={date}
              padding="px-0 py-3"
              title={weekdayDay(date, language)}
              right={<Text color="textSecondary">{`${wholeText(kcal)} ${unit}`}</Text>}
              showChevron
              onPress={() => onOpenDay(date)}
            />
          ))}
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl, gap: spacing.sm },
});
