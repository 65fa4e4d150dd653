import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { formatCompactNumber } from '@corvanta/shared/src/units/formatters';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing, tabColumn } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useFollow } from '../../follows/useFollow';
import { SocialPills } from './SocialPills';

interface ProfileHeaderProps {
  profile: PublicProfile;
  /** The cover reaches up behind the bar by this much. Without it there is none. */
  coverTop?: number | undefined;
  isTab?: boolean;
  /** How many follow is still being read. */
  isComing?: boolean;
  /** What can be done about the person. */
  children?: ReactNode;
}

const COVER_HEIGHT = 132;
const FACE = 96;

/** Who somebody is: their face, name and words, and who is around them. */
export function ProfileHeader({
  profile,
  coverTop,
  isTab = false,
  isComing = false,
  children,
}: ProfileHeaderProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const navigation = useRootStackNavigation();
  const { added } = useFollow(profile);
  const { creatorProfileId, userName, bio, profilePhoto, profileBanner, followsYou } = profile;
  const { followerCount, followingCount } = profile;
  const hasCover = coverTop !== undefined;
  const list = (side: 'followers' | 'following') => () =>
    navigation.navigate('Connections', { creatorProfileId, side });
  return (
    <View>
      {hasCover && (
        <View style={{ height: COVER_HEIGHT + coverTop }}>
          <LinearGradient
            colors={[
              mixHex(colors.primary, colors.background, 0.1),
              mixHex(colors.primary, colors.background, 0.75),
            ]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={StyleSheet.absoluteFill}
          />
          {profileBanner?.fileUrl && (
            <Image
              source={getMediaAssetImageUrl(profileBanner, 800)}
              contentFit="cover"
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      )}
      <View style={[isTab ? tabColumn : pageColumn, styles.person, hasCover && styles.underCover]}>
        <View style={styles.top}>
          <View style={[styles.ring, { backgroundColor: colors.background }]}>
            <Avatar
              uri={getMediaAssetImageUrl(profilePhoto, 320)}
              thumbHash={profilePhoto?.thumbHash}
              name={getCreatorDisplayName(profile, t('User'))}
              size={FACE}
              showVerified={profile.creatorProfileType === 'verified'}
            />
          </View>
          <View style={styles.counts}>
            <Count
              value={isComing ? followerCount : (followerCount ?? 0) + added}
              label={t('Followers')}
              onPress={list('followers')}
            />
            <Count
              value={isComing ? followingCount : (followingCount ?? 0)}
              label={t('Following')}
              onPress={list('following')}
            />
          </View>
        </View>
        <View style={styles.names}>
          <Text variant="h2" numberOfLines={2}>
            {getCreatorDisplayName(profile, t('Profile'))}
          </Text>
          <View style={styles.handle}>
            {userName && <Text color="textSecondary">{`@${userName}`}</Text>}
            {followsYou && (
              <View style={[styles.mark, { backgroundColor: colors.surface }]}>
                <Text variant="labelSmall" color="textSecondary">
                  {t('Follows you')}
                </Text>
              </View>
            )}
          </View>
        </View>
        {bio?.trim() && <Text>{bio.trim()}</Text>}
        <SocialPills profile={profile} />
        {children}
      </View>
    </View>
  );
}

interface CountProps {
  value: number | null | undefined;
  label: string;
  onPress: () => void;
}

function Count({ value, label, onPress }: CountProps) {
  const name = (
    <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
      {label}
    </Text>
  );
  if (typeof value !== 'number') {
    return (
      <View aria-busy style={styles.count}>
        <Bone width={24} height={18} style={styles.unknown} />
        {name}
      </View>
    );
  }
  return (
    <PressableOpacity accessibilityLabel={`${label}: ${value}`} onPress={onPress} style={styles.count}>
      <Text variant="number">{formatCompactNumber(value)}</Text>
      {name}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  person: { gap: spacing.md },
  underCover: { marginTop: -FACE / 2 },
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md },
  ring: { padding: 4, marginLeft: -4, borderRadius: FACE },
  counts: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.sm },
  count: { minWidth: 72, minHeight: 44, alignItems: 'center', justifyContent: 'flex-end' },
  unknown: { marginBottom: 5 },
  names: { gap: 2 },
  handle: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: spacing.sm },
  mark: { borderRadius: 999, paddingHorizontal: spacing.sm, paddingVertical: 2 },
});
