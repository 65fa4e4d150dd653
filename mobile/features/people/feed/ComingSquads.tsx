import { gridMetrics } from '@corvanta/shared/src/people/squads/squadTiles';
import { StyleSheet, View } from 'react-native';
import { KeptPlace } from '#/components/lazy/KeptPlace';
import { spacing } from '#/components/type/tokens';
import { useDuo } from '#/components/two-pane/duoContexts';
import { GridSkeleton } from './GridSkeleton';

/** On wider windows icons would lie far apart. */
export const WIDEST_GRID = 480;

/** Stands in the place of the person's squads until these are known. */
export function ComingSquads() {
  const { contentWidth } = useDuo();
  const metrics = gridMetrics(Math.min(WIDEST_GRID, contentWidth));
  return (
    <KeptPlace
      isComing
      part="squads"
      skeleton={
        // As high as the rows that it stands for.
        <View style={{ height: 4 * metrics.cellHeight }}>
          <GridSkeleton metrics={metrics} />
        </View>
      }
    />
  );
}

/** The same while their code is fetched. */
export const ComingSquadsSection = () => (
  <View style={styles.section}>
    <ComingSquads />
  </View>
);

// The grid has its own margins.
const styles = StyleSheet.create({ section: { marginHorizontal: -spacing.lg } });
