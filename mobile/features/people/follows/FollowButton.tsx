import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useFollow } from './useFollow';

interface FollowButtonProps {
  person: {
    creatorProfileId?: string | undefined;
    isFollowing?: boolean | undefined;
    followsYou?: boolean | undefined;
  };
  name: string;
  /** The one thing to do about a notification: filled, and a refusal only takes the change back. */
  isMain?: boolean;
}

/** Follows somebody from a list, or lets them go. */
export function FollowButton({ person, name, isMain = false }: FollowButtonProps) {
  const { t } = useLocalization();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const { isFollowing, isBusy, toggle } = useFollow(person);
  if (!person.creatorProfileId || person.creatorProfileId === ownId) return null;
  const label = isFollowing ? t('Following') : person.followsYou ? t('Follow back') : t('Follow');
  const change = async () => {
    try {
      await toggle();
    } catch (failure) {
      reportUnexpected(failure);
      if (isMain) return;
      toast.error(isFollowing ? t('Could not unfollow') : t('Could not follow'), t('Please try again.'));
    }
  };
  return (
    <Button
      size="sm"
      variant={isMain && !isFollowing ? 'primary' : 'secondary'}
      title={label}
      accessibilityLabel={t('{action}: {name}', { action: label, name })}
      haptic="light"
      loading={isBusy}
      onPress={change}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 96 } });
