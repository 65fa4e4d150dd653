import { dayRecords } from '@corvanta/shared/src/food/nutrition-stats/dayRecords';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { weekdayDay } from '../periodTexts';

interface RecordsCardProps {
  period: DiaryPeriod;
  onOpenDay: (day: string) => void;
}

/** The days that stand out. A press opens one in the diary. */
export function RecordsCard({ period, onOpenDay }: RecordsCardProps) {
  const { t, language } = useLocalization();
  const unit = useEnergyUnit();
  const { onTarget, biggest, leanest } = dayRecords(period.days, period.targetKcal);
  const rows = [
    ...(period.targetKcal > 0
      ? [{ day: onTarget, title: t('Closest to your plan'), icon: 'locate-outline' as const }]
      : []),
    { day: biggest, title: t('Largest day'), icon: 'trending-up-outline' as const },
    { day: leanest, title: t('Smallest day'), icon: 'trending-down-outline' as const },
  ];
  if (!biggest) return null;
  return (
    <StatsSection title={t('Days that stand out')}>
      <View>
        {rows.map(
          ({ day, title, icon }) =>
            day && (
              <ListItem
                key={icon}
                padding="px-0 py-3"
                icon={icon}
                title={title}
                subtitle={weekdayDay(day.date, language)}
                right={<Text variant="labelSmall">{`${wholeText(day.kcal)} ${unit}`}</Text>}
                showChevron
                onPress={() => onOpenDay(day.date)}
              />
            ),
        )}
      </View>
    </StatsSection>
  );
}
