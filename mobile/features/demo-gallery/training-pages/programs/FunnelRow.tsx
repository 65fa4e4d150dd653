/*
 * Draws one stage of a narrowing count: label and number above, a bar on a track below. The number
 * is the true value, while the bar may be drawn longer than its ratio so that it doesn't vanish.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { useSectionGrowth } from '../../page-kit/useSectionGrowth';

interface FunnelRowProps {
  /**
   * Position from the top, counted from 0; with ROWS it places this bar among the others for the
   * growth.
   */
  index: number;
  /** Of the pool. */
  ratio: number;
  value: number;
  label: string;
  /** What all of it comes to. */
  emphasis: boolean;
}

/**
 * Must match the number of rows that ViradTrial lists, which is four.
 */
const ROWS = 4;
/** A few exercises out of hundreds are still to be seen. */
const LEAST_SHARE = 0.02;

/** What one more choice leaves of the exercises. */
export function FunnelRow({ index, ratio, value, label, emphasis }: FunnelRowProps) {
  const { accent } = usePageAccent();
  const { surface, textTertiary } = useThemeColors();
  // Nothing left stays an empty track, as the least share would suggest that something remains.
  // Otherwise 5 of 1000 gives 0.005 and is raised to 0.02, while 300 of 1000 stays 0.3.
  const share = ratio === 0 ? 0 : Math.max(LEAST_SHARE, ratio);
  // The bar has no width in its styles, so the share can reach it by this style alone.
  const grown = useSectionGrowth({ index, count: ROWS, axis: 'x', share });
  return (
    <View {...readAs(`${label}: ${value}`)} style={styles.row}>
      <View style={styles.head}>
        <Text
          variant={emphasis ? 'label' : 'body'}
          color={emphasis ? 'text' : 'textSecondary'}
          style={styles.label}
        >
          {label}
        </Text>
        <AnimatedNumber
          variant={emphasis ? 'numberLarge' : 'numberSmall'}
          value={value}
          duration={240}
          countUpOnMount={false}
        />
      </View>
      <View style={[styles.track, { backgroundColor: surface }]}>
        <Animated.View style={[styles.bar, { backgroundColor: emphasis ? accent : textTertiary }, grown]} />
      </View>
    </View>
  );
}

/**
 * The track clips the bar to its rounded ends, and the left origin keeps the bar's start in place
 * while it is scaled.
 */
const styles = StyleSheet.create({
  row: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  label: { flex: 1 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  bar: { height: 8, transformOrigin: 'left' },
});
