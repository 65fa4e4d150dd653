import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetPartnerLiveCloseFriends } from '#/lib/api/hooks/useGetPartnerLiveCloseFriends.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { trainTogetherRequests } from '#/shell/requests/trainTogether';

const LOOK_AGAIN_MS = 30_000;

/** Leads into a friend's workout, and says who trains now. */
export function TrainTogetherCard() {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { data } = useGetPartnerLiveCloseFriends({ query: { refreshInterval: LOOK_AGAIN_MS } });
  const people = (data?.data ?? []).map((friend) => ({
    key: friend.userId,
    name: getCreatorDisplayName(friend, t('Your partner')),
    uri: friend.profilePhoto?.fileUrl,
  }));
  const [first, ...others] = people;
  return (
    <PressableOpacity
      accessibilityRole="button"
      haptic="selection"
      onPress={() => trainTogetherRequests.ask({ mode: 'join' })}
      style={[
        styles.card,
        { backgroundColor: colors.card, borderColor: colors.border, borderRadius: themeShape.radii.md },
      ]}
    >
      {first ? (
        <AvatarStack people={people} size={32} />
      ) : (
        <Icon name="people-outline" size={20} color="primary" />
      )}
      <View style={styles.texts}>
        <Text variant="bodyLarge" color={first ? 'text' : 'textSecondary'} numberOfLines={1}>
          {first
            ? others.length > 0
              ? t('{name} and others train now', { name: first.name })
              : t('{name} trains now', { name: first.name })
            : t('Join a friend’s workout')}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
  },
  texts: { flex: 1 },
});
