import { createContext, use, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewInstance, type ViewProps } from 'react-native';
import { getFolds, onFoldsChange } from '#/platform/folds/folds';
import type { ReservedRegion } from './duoTypes';

const ReservedRegionsContext = createContext<readonly ReservedRegion[]>([]);

/** What the columns of the nearest provider must keep clear of. */
export const useReservedRegions = () => use(ReservedRegionsContext);

/** Fills its parent and tells its content which parts of it a fold covers. */
export function ReservedRegionsProvider({ style, children, onLayout, ...props }: ViewProps) {
  const view = useRef<ViewInstance>(null);
  const [left, setLeft] = useState(0);
  const folds = useSyncExternalStore(onFoldsChange, getFolds, getFolds);
  const regions = useMemo(
    () => folds.map((fold) => ({ left: fold.left - left, width: fold.width })),
    [folds, left],
  );
  const measure = (event: LayoutChangeEvent) => {
    view.current?.measureInWindow((x) => setLeft(x));
    onLayout?.(event);
  };
  return (
    <View {...props} ref={view} onLayout={measure} style={[styles.fill, style]}>
      <ReservedRegionsContext value={regions}>{children}</ReservedRegionsContext>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
