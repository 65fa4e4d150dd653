import { type ReactElement, useState } from 'react';
import { FlatList, type NativeScrollEvent, useWindowDimensions, View } from 'react-native';
import { PaginationDots } from './PaginationDots';

interface HorizontalScrollProps<Item> {
  data: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (info: { item: Item; index: number }) => ReactElement | null;
  /** Snaps one item at a time. */
  paging?: boolean | undefined;
  showDots?: boolean | undefined;
  /** Without it, the pages of a paging strip are as wide as the strip. */
  itemWidth?: number | undefined;
  gap?: number | undefined;
  /** The inset before the first and after the last item. */
  contentPadding?: number | undefined;
  /** Draws only what is near the visible part. */
  virtualized?: boolean | undefined;
  initialNumToRender?: number | undefined;
  maxToRenderPerBatch?: number | undefined;
  windowSize?: number | undefined;
}

/** Browsers snap with these styles and phones with `snapToInterval`. Each ignores the other. */
const SNAP: object = { scrollSnapType: 'x mandatory' };
const SNAP_POINT: object = { scrollSnapAlign: 'start' };

/** A strip of cards that scrolls sideways. */
export function HorizontalScroll<Item>({
  data,
  keyExtractor,
  renderItem,
  paging = false,
  showDots = false,
  itemWidth,
  gap = 12,
  contentPadding = 16,
  virtualized = false,
  ...windowing
}: HorizontalScrollProps<Item>) {
  const [page, setPage] = useState(0);
  const { width: windowWidth } = useWindowDimensions();
  const [stripWidth, setStripWidth] = useState(windowWidth);
  const width = itemWidth ?? (paging ? stripWidth - 2 * contentPadding : undefined);
  const interval = width === undefined ? undefined : width + gap;
  return (
    <View onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setStripWidth(layout.width)}>
      <FlatList
        horizontal
        keyboardShouldPersistTaps="handled"
        data={data}
        keyExtractor={keyExtractor}
        showsHorizontalScrollIndicator={false}
        {...(virtualized ? windowing : { initialNumToRender: data.length })}
        {...(paging && interval && { snapToInterval: interval, decelerationRate: 'fast' as const })}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          if (interval) setPage(isAtEnd(nativeEvent) ? data.length - 1 : pageAt(nativeEvent, interval));
        }}
        style={paging && [SNAP, { scrollPaddingLeft: contentPadding } as object]}
        contentContainerStyle={{ gap, paddingHorizontal: contentPadding }}
        renderItem={({ item, index }) => (
          <View style={[width !== undefined && { width }, paging && SNAP_POINT]}>
            {renderItem({ item, index })}
          </View>
        )}
      />
      {showDots && data.length > 1 && <PaginationDots count={data.length} current={page} />}
    </View>
  );
}

const pageAt = ({ contentOffset }: NativeScrollEvent, interval: number) =>
  Math.max(0, Math.round(contentOffset.x / interval));

/** The last of several narrow items never comes to the strip's start. */
const isAtEnd = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) =>
  contentOffset.x + layoutMeasurement.width >= contentSize.width - 1;
