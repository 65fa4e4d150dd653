import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useState } from 'react';
import { View } from 'react-native';
import { StatBars } from '#/components/stats/StatBars';
import { Text } from '#/components/type/Text';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WeekdayConsistencyChartProps {
  /** From Monday. */
  rates: readonly (number | null)[];
  bestIndex: number | null;
  accent: string;
}

/** A Monday. */
const dateOf = (weekday: number) => new Date(2024, 0, 1 + weekday);

/** How well each weekday is kept. */
export function WeekdayConsistencyChart({ rates, bestIndex, accent }: WeekdayConsistencyChartProps) {
  const { t, language } = useLocalization();
  const [selected, setSelected] = useState(-1);
  const nameOf = (weekday: number) => formatDate(dateOf(weekday), language, { weekday: 'long' });
  const toText = (weekday: number) =>
    t('{weekday}: {percent}% kept', {
      weekday: nameOf(weekday),
      percent: Math.round(100 * (rates[weekday] ?? 0)),
    });
  return (
    <View>
      <Text color="textSecondary">
        {selected >= 0
          ? toText(selected)
          : bestIndex === null
            ? t('Nothing was kept yet.')
            : t('You keep your goals best on {weekday}.', { weekday: nameOf(bestIndex) })}
      </Text>
      <StatBars
        selected={selected}
        onSelect={setSelected}
        bars={rates.map((rate, weekday) => ({
          key: String(weekday),
          value: rate === null ? null : 100 * rate,
          color: weekday === bestIndex ? accent : colorWithOpacity(accent, 0.35),
          label: formatDate(dateOf(weekday), language, { weekday: 'narrow' }),
          accessibilityLabel: toText(weekday),
        }))}
      />
    </View>
  );
}
