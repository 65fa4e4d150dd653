import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import { PressTarget } from '#/components/press/PressTarget';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

/** A way to sign up. */
export interface SignInProvider {
  label: string;
  icon: ReactNode;
}

interface ProviderButtonProps {
  provider: SignInProvider;
  /** Shows the label beside the mark. */
  named: boolean;
  busy: boolean;
  onPress: () => void;
}

export function ProviderButton({ provider, named, busy, onPress }: ProviderButtonProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const { label, icon } = provider;
  const fill = named ? 0.62 : 0.45;
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: busy }}
      disabled={busy}
      haptic="selection"
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        named ? styles.named : styles.mark,
        {
          borderRadius: named ? themeShape.radii.xl : themeShape.radii.lg,
          borderColor: withAlpha(colors.text, isDark ? 0.16 : 0.11),
          backgroundColor: withAlpha(colors.card, pressed ? 0.95 : fill),
        },
        busy && styles.busy,
      ]}
    >
      {icon}
      {named && (
        <Text variant="button" numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      )}
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  named: { height: 54, gap: 10 },
  mark: { width: 52, height: 46 },
  label: { letterSpacing: 0.2 },
  busy: { opacity: 0.5 },
});
