import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useFollow } from '../../follows/useFollow';

/** To follow somebody and to write to them. */
export function PersonActions({ profile }: { profile: PublicProfile }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { isFollowing, isBusy, toggle } = useFollow(profile);
  const { userId, followsYou } = profile;
  const change = async () => {
    try {
      await toggle();
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(isFollowing ? t('Could not unfollow') : t('Could not follow'), t('Please try again.'));
    }
  };
  return (
    <View style={styles.row}>
      <Button
        flex={1}
        // A profile that waits for its owner has something more urgent to ask.
        variant={isFollowing || !userId ? 'secondary' : 'primary'}
        title={isFollowing ? t('Following') : followsYou ? t('Follow back') : t('Follow')}
        loading={isBusy}
        onPress={change}
      />
      {userId && (
        <Button
          flex={1}
          variant="secondary"
          icon="chatbubble-outline"
          title={t('Message')}
          onPress={() => navigation.navigate('ChatConversation', { pendingUserId: userId })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: spacing.sm } });
