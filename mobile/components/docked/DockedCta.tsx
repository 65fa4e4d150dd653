import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { StyleSheet } from 'react-native';
import { raisedShadow } from '../kit/raisedShadow';
import { ThemedPillScaleButton } from '../pill/ThemedPill';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { DOCKED_CTA_HEIGHT } from './dockedRowMetrics';
import { DockedRow } from './DockedRow';

interface DockedCtaProps {
  title: string;
  icon: IconName;
  onPress: () => unknown;
  accent?: string | undefined;
  accessibilityLabel?: string | undefined;
  disabled?: boolean | undefined;
  /** Places itself in a docked row over the tab bar. */
  docked?: boolean | undefined;
}

/** The main action of a screen, always within the thumb's reach. */
export function DockedCta({
  title,
  icon,
  onPress,
  accent,
  accessibilityLabel = title,
  disabled = false,
  docked = false,
}: DockedCtaProps) {
  const { colors, isDark } = useMobileTheme();
  const fill = accent ?? colors.primaryButton;
  const ink = accent ? getContrastingTextColor(accent) : colors.onPrimaryButton;
  const button = (
    <ThemedPillScaleButton
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic="light"
      onPress={() => void onPress()}
      contentClassName="gap-2"
      style={[
        styles.pill,
        { backgroundColor: fill },
        raisedShadow(colors.shadow, isDark),
        disabled && styles.faded,
      ]}
    >
      <Icon name={icon} size={22} color={ink} />
      <Text variant="button" color={ink} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </ThemedPillScaleButton>
  );
  return docked ? <DockedRow overTabBar>{button}</DockedRow> : button;
}

const styles = StyleSheet.create({
  pill: {
    height: DOCKED_CTA_HEIGHT,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
  },
  title: { flexShrink: 1 },
  faded: { opacity: 0.45 },
});
