import { LinearGradient } from 'expo-linear-gradient';
import { SLOT_GRADIENTS } from '@corvanta/shared/src/share-cards/collages/slotGradients';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';

/** By how much of its column each cell takes. */
const COLUMNS = [
  [3, 2],
  [2, 3],
];

/** A few photos beside each other. */
export const CollageTileArt = () => (
  <View style={styles.art}>
    {COLUMNS.map((cells, column) => (
      <View key={column} style={styles.column}>
        {cells.map((flex, row) => {
          const gradient = SLOT_GRADIENTS[column * 2 + row];
          return gradient && <LinearGradient key={row} {...gradient} style={[styles.cell, { flex }]} />;
        })}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  art: { width: 84, height: 108, flexDirection: 'row', gap: 5, marginBottom: spacing.sm },
  column: { flex: 1, gap: 5 },
  cell: { borderRadius: 8 },
});
