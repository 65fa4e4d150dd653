import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { topFoods } from '@corvanta/shared/src/food/nutrition-stats/topFoods';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';
import { useLocalization } from '#/lib/localization/useLocalization';

const FIRST_SHOWN = 5;

/** What is logged most often. */
export function TopFoodsCard({ period }: { period: DiaryPeriod }) {
  const { t } = useLocalization();
  const unit = useEnergyUnit();
  const [showsAll, setShowsAll] = useState(false);
  const foods = useMemo(() => topFoods(period.entries), [period.entries]);
  if (foods.length === 0) return null;
  return (
    <StatsSection title={t('Favorite foods')}>
      <View>
        {foods.slice(0, showsAll ? foods.length : FIRST_SHOWN).map(({ name, brand, count, totalKcal }) => (
          <ListItem
            key={name}
            padding="px-0 py-2"
            leading={<FoodIcon name={name} brand={brand} size={40} />}
            title={t(dishName(name))}
            subtitle={t('{count} {unit} each time', { count: wholeText(totalKcal / count), unit })}
            right={<Text variant="numberSmall">{t('{count}×', { count: wholeText(count) })}</Text>}
          />
        ))}
      </View>
      {!showsAll && foods.length > FIRST_SHOWN && (
        <Button variant="secondary" title={t('Show more')} onPress={() => setShowsAll(true)} />
      )}
    </StatsSection>
  );
}
