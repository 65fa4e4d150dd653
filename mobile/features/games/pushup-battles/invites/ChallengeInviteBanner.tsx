/*
 * Draws the current challenge alert as a banner with buttons to join, decline or put it off. When
 * an alert appears it is announced with a haptic tap, and a timer removes it at its expiry. The
 * close button and Join mark the room as handled through the alert store, while Decline leaves
 * that to `declineChallenge`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { TopBanner } from '#/components/toast/TopBanner';
import { useFloatingCardStyle } from '#/components/toast/useFloatingCardStyle';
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
  const cardStyle = useFloatingCardStyle();
  const { join, refuse } = useAnswerChallenge();
  // Without a name the message stands in for it on the avatar. Without an expiry the delay is
  // negative, and the banner goes at once.
  const { roomId, message, name = message, avatarUri, expiresAtMs = 0 } = alert;
  useEffect(() => {
    announce(message);
    haptics.medium();
    // Running out only clears the alert and doesn't mark the room as handled, so the invitation
    // may come again. The room id keeps the timer from removing an alert for another room.
    const timer = setTimeout(() => clearChallengeInviteAlert(roomId), expiresAtMs - Date.now());
    return () => clearTimeout(timer);
  }, [expiresAtMs, message, roomId]);
  return (
    <TopBanner role="alert">
      <View style={[styles.card, cardStyle]}>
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
              // Takes the banner away and marks the room as handled before the screen changes.
              dismissChallengeInviteAlert();
              join(roomId);
            }}
          />
        </View>
      </View>
    </TopBanner>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
