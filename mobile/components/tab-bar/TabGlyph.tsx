import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { GlassTabItem } from './glassTabItem';

type MotionStyle = ComponentProps<typeof Animated.View>['style'];

interface TabGlyphProps {
  item: GlassTabItem;
  selected: boolean;
  tint: string;
  restColor: string;
  /** Parts the live dot from the glyph. */
  ringColor: string;
  pressStyle: MotionStyle;
  pulseStyle: MotionStyle;
}

export const TabGlyph = ({
  item,
  selected,
  tint,
  restColor,
  ringColor,
  pressStyle,
  pulseStyle,
}: TabGlyphProps) => (
  <Animated.View style={[styles.box, pressStyle]}>
    {item.renderIcon({ color: selected ? tint : restColor, focused: selected, accent: tint })}
    {item.live && (
      <View style={styles.dotPlace}>
        <Animated.View style={[styles.dot, { backgroundColor: tint, borderColor: ringColor }, pulseStyle]} />
      </View>
    )}
  </Animated.View>
);

const styles = StyleSheet.create({
  box: { minWidth: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  dotPlace: { position: 'absolute', top: -1, right: -4 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 2 },
});
