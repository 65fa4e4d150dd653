/*
 * Lists friends who are training, each with a button to join their session and one to remove them.
 * Joining is left to the parent, which reports back through joiningId, while removal is handled
 * here. A single confirmation dialog serves all rows: pressing a row's cross stores that friend,
 * and the stored friend opens the dialog and fills in its name.
 */
import type { LiveCloseFriend } from '@corvanta/shared/src/training/partner-session/CloseFriend';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { friendFirstName, trainingForLabel, useRemoveCloseFriend } from './closeFriends';

interface CloseFriendRowsProps {
  friends: readonly LiveCloseFriend[];
  /**
   * Compared with each friend's sessionId, not with their userId. The matching row shows its
   * button as loading; null matches no row.
   */
  joiningId: string | null;
  onJoin: (sessionId: string) => void;
}

/** Friends who train now. They are joined without a code. */
export function CloseFriendRows({ friends, joiningId, onJoin }: CloseFriendRowsProps) {
  const { t } = useLocalization();
  // One clock for all rows, so their training times are worked out from the same moment in a
  // render.
  const now = useNow(30_000);
  const remove = useRemoveCloseFriend();
  // Holds the whole friend rather than an id, so the dialog keeps its name even if the friend
  // drops out of the list while it is open.
  const [asked, setAsked] = useState<LiveCloseFriend | null>(null);
  // The dialog stays mounted while nobody is asked about, so its texts need some name then, too.
  const name = asked ? friendFirstName(asked, t) : '';
  return (
    <View style={styles.rows}>
      {friends.map((friend) => {
        // The full name goes to the avatar, the label and both buttons' accessibility labels, so
        // that a screen reader can tell one row's "Join" from another's. The dialog uses the
        // shorter first name.
        const whole = getCreatorDisplayName(friend, t('Your partner'));
        return (
          <View key={friend.userId} style={styles.row}>
            <Avatar uri={friend.profilePhoto?.fileUrl} name={whole} isNamed size={44} />
            <View style={styles.texts}>
              <Text variant="label" numberOfLines={1}>
                {whole}
              </Text>
              <Text variant="bodySmall" color="textSecondary">
                {trainingForLabel(friend.startedAt, now.getTime(), t)}
              </Text>
            </View>
            <Button
              size="sm"
              title={t('Join')}
              accessibilityLabel={t('Join {name}', { name: whole })}
              loading={joiningId === friend.sessionId}
              onPress={() => onJoin(friend.sessionId)}
            />
            <IconHitboxButton
              accessibilityLabel={t('Remove {name}', { name: whole })}
              onPress={() => setAsked(friend)}
            >
              <Icon name="close" size={18} color="textTertiary" />
            </IconHitboxButton>
          </View>
        );
      })}
      <ConfirmDialog
        open={asked !== null}
        title={t('Remove {name} from close friends?', { name })}
        description={t(
          'You’ll stop seeing each other here, and joining will take a code again. Training together adds {name} back.',
          { name },
        )}
        confirmText={t('Remove')}
        destructive
        onConfirm={() => {
          // The removal is not awaited: the dialog closes at once, whatever becomes of it. The
          // check also narrows the type, since asked may be null.
          if (asked) void remove(asked);
          setAsked(null);
        }}
        onClose={() => setAsked(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
