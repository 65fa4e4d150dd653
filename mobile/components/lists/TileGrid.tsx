import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../type/tokens';

interface TileGridProps {
  /** Each row has as many tiles as fit with this width. */
  leastWidth: number;
  children: ReactNode;
}

const GAP = spacing.md;
const MOST_COLUMNS = 10;

/** Tiles of one width, whose rows are as wide as the grid. */
export function TileGrid({ leastWidth, children }: TileGridProps) {
  const width = { flexBasis: leastWidth };
  return (
    <View style={styles.grid}>
      {Children.toArray(children).map((tile, index) => (
        <View key={isValidElement(tile) ? tile.key : index} style={[styles.tile, width]}>
          {tile}
        </View>
      ))}
      {/* These fill the last row, because its tiles would otherwise become wider than the others. */}
      {Array.from({ length: MOST_COLUMNS }, (_, index) => (
        <View key={`end-${index}`} style={[styles.end, width]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, marginBottom: -GAP },
  tile: { flexGrow: 1, marginBottom: GAP },
  end: { flexGrow: 1 },
});
