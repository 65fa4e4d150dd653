import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { Gym } from '../../world/GymWorld';

interface GymBannerProps {
  gym: Gym;
  subtitle?: string | undefined;
  /** Stands below the words, in the colours of the banner. */
  children?: ReactNode;
}

/** A gym in its own colours. */
export function GymBanner({ gym, subtitle, children }: GymBannerProps) {
  const { colors, themeShape } = useMobileTheme();
  const ink = gym.onBrandText ?? onAccentFor(gym.brandColor);
  return (
    <View
      style={[
        styles.banner,
        {
          backgroundColor: gym.brandColor,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      {gym.wordmark ? (
        <Text
          variant="h1"
          accessibilityLabel={gym.name}
          color={gym.accentColor ?? ink}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.wordmark}
        >
          {gym.wordmark}
        </Text>
      ) : (
        <Text variant="h1" color={ink}>
          {gym.name}
        </Text>
      )}
      <Text color={ink} style={styles.subtitle}>
        {subtitle ?? gym.city}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 2, padding: 20, paddingBottom: spacing.xl, borderWidth: 1 },
  wordmark: { fontSize: 30, lineHeight: 36, fontWeight: '800' },
  subtitle: { opacity: 0.85 },
});
