import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ReservedRegionsProvider } from '#/components/two-pane/ReservedRegionsProvider';
import { TabletopFold, type TabletopProps } from './tabletop/TabletopFold';

const UNMEASURED = { width: 0, height: 0 };

/** The workout for a phone that lies beside the person. */
export function TabletopWorkoutView(props: TabletopProps) {
  const [size, setSize] = useState(UNMEASURED);
  return (
    <ReservedRegionsProvider
      style={styles.view}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((shown) =>
          shown.width === layout.width && shown.height === layout.height
            ? shown
            : { width: layout.width, height: layout.height },
        )
      }
    >
      <TabletopFold {...props} {...size} />
    </ReservedRegionsProvider>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, pointerEvents: 'box-none' } });
