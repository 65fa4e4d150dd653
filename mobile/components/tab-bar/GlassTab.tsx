import type { Ref } from 'react';
import { type PressableInstance, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressTarget } from '../press/PressTarget';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { getTabLabelFontStyle } from '../type/themeFontStyle';
import type { GlassTabItem } from './glassTabItem';
import { tabLabelTint } from './tabBarTint';
import { TabGlyph } from './TabGlyph';
import { useGlyphMotion } from './useGlyphMotion';

interface GlassTabProps {
  ref?: Ref<PressableInstance> | undefined;
  item: GlassTabItem;
  selected: boolean;
  reducedMotion: boolean;
  tint: string;
  restColor: string;
  ringColor: string;
  onPress: (() => void) | undefined;
  /** A rail has no room for the label. */
  showLabel?: boolean;
  /** On the smallest phones the label draws together to fit. */
  isNarrow?: boolean;
  style: StyleProp<ViewStyle>;
}

export function GlassTab({
  ref,
  item,
  selected,
  reducedMotion,
  onPress,
  showLabel = false,
  isNarrow = false,
  style,
  ...colours
}: GlassTabProps) {
  const { colors, themeFont } = useMobileTheme();
  const { live = false, label, accessibilityLabel = label, testID } = item;
  const { pressStyle, pulseStyle, ...pressMotion } = useGlyphMotion({ live, reducedMotion });
  return (
    <PressTarget
      ref={ref}
      accessibilityRole="tab"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected }}
      testID={testID}
      haptic={selected ? 'none' : 'selection'}
      onPress={onPress}
      {...pressMotion}
      style={style}
    >
      <TabGlyph item={item} selected={selected} {...{ pressStyle, pulseStyle }} {...colours} />
      {showLabel && (
        <Text
          variant="tabLabel"
          color={selected ? tabLabelTint(colours.tint, colors) : colours.restColor}
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          style={[isNarrow && styles.narrowLabel, getTabLabelFontStyle(themeFont)]}
        >
          {label}
        </Text>
      )}
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  narrowLabel: { fontSize: 10, letterSpacing: -0.3, marginHorizontal: -4 },
});
