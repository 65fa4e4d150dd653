import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { useProgressMotion } from '../focus/useProgressMotion';

interface WorkoutMetricBarProps {
  icon: IconName;
  color: string;
  /** Spoken before the value. */
  label: string;
  value: string;
  unit: string;
  /** How far the bar is filled, from 0 to 1. */
  progress: number;
  children?: ReactNode;
}

/** A number of the running workout, on a bar that fills with it. */
export function WorkoutMetricBar({
  icon,
  color,
  label,
  value,
  unit,
  progress,
  children,
}: WorkoutMetricBarProps) {
  const { colors, themeShape } = useMobileTheme();
  const shown = useProgressMotion(progress, useReducedMotion());
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: Math.max(0.001, shown.value) }] }));
  return (
    <View
      {...readAs(`${label}: ${value} ${unit}`)}
      style={[styles.bar, { backgroundColor: colors.card, borderRadius: themeShape.radii.md }]}
    >
      <Animated.View style={[styles.fill, { backgroundColor: colorWithOpacity(color, 0.2) }, fill]} />
      <Icon name={icon} size={18} color={color} />
      <Text variant="number">{value}</Text>
      <Text variant="caption" color="textSecondary">
        {unit}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    height: 44,
    paddingHorizontal: spacing.md,
    overflow: 'hidden',
  },
  fill: { ...StyleSheet.absoluteFill, transformOrigin: 'left' },
});
