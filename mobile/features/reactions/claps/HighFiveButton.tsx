/*
 * Renders the claps of one item as a pill with a badge, a label and the total. State and handlers
 * come from `claps`; the person's own claps switch the whole pill between its two colour sets. The
 * same content and style go into either a pressable or a plain view, depending on whether the
 * person may clap.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';
import type { ClapControls } from './useFeedClaps';

interface HighFiveButtonProps {
  claps: ClapControls;
  label: string;
  accessibilityLabel: string;
}

/**
 * How long a finger must rest before `handleLongPress` takes over from `handlePress`.
 */
const HOLD_MS = 260;
const ICON_SIZE = 20;

/** A high five as a pill, in its own colours whatever the theme. Whoever can't give one reads the number. */
export function HighFiveButton({ claps, label, accessibilityLabel }: HighFiveButtonProps) {
  const { hasClapped: active, totalClaps, canClap, isAtLimit, scaleAnim, buttonRef } = claps;
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scaleAnim.value }] }));
  // Shared by both branches below, so the pill looks the same whether or not it can be pressed.
  const look = [styles.pill, active ? styles.active : styles.inactive];
  const content = (
    <>
      <DefaultIcon active={active} iconSize={ICON_SIZE} />
      <Text variant="label" color={active ? INK : PALE} style={styles.label}>
        {label}
      </Text>
      <Text variant="labelSmall" color={active ? INK : '#D1D5DB'} align="right" style={styles.count}>
        {totalClaps}
      </Text>
    </>
  );
  // Reaching the limit only disables the pressable, while `canClap` being false swaps it for a
  // view that is no button at all. The outer view exists in both cases and carries the ref,
  // outside the scaling.
  return (
    <View ref={buttonRef} collapsable={false} style={styles.wrapper}>
      <Animated.View style={pop}>
        {canClap ? (
          <PressableOpacity
            accessibilityLabel={accessibilityLabel}
            disabled={isAtLimit}
            haptic="none"
            delayLongPress={HOLD_MS}
            onPress={claps.handlePress}
            onLongPress={claps.handleLongPress}
            onPressOut={claps.handlePressOut}
            style={look}
          >
            {content}
          </PressableOpacity>
        ) : (
          <View {...readAs(accessibilityLabel)} style={look}>
            {content}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The plus sign is never smaller than 12: an icon of 20 gives 20 * 0.52 = 10.4, rounded to 10 and
 * lifted to 12. From an icon size of 25 on it grows, to 13 there. It is hidden from screen
 * readers, as it only decorates the label.
 */
const DefaultIcon = ({ active, iconSize }: { active: boolean; iconSize: number }) => (
  <View
    style={[
      styles.badge,
      { width: iconSize, height: iconSize, borderRadius: iconSize / 2 },
      active ? styles.activeBadge : styles.inactiveBadge,
    ]}
  >
    <Text
      aria-hidden
      allowFontScaling={false}
      color={active ? AMBER : PALE}
      style={{ fontSize: Math.max(12, Math.round(iconSize * 0.52)), lineHeight: 16, fontWeight: '800' }}
    >
      +
    </Text>
  </View>
);

/**
 * Declared below the components that use them, which works because those read them when they
 * render, after the module has loaded.
 */
const AMBER = '#F59E0B';
const INK = '#111827';
const PALE = '#F9FAFB';

/**
 * The radius of 999 is more than half the height, so the ends stay round however tall the pill
 * gets. The count keeps a width of at least 16, so narrow digits don't make the pill jump.
 */
const styles = StyleSheet.create({
  wrapper: { alignSelf: 'flex-start', overflow: 'visible' },
  pill: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 999,
    borderWidth: 1,
  },
  active: { backgroundColor: AMBER, borderColor: AMBER },
  inactive: { backgroundColor: 'rgba(17, 24, 39, 0.92)', borderColor: 'rgba(55, 65, 81, 0.9)' },
  badge: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  activeBadge: { backgroundColor: INK, borderColor: INK },
  inactiveBadge: { backgroundColor: '#1F2937', borderColor: '#374151' },
  label: { marginLeft: 8 },
  count: { marginLeft: 8, minWidth: 16 },
});
