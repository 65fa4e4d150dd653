import type { computeGoalMonthDots } from '@corvanta/shared/src/goals/goalStatistics';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useDayColors } from './dayColors';
import { dotGeometry } from './dotGeometry';

interface MonthDotsProps {
  months: ReturnType<typeof computeGoalMonthDots>;
  accent: string;
}

const BETWEEN = spacing.xl;

/** A goal's last two months, a dot for each day. */
export function MonthDots({ months, accent }: MonthDotsProps) {
  const { language } = useLocalization();
  const colors = useDayColors(accent);
  const [width, onLayout] = useShownWidth();
  const { monthWidth, width: dot, height, gap } = dotGeometry(width, BETWEEN);
  return (
    <View aria-hidden onLayout={onLayout} style={styles.months}>
      {months.map(({ start, leading, days }) => (
        <View key={start} style={{ width: monthWidth, gap: spacing.xs }}>
          <Text variant="caption" color="textTertiary">
            {formatDate(parseYmd(start), language, { month: 'long' })}
          </Text>
          <View style={[styles.dots, { gap }]}>
            {Array.from({ length: leading }, (_, place) => (
              <View key={`before-${place}`} style={{ width: dot, height }} />
            ))}
            {days.map((status, day) => (
              <View
                key={day}
                style={{ width: dot, height, borderRadius: height / 3, backgroundColor: colors[status] }}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  months: { flexDirection: 'row', gap: BETWEEN, minHeight: 92 },
  dots: { flexDirection: 'row', flexWrap: 'wrap' },
});
