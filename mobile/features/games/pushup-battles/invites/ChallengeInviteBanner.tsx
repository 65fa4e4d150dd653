import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import {
  type ChallengeInviteAlert,
  clearChallengeInviteAlert,
  dismissChallengeInviteAlert,
} from './challengeInviteAlert';
import { useAnswerChallenge } from './useAnswerChallenge';

/** Shows a challenge over whatever the person is doing, until it is answered or too old. */
export function ChallengeInviteBanner({ alert }: { alert: ChallengeInviteAlert }) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { colors, themeShape, isDark } = useMobileTheme();
  const { join, refuse } = useAnswerChallenge();
  const { roomId, message, name = message, avatarUri, expiresAtMs = 0 } = alert;
  useEffect(() => {
    announce(message);
    haptics.medium();
    const timer = setTimeout(() => clearChallengeInviteAlert(roomId), expiresAtMs - Date.now());
    return () => clearTimeout(timer);
  }, [expiresAtMs, message, roomId]);
  return (
    <View style={[styles.host, { top: top + spacing.sm }]}>
      <Animated.View
        entering={FadeInUp.duration(220).reduceMotion(ReduceMotion.System)}
        exiting={FadeOutUp.duration(160).reduceMotion(ReduceMotion.System)}
        role="alert"
        style={[
          styles.card,
          {
            backgroundColor: colors.card,
            borderColor: colors.borderLight,
            borderRadius: themeShape.radii.lg,
          },
          raisedShadow(colors.shadow, isDark),
        ]}
      >
        <View style={styles.row}>
          <Avatar uri={avatarUri} name={name} isNamed size={44} />
          <Text variant="label" style={styles.text}>
            {message}
          </Text>
          <IconHitboxButton accessibilityLabel={t('Later')} onPress={dismissChallengeInviteAlert}>
            <Icon name="close" color="textSecondary" />
          </IconHitboxButton>
        </View>
        <View style={styles.row}>
          <Button flex={1} variant="secondary" title={t('Decline')} onPress={() => refuse(roomId)} />
          <Button
            flex={1}
            title={t('Join')}
            onPress={() => {
              dismissChallengeInviteAlert();
              join(roomId);
            }}
          />
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: spacing.lg,
    pointerEvents: 'box-none',
    zIndex: 1,
  },
  card: { width: '100%', maxWidth: 440, gap: spacing.md, padding: spacing.md, borderWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
