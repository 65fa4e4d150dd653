import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon, type IconName } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { STUDIO } from './studioColors';
import { StudioText } from './StudioText';

interface StudioPrimaryPillProps {
  icon?: IconName;
  label: string;
  onPress: () => void;
  accessibilityLabel?: string;
  disabled?: boolean;
}

/** The studio's next step. */
export const StudioPrimaryPill = ({
  icon,
  label,
  onPress,
  accessibilityLabel = label,
  disabled = false,
}: StudioPrimaryPillProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    accessibilityState={{ disabled }}
    disabled={disabled}
    haptic="light"
    onPress={onPress}
    style={[styles.pill, disabled && styles.disabled]}
  >
    {icon && <Icon name={icon} size={19} color={STUDIO.activeText} />}
    <StudioText variant="body" face="strong" color={STUDIO.activeText} numberOfLines={1}>
      {label}
    </StudioText>
  </PressableScale>
);

const styles = StyleSheet.create({
  pill: {
    height: 48,
    borderRadius: borderRadius.full,
    paddingHorizontal: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    backgroundColor: STUDIO.active,
  },
  disabled: { opacity: 0.4 },
});
