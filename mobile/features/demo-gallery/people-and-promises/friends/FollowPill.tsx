/*
 * Draws a two-state button for following a person, without keeping any state. The parent passes in
 * the current state and changes it in onPress, so the pill looks different only after the parent
 * renders again.
 */
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ACCENT_FRIENDS } from './accents';

interface FollowPillProps {
  followed: boolean;
  /**
   * Completes the spoken label, so that pills in a list can be told apart although their visible
   * text is the same.
   */
  name: string;
  onPress: () => void;
}

export function FollowPill({ followed, name, onPress }: FollowPillProps) {
  const { border } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={`${followed ? 'Unfollow' : 'Follow'} ${name}`}
      accessibilityState={{ selected: followed }}
      haptic="none"
      hitSlop={{ top: 5, bottom: 5 }}
      onPress={onPress}
      style={[
        styles.pill,
        followed ? { borderColor: border } : { borderColor: ACCENT_FRIENDS, backgroundColor: ACCENT_FRIENDS },
      ]}
    >
      <Text variant="label" color={followed ? 'textSecondary' : '#ffffff'}>
        {followed ? 'Following' : 'Follow'}
      </Text>
    </PressableScale>
  );
}

/**
 * The height of 36 grows to a touch height of 46 through the 5 points of hitSlop above and below.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 36,
    minWidth: 88,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: 18,
  },
});
