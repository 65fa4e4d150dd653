import type { MacroPlan } from '@corvanta/shared/src/food/nutrition-target/macroPlan';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { MacroBar } from '../MacroBar';

interface SplitTileProps {
  /** The name of an emoji. Null for the person's own split. */
  glyph: string | null;
  label: string;
  plan: MacroPlan;
  selected: boolean;
  accent: string;
  onPress: () => void;
}

const WIDTH = 98;
const CHOSEN_WIDTH = 136;
/** Browsers don't shrink a label that is longer than its tile. */
const LONG = 13;
const GROWTH = { duration: 240, easing: Easing.out(Easing.cubic) };

/** A way to split the day's energy. The chosen one is wider. */
export function SplitTile({ glyph, label, plan, selected, accent, onPress }: SplitTileProps) {
  const { colors, themeShape } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const width = useDerivedValue(() => {
    const target = selected ? CHOSEN_WIDTH : WIDTH;
    return reducedMotion ? target : withTiming(target, GROWTH);
  }, [reducedMotion, selected]);
  const wide = useAnimatedStyle(() => ({ width: width.value }));
  return (
    <Animated.View style={wide}>
      <PressableOpacity
        accessibilityRole="radio"
        accessibilityState={{ checked: selected }}
        accessibilityLabel={label}
        haptic="selection"
        onPress={onPress}
        style={[
          styles.tile,
          {
            borderRadius: themeShape.radii.lg,
            borderColor: selected ? accent : colors.borderLight,
            backgroundColor: selected ? colors.surface : 'transparent',
          },
        ]}
      >
        <View style={styles.glyph}>
          {glyph ? (
            <NotoIcon name={glyph} size={30} />
          ) : (
            <Icon name="options-outline" size={26} color={selected ? accent : 'textSecondary'} />
          )}
        </View>
        <Text
          variant={selected || label.length < LONG ? 'labelSmall' : 'tabLabel'}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.85}
        >
          {label}
        </Text>
        <View style={[styles.bar, !selected && styles.faded]}>
          <MacroBar plan={plan} height={5} />
        </View>
      </PressableOpacity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tile: {
    height: 104,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.sm,
    borderWidth: 1.5,
  },
  glyph: { height: 30, justifyContent: 'center' },
  bar: { alignSelf: 'stretch', paddingHorizontal: spacing.xs },
  faded: { opacity: 0.6 },
});
