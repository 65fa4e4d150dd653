import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { WeeklyTrendPoint } from '@corvanta/shared/src/goals/goalStatistics';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { View } from 'react-native';
import { StatBars } from '#/components/stats/StatBars';
import { Text } from '#/components/type/Text';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WeeklyTrendChartProps {
  points: readonly WeeklyTrendPoint[];
  accent: string;
}

/** The weeks as bars, this one in full colour. */
export function WeeklyTrendChart({ points, accent }: WeeklyTrendChartProps) {
  const { t, language } = useLocalization();
  const [selected, setSelected] = useState(-1);
  const nameOf = ({ weekStart }: WeeklyTrendPoint) =>
    weekStart === points.at(-1)?.weekStart
      ? t('This wk')
      : formatDate(parseYmd(weekStart), language, { month: 'short', day: 'numeric' });
  const toText = (point: WeeklyTrendPoint) =>
    point.rate === null
      ? t('{week}: nothing was due', { week: nameOf(point) })
      : t('{week}: {kept} of {eligible} kept', {
          week: nameOf(point),
          kept: point.kept,
          eligible: point.eligible,
        });
  const shown = points[selected] ?? points.at(-1);
  return (
    <View>
      <Text color="textSecondary">{shown && toText(shown)}</Text>
      <StatBars
        selected={selected}
        onSelect={setSelected}
        bars={points.map((point, place) => ({
          key: point.weekStart,
          value: point.rate === null ? null : 100 * point.rate,
          color: place === points.length - 1 ? accent : colorWithOpacity(accent, 0.35),
          label: place === 0 || place === points.length - 1 ? nameOf(point) : null,
          accessibilityLabel: toText(point),
        }))}
      />
    </View>
  );
}
