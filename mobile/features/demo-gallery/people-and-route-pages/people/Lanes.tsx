/*
 * Sets two titled lists side by side in one panel, with a bullet before each item.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';

/**
 * Titles and items are React keys: the titles must differ, and so must the items within one list.
 */
const LANES = [
  { title: 'You share', items: ['The exercises', 'Their order', 'Swaps and additions'] },
  { title: 'Each for themselves', items: ['Weights', 'Repetitions', 'Rests', 'Records'] },
];

/** What belongs to both, and what to one. */
export const Lanes = () => (
  <Panel style={styles.lanes}>
    {LANES.map(({ title, items }) => (
      <View key={title} style={styles.lane}>
        <Text variant="label">{title}</Text>
        {items.map((item) => (
          <LaneItem key={item} text={item} />
        ))}
      </View>
    ))}
  </Panel>
);

/**
 * Declared below Lanes, yet there in time, as Lanes reads it only when it renders.
 */
const LaneItem = ({ text }: { text: string }) => (
  <View style={styles.item}>
    <Text color="textTertiary">•</Text>
    <Text color="textSecondary" style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * The flex of 1 makes both lanes equally wide, and lets a long item wrap beside its bullet.
 */
const styles = StyleSheet.create({
  lanes: { flexDirection: 'row', gap: spacing.lg },
  lane: { flex: 1, gap: spacing.xs },
  item: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
});
