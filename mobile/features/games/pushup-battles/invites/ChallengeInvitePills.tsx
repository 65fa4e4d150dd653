/*
 * Offers the answers to a challenge notification, depending on what this person has already done
 * with its room. The sets of joined and declined rooms come from stores, so the buttons change as
 * soon as an answer is remembered there.
 */
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getChallengeInviteRoomId } from './challengeInvites';
import { useDeclinedChallengeRooms, useJoinedChallengeRooms } from './challengeRooms';
import { useAnswerChallenge } from './useAnswerChallenge';

/** What can be answered to a challenge in the inbox. */
export function ChallengeInvitePills({ notification }: { notification: NotificationItem }) {
  const { t } = useLocalization();
  const roomId = getChallengeInviteRoomId(notification);
  // The hooks have to run on every render, so they come before the return for a notification
  // without a room.
  const hasJoined = useJoinedChallengeRooms().has(roomId ?? '');
  const hasDeclined = useDeclinedChallengeRooms().has(roomId ?? '');
  const { join, refuse } = useAnswerChallenge();
  if (roomId === null) return null;
  // Declined wins if a room is in both sets. A joined room keeps only the button that opens it.
  if (hasDeclined) {
    return (
      <Text variant="labelSmall" color="textSecondary">
        {t('Declined')}
      </Text>
    );
  }
  return (
    <View style={styles.row}>
      <Button size="sm" title={hasJoined ? t('Open') : t('Join')} onPress={() => join(roomId)} />
      {!hasJoined && (
        <Button size="sm" variant="secondary" title={t('Decline')} onPress={() => refuse(roomId)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: spacing.xs } });
