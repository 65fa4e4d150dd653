import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { raisedShadow } from '../kit/raisedShadow';
import { useTabBarFloatOffset } from '../tab-bar/useTabBarClearance';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { DELETE_ZONE_HEIGHT } from './isOverZone';
import type { DragDeleteController } from './useDragDeleteZone';

const DELETE_RED = '#EF4444';
const DELETE_RED_BORDER = colorWithOpacity(DELETE_RED, 0.55);
const DELETE_RED_TINT = colorWithOpacity(DELETE_RED, 0.12);

/** A dragged item is deleted when it is dropped here. The zone appears above the tab bar during a drag. */
export function DragDeleteZone({ zone }: { zone: DragDeleteController }) {
  const { t } = useLocalization();
  const { colors, isDark } = useMobileTheme();
  const bottom = useTabBarFloatOffset(16);
  const { zoneRef, dragActive, overDelete } = zone;

  const zoneStyle = useAnimatedStyle(() => ({
    opacity: dragActive.value,
    transform: [{ scale: 0.9 + 0.1 * dragActive.value + 0.08 * overDelete.value }],
    borderColor: interpolateColor(overDelete.value, [0, 1], [DELETE_RED_BORDER, DELETE_RED]),
  }));
  const hoverStyle = useAnimatedStyle(() => ({ opacity: overDelete.value }));
  const glyphStyle = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.15 * overDelete.value }] }));
  return (
    <View ref={zoneRef} collapsable={false} aria-hidden style={[styles.place, { bottom }]}>
      <Animated.View
        style={[
          styles.zone,
          { backgroundColor: colors.card },
          raisedShadow(colors.shadow, isDark),
          zoneStyle,
        ]}
      >
        <View style={[StyleSheet.absoluteFill, { backgroundColor: DELETE_RED_TINT }]} />
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: DELETE_RED_TINT }, hoverStyle]} />
        <Animated.View style={glyphStyle}>
          <Icon name="trash-outline" size={22} color={DELETE_RED} />
        </Animated.View>
        <Text variant="label">{t('Drop to delete')}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
  zone: {
    height: DELETE_ZONE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
    borderRadius: 28,
    borderWidth: 1.5,
    overflow: 'hidden',
  },
});
