import type { SessionPartner } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Avatar } from '#/components/kit/Avatar';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { announce } from '#/platform/accessibility/accessibility';
import { useEaseDown } from './useEaseDown';

interface PartnerBannerProps {
  partner: SessionPartner;
  title: string;
  detail?: string | undefined;
}

/** News of a partner, for a moment. Touches go through it. */
export function PartnerBanner({ partner, title, detail }: PartnerBannerProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const entrance = useEaseDown();
  useEffect(() => announce(detail ? `${title}. ${detail}` : title), [detail, title]);
  return (
    <Animated.View
      pointerEvents="none"
      aria-hidden
      style={[
        styles.banner,
        { backgroundColor: colors.card, borderColor: partner.color, borderRadius: themeShape.radii.lg },
        raisedShadow(colors.shadow, isDark),
        entrance,
      ]}
    >
      <Avatar uri={partner.avatarUri} name={partner.name} size={36} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2}>
          {title}
        </Text>
        {detail && (
          <Text variant="bodySmall" color="textSecondary">
            {detail}
          </Text>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    maxWidth: 420,
    borderWidth: 2,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  texts: { flexShrink: 1 },
});
