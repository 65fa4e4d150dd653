import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { useState } from 'react';
import { ListItem } from '#/components/kit/ListItem';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useFastingConfig } from '../diary/useFastingConfig';
import { useLocalActiveTarget } from '../diary/useLocalNutrition';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FastingSheet } from './FastingSheet';

export function NutritionGoalsRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const unit = useEnergyUnit();
  const kcal = useLocalActiveTarget()?.dailyKcal;
  return (
    <ListItem
      icon="flag-outline"
      title={t('Nutrition goals')}
      subtitle={kcal ? `${wholeText(kcal)} ${unit}` : t('Your calories and macros for a day.')}
      showChevron
      onPress={() => navigation.navigate('NutritionGoals')}
    />
  );
}

export function EatingWindowRow() {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const config = useFastingConfig();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ListItem
        icon="time-outline"
        title={t('Eating window')}
        subtitle={
          config?.enabled
            ? t('{start} to {end}', {
                start: formatMinuteClock(config.eatStartMinutes),
                end: formatMinuteClock(config.eatEndMinutes),
              })
            : t('Off')
        }
        showChevron
        onPress={() => setOpen(true)}
      />
      <FastingSheet visible={isOpen} onClose={() => setOpen(false)} accent={primary} opensHours />
    </>
  );
}
