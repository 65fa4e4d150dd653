import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useState } from 'react';
import { RefreshControl } from 'react-native';
import { ListCell } from '#/platform/accessibility/ListCell';
import { useHapticRefresh } from './useHapticRefresh';
import { useRefreshControlProps } from './useRefreshControlProps';

export interface LongListProps<Item> extends Omit<
  FlashListProps<Item>,
  'refreshControl' | 'refreshing' | 'onRefresh'
> {
  ref?: Ref<FlashListRef<Item>>;
  keyExtractor: (item: Item, index: number) => string;
  /** Pulling the list down runs this; the control turns until it is done. */
  onRefresh?: (() => Promise<unknown>) | undefined;
}

/**
 * Every list that may grow long. It draws what is near the window and uses its rows again for other items, so a row
 * keeps no state of its own.
 */
export function LongList<Item>({ onRefresh, ...props }: LongListProps<Item>) {
  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      CellRendererComponent={ListCell}
      {...props}
      {...(onRefresh && { refreshControl: <Refresher onRefresh={onRefresh} /> })}
    />
  );
}

/** Stands between the list and the platform's control, which hands it the list's content in a browser. */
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
