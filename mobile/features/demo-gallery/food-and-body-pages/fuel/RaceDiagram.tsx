/*
 * Draws one bar for each way to log the same breakfast, as long as the presses it takes. The table
 * gives the numbers, the largest sets the scale, and each lane grows in with its section, by its
 * place in the list.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { useSectionGrowth } from '../../page-kit/useSectionGrowth';

/** Presses until a yogurt and a banana are logged, with a press for each letter. */
const LANES = [
  { label: 'Eaten lately', presses: 3 },
  { label: 'Searched, three letters each', presses: 11 },
  { label: 'Written as a sentence', presses: 20 },
];
/**
 * The longest lane is the measure for the others. At 85% for 20 presses, 11 get 46.75% and 3 get
 * 12.75%, and the rest of the width leaves room for the number.
 */
const MOST = Math.max(...LANES.map(({ presses }) => presses));

/** How long the ways to the same breakfast are. */
export const RaceDiagram = () => (
  <Panel caption="Presses for a yogurt and a banana">
    {LANES.map((lane, index) => (
      <Lane key={lane.label} {...lane} index={index} />
    ))}
  </Panel>
);

function Lane({ label, presses, index }: { label: string; presses: number; index: number }) {
  const { accent } = usePageAccent();
  const { textTertiary } = useThemeColors();
  // The animated style goes on the bar inside, while the View around it holds the final width.
  const grown = useSectionGrowth({ index, count: LANES.length, axis: 'x' });
  return (
    <View {...readAs(`${label}: ${presses} presses`)} style={styles.lane}>
      <Text variant="bodySmall" color="textSecondary">
        {label}
      </Text>
      <View style={styles.way}>
        <View style={{ width: `${(85 * presses) / MOST}%` }}>
          <Animated.View
            style={[styles.bar, { backgroundColor: index === 0 ? accent : textTertiary }, grown]}
          />
        </View>
        <Text variant="numberSmall">{presses}</Text>
      </View>
    </View>
  );
}

/**
 * The origin at the left lets a bar that is scaled along x grow from its start, not from its
 * middle.
 */
const styles = StyleSheet.create({
  lane: { gap: 4 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { height: 12, borderRadius: 6, transformOrigin: 'left' },
});
