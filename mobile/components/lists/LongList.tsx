import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useCallback, useState } from 'react';
import { RefreshControl } from 'react-native';
import { RowCell } from './RowCell';
import { useHapticRefresh } from './useHapticRefresh';
import { useRefreshControlProps } from './useRefreshControlProps';

export interface LongListProps<Item> extends Omit<
  FlashListProps<Item>,
  'refreshControl' | 'refreshing' | 'onRefresh'
> {
  ref?: Ref<FlashListRef<Item>>;
  keyExtractor: (item: Item, index: number) => string;
  /** Runs when the list is pulled down. The spinner turns until it has finished. */
  onRefresh?: (() => Promise<unknown>) | undefined;
}

/**
 * For every list that may become long. It draws only the rows near the window and reuses them for other items, so a
 * row must not keep state.
 */
export function LongList<Item>({ onRefresh, renderItem, ...props }: LongListProps<Item>) {
  // A row that has just gone may be drawn once more, without its item.
  const renderPresent = useCallback<NonNullable<typeof renderItem>>(
    (row) => (row.item === undefined ? null : (renderItem?.(row) ?? null)),
    [renderItem],
  );
  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      CellRendererComponent={RowCell}
      // What comes in at the top is what people look for, and the page would follow the first row down.
      maintainVisibleContentPosition={{ disabled: true }}
      keyboardShouldPersistTaps="handled"
      {...props}
      renderItem={renderPresent}
      {...(onRefresh && { refreshControl: <Refresher onRefresh={onRefresh} /> })}
    />
  );
}

/**
 * Connects the list with the platform's refresh control, which takes the list's content as its child in a browser.
 */
function Refresher({ onRefresh, ...props }: { onRefresh: () => Promise<unknown> }) {
  const colours = useRefreshControlProps();
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = useHapticRefresh(async () => {
    setRefreshing(true);
    try {
      await onRefresh();
    } finally {
      setRefreshing(false);
    }
  });
  // The list keeps what it showed.
  const pull = () =>
    void refresh().catch((error: unknown) => console.warn('[List] It could not be refreshed.', error));
  return <RefreshControl {...props} {...colours} refreshing={isRefreshing} onRefresh={pull} />;
}
