import { type ReactElement, type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { pageColumn, spacing } from '#/components/type/tokens';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import type { FoundWays } from './useWays';
import { RouteCardSkeleton } from './WayCard';

interface WayListProps<Way> {
  answer: FoundWays<Way>;
  keyOf: (way: Way) => string;
  /** Draws one. It stays the same function. */
  renderWay: (way: Way) => ReactElement;
  failure: string;
  head: ReactNode;
  /** Below the last one. */
  foot?: ReactNode;
  /** Stands in for the list when nothing was found. */
  nothing: ReactNode;
}

/** Routes or segments, read on while somebody scrolls. */
export function WayList<Way>({ answer, keyOf, renderWay, failure, head, foot, nothing }: WayListProps<Way>) {
  const { ways, hasFailed, refresh, loadMore } = answer;
  const renderRow = useCallback(
    ({ item }: { item: Way }) => <View style={styles.row}>{renderWay(item)}</View>,
    [renderWay],
  );
  return (
    <WorkspaceList
      data={ways ?? []}
      renderItem={renderRow}
      keyExtractor={keyOf}
      ListHeaderComponent={<View style={styles.head}>{head}</View>}
      ListFooterComponent={ways?.length ? <View style={styles.row}>{foot}</View> : null}
      ListEmptyComponent={
        <View style={[styles.row, styles.nothing]}>
          {hasFailed ? (
            <ErrorState title={failure} onRetry={refresh} />
          ) : ways ? (
            nothing
          ) : (
            [0, 120, 240].map((delay) => <RouteCardSkeleton key={delay} delay={delay} />)
          )}
        </View>
      }
      topRoom={0}
      onRefresh={refresh}
      onEndReached={loadMore}
      onEndReachedThreshold={1}
    />
  );
}

const styles = StyleSheet.create({
  head: { ...pageColumn, paddingHorizontal: 0, gap: spacing.md },
  row: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.sm },
  nothing: { gap: spacing.lg },
});
