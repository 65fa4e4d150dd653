import { StyleSheet, View } from 'react-native';
import { StatTile } from '#/components/rows/StatTile';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';

const READOUTS = [
  { label: 'Distance', value: '6.42', unit: 'km' },
  { label: 'Time', value: '37:14' },
  { label: 'Pace', value: '5:48', unit: '/km' },
  { label: 'Climbed', value: '84', unit: 'm' },
];

/** What a recording shows while it runs. */
export const Readouts = () => (
  <Panel style={styles.cells}>
    {READOUTS.map((item) => (
      <View key={item.label} style={styles.cell}>
        <StatTile centered item={{ key: item.label, ...item }} />
      </View>
    ))}
  </Panel>
);

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md, columnGap: 0 },
  cell: { width: '50%', flexDirection: 'row' },
});
