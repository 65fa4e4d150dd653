import { StyleSheet } from 'react-native';
import { PressTarget } from '../press/PressTarget';
import type { GlassTabItem } from './glassTabItem';
import { TabGlyph } from './TabGlyph';
import { RAIL_TAB_HEIGHT } from './tabBarMetrics';
import { useGlyphMotion } from './useGlyphMotion';

interface RailTabProps {
  item: GlassTabItem;
  selected: boolean;
  reducedMotion: boolean;
  tint: string;
  restColor: string;
  ringColor: string;
  onPress?: (() => void) | undefined;
}

export function RailTab({ item, selected, reducedMotion, onPress, ...colours }: RailTabProps) {
  const { pressStyle, pulseStyle, ...pressMotion } = useGlyphMotion({
    live: item.live ?? false,
    reducedMotion,
  });
  return (
    <PressTarget
      accessibilityRole="tab"
      accessibilityLabel={item.accessibilityLabel ?? item.label}
      accessibilityState={{ selected }}
      testID={item.testID}
      haptic={selected ? 'none' : 'selection'}
      onPress={onPress}
      {...pressMotion}
      style={styles.tab}
    >
      <TabGlyph
        item={item}
        selected={selected}
        pressStyle={pressStyle}
        pulseStyle={pulseStyle}
        {...colours}
      />
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  tab: { height: RAIL_TAB_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
