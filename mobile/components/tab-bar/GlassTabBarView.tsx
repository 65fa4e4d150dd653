import { StyleSheet, View } from 'react-native';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useDuoLayout } from '../two-pane/duoContexts';
import { GlassLens } from './GlassLens';
import { GlassPill } from './GlassPill';
import { GlassTab } from './GlassTab';
import type { GlassTabBarProps } from './glassTabItem';
import { RailTabBar } from './RailTabBar';
import { TAB_BAR_GLASS_RADIUS, TAB_BAR_PILL_MIN_HEIGHT, TAB_BAR_ROW_SIDE_PADDING } from './tabBarMetrics';
import { useTabColors } from './useTabColors';
import { useTabMotion } from './useTabMotion';

const NARROW_SLOT = 42;

/** The main tabs on a pill of glass; in the rail, where the layout has one. Stands in a `FloatingTabBar`. */
export function GlassTabBarView(props: GlassTabBarProps) {
  const { railTabBar } = useDuoLayout();
  return railTabBar ? <RailTabBar {...props} /> : <BottomTabBar {...props} />;
}

function BottomTabBar({ items, activeKey, onSelect }: GlassTabBarProps) {
  const reducedMotion = useReducedMotion();
  const tabMotion = useTabMotion(items, activeKey, reducedMotion);
  const { lens, ...colours } = useTabColors();
  const [rowWidth, onLayout] = useShownWidth();
  const slotWidth = rowWidth / items.length;
  return (
    <GlassPill radius={TAB_BAR_GLASS_RADIUS} style={styles.pill}>
      {slotWidth > 0 && (
        <GlassLens
          tabMotion={tabMotion}
          slotWidth={slotWidth}
          lensWidth={slotWidth - 2}
          radius={TAB_BAR_GLASS_RADIUS - 6}
          lens={lens}
          reducedMotion={reducedMotion}
        />
      )}
      <View role="tablist" style={styles.row} onLayout={onLayout}>
        {items.map((item) => (
          <GlassTab
            key={item.key}
            item={item}
            selected={item.key === activeKey}
            reducedMotion={reducedMotion}
            onPress={onSelect && (() => onSelect(item.key))}
            showLabel
            isNarrow={slotWidth > 0 && slotWidth < NARROW_SLOT}
            style={styles.tab}
            {...colours}
          />
        ))}
      </View>
    </GlassPill>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: '100%',
    maxWidth: 520,
    alignSelf: 'center',
    minHeight: TAB_BAR_PILL_MIN_HEIGHT,
    paddingHorizontal: TAB_BAR_ROW_SIDE_PADDING,
  },
  row: { flex: 1, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
