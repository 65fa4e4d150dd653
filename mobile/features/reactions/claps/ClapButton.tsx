/*
 * Shows the claps of one item as an icon with a count and hands touches on. It keeps no state:
 * counts, limits, handlers and the ref come in through `claps`. The person's own claps decide fill
 * and colour, while the number is everybody's total and is left out at zero.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { ArmDuduDaru } from './ArmDuduDaru';
import type { ClapControls } from './useFeedClaps';

interface ClapButtonProps {
  claps: ClapControls;
  idleColor: string;
  activeColor: string;
  /** "story" reads on photos. */
  tone?: 'card' | 'story';
  accessibilityLabel: string;
  testID?: string;
}

/**
 * A touch shorter than this ends in `handlePress`, a longer one starts `handleLongPress`, and
 * `handlePressOut` closes the hold.
 */
const HOLD_MS = 260;

/** A tap cheers, a held finger cheers loudly. */
export function ClapButton({
  claps,
  idleColor,
  activeColor,
  tone = 'card',
  accessibilityLabel,
  testID,
}: ClapButtonProps) {
  const { hasClapped, totalClaps, canClap, isAtLimit, scaleAnim, buttonRef } = claps;
  const color = hasClapped ? activeColor : idleColor;
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scaleAnim.value }] }));
  // The ref sits outside the scaled view, so the pop doesn't change the box that is measured for
  // bursts. `collapsable={false}` keeps Android from flattening this view away, which would leave
  // nothing to measure.
  return (
    <View ref={buttonRef} collapsable={false}>
      <Animated.View style={pop}>
        <PressableOpacity
          accessibilityLabel={accessibilityLabel}
          disabled={!canClap || isAtLimit}
          haptic="none"
          delayLongPress={HOLD_MS}
          onPress={claps.handlePress}
          onLongPress={claps.handleLongPress}
          onPressOut={claps.handlePressOut}
          testID={testID}
          style={[styles.button, tone === 'story' && styles.story]}
        >
          <ArmDuduDaru size={20} variant={hasClapped ? 'filled' : 'outlined'} color={color} />
          {totalClaps > 0 && (
            <AnimatedNumber value={totalClaps} duration={260} variant="labelSmall" color={color} />
          )}
        </PressableOpacity>
      </Animated.View>
    </View>
  );
}

/**
 * `story` is laid over `button`: it lowers the minimum height from 44 to 40 but keeps the row and
 * the minimum width of 44.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 22,
  },
  story: {
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.35)',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
});
