import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoalPicture } from '#/components/goal-icon/GoalPicture';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

interface GoalIconProps {
  iconKind?: string | null | undefined;
  iconValue?: string | null | undefined;
  accentColor: string;
  size?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A goal's picture on a tile of its colour. The goal's name stands beside it, so screen readers skip it. */
export const GoalIcon = memo(function GoalIcon({
  iconKind = 'IONICON',
  iconValue,
  accentColor,
  size = 44,
  style,
}: GoalIconProps) {
  const { isDark } = useMobileTheme();
  return (
    <View
      aria-hidden
      style={[
        styles.tile,
        {
          width: size,
          height: size,
          borderRadius: size * 0.3,
          backgroundColor: colorWithOpacity(accentColor, isDark ? 0.24 : 0.14),
        },
        style,
      ]}
    >
      <GoalPicture
        kind={iconKind}
        value={iconValue ?? ''}
        color={accentColor}
        size={Math.round(size * 0.54)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
