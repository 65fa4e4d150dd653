import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { useHapticRefresh } from './useHapticRefresh';
import { useRefreshControlProps } from './useRefreshControlProps';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** For a page that is pulled down to be read anew. A refresh that fails says nothing here: the page itself does. */
export function useRefreshControl(read: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const colors = useRefreshControlProps();
  const refresh = useHapticRefresh(async () => {
    setRefreshing(true);
    try {
      await read();
    } finally {
      setRefreshing(false);
    }
  });
  return (
    <RefreshControl
      {...colors}
      refreshing={isRefreshing}
      onRefresh={() => void refresh().catch(reportUnexpected)}
    />
  );
}
