import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { borderRadius, spacing } from '#/components/type/tokens';
import { STUDIO } from './studioColors';
import { StudioText } from './StudioText';

interface StudioToolButtonProps {
  label: string;
  active?: boolean | undefined;
  disabled?: boolean | undefined;
  /** Something is set here. */
  marked?: boolean | undefined;
  danger?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  onPress: () => void;
  renderIcon: (color: string) => ReactNode;
}

/** A tool of the bottom dock, with its name below it. */
export function StudioToolButton({
  label,
  active = false,
  disabled = false,
  marked = false,
  danger = false,
  accessibilityLabel = label,
  onPress,
  renderIcon,
}: StudioToolButtonProps) {
  const color = danger ? STUDIO.danger : active ? STUDIO.activeText : STUDIO.text;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected: active, disabled }}
      disabled={disabled}
      haptic="selection"
      onPress={onPress}
      style={[styles.tool, disabled && styles.disabled]}
    >
      <View style={[styles.face, danger && styles.danger, active && styles.active]}>
        {renderIcon(color)}
        {marked && <View style={styles.mark} />}
      </View>
      <StudioText variant="tabLabel" color={danger ? STUDIO.danger : STUDIO.textDim} numberOfLines={1}>
        {label}
      </StudioText>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  tool: { minWidth: 56, paddingHorizontal: 3, alignItems: 'center', gap: spacing.xs },
  face: {
    width: 48,
    height: 44,
    borderRadius: borderRadius.lg,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: STUDIO.button,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: STUDIO.buttonBorder,
  },
  active: { backgroundColor: STUDIO.active, borderColor: STUDIO.active },
  danger: { backgroundColor: STUDIO.dangerBg, borderColor: STUDIO.dangerBorder },
  disabled: { opacity: 0.35 },
  mark: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: STUDIO.guide,
  },
});
