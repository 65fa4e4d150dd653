import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFade } from '../tab-bar/PageFade';
import { DOCKED_CTA_CLEARANCE, DOCKED_CTA_HEIGHT, DOCKED_ROW_SIDE_INSET } from './dockedRowMetrics';
import { useDockedRowPlace, useHoldsDockedTop } from './useDockedRowTop';

interface DockedRowProps {
  overTabBar?: boolean | undefined;
  children?: ReactNode;
}

/** Holds a screen's main action above the bottom edge, level with the floating microphone. */
export function DockedRow({ overTabBar = false, children }: DockedRowProps) {
  const { bottom, top } = useDockedRowPlace(overTabBar);
  useHoldsDockedTop(top);
  return (
    <>
      {overTabBar && <PageFade above={DOCKED_CTA_CLEARANCE} />}
      <View style={[styles.row, { bottom }]}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: DOCKED_ROW_SIDE_INSET,
    right: DOCKED_ROW_SIDE_INSET,
    height: DOCKED_CTA_HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
