import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface LegendItem {
  key: string;
  label: string;
  /** Dotted, or else dashed. */
  dotted?: boolean | undefined;
}

/** What the lines across a chart stand for. */
export const StatBarsLegend = ({ items }: { items: readonly LegendItem[] }) => (
  <View style={styles.legend}>
    {items.map(({ key, label, dotted }) => (
      <View key={key} style={styles.item}>
        <LineSample width={18} dotted={dotted} />
        <Text variant="caption" color="textSecondary">
          {label}
        </Text>
      </View>
    ))}
  </View>
);

/** A line as charts draw it across their bars. */
export function LineSample({ width, dotted = false }: { width: number; dotted?: boolean | undefined }) {
  const { text } = useThemeColors();
  return (
    <Svg aria-hidden width={width} height={2}>
      <Line
        x1={1}
        x2={width - 1}
        y1={1}
        y2={1}
        stroke={colorWithOpacity(text, 0.42)}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeDasharray={dotted ? '1.5 4' : '5 4'}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
