import { useMemo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DuoBoxContext, RailBesideContext, useDuoBox, useRailBeside } from './duoContexts';
import { type DuoBox, NO_RAIL, type RailBeside } from './duoTypes';
import { resolveDuoLayout } from './resolveDuoLayout';

/** Keeps its content clear of the rail, once, and tells it where the rail stands. */
export function DuoRailFrame({ style, children, ...props }: ViewProps) {
  const box = useDuoBox();
  const outerBeside = useRailBeside();
  const { inner, beside, padding } = useMemo(() => frameOf(box), [box]);
  return (
    <View {...props} style={[styles.frame, style, padding]}>
      <RailBesideContext value={beside ?? outerBeside}>
        <DuoBoxContext value={inner}>{children}</DuoBoxContext>
      </RailBesideContext>
    </View>
  );
}

function frameOf(box: DuoBox) {
  const { width, rail } = box;
  if (rail.width <= 0) return { inner: box };
  const beside: RailBeside = { rail, top: resolveDuoLayout(box).railTop };
  return {
    inner: { ...box, width: width - rail.width, rail: NO_RAIL },
    beside,
    padding: rail.side === 'left' ? { paddingLeft: rail.width } : { paddingRight: rail.width },
  };
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
