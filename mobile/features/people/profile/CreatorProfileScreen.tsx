import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SCROLL_REVEAL_HEADER_ROW_HEIGHT, ScrollRevealHeader } from '#/components/header/ScrollRevealHeader';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { MobileThemeOverride } from '#/components/theme/MobileThemeOverride';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetCreatorProfile } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { ClaimCard } from '../creator-claim/ClaimCard';
import { OwnActions } from './own/OwnActions';
import { PersonActions } from './page/PersonActions';
import { ProfileHeader } from './page/ProfileHeader';
import { ProfileMenu } from './page/ProfileMenu';
import { ProfilePage } from './page/ProfilePage';

const PROFILE_HEADER_REVEAL_OFFSET = 170;
const INCLUDED = { include: 'bio,banner,details,links' };

/** Somebody's public profile, in their own colours. An address that names nobody opens one's own. */
export function CreatorProfileScreen() {
  const ownId = useAuth().authData?.userInfo?.creatorProfileId ?? '';
  const { creatorProfileId = ownId, initialProfile } =
    useRootRouteParams<'CreatorProfile' | 'Profile'>() ?? {};
  const { data, error, mutate } = useGetCreatorProfile(creatorProfileId, INCLUDED, {
    shouldFetch: Boolean(creatorProfileId),
  });
  const profile = data?.data ?? initialProfile;
  return (
    <MobileThemeOverride colorTheme={profile?.colorTheme}>
      <EmojiExplosionProvider poolSize={120}>
        <MilestoneCelebrationLayer>
          <CreatorProfileScreenContent
            profile={profile}
            isComplete={Boolean(data)}
            hasFailed={Boolean(error)}
            refresh={() => mutate()}
          />
        </MilestoneCelebrationLayer>
      </EmojiExplosionProvider>
    </MobileThemeOverride>
  );
}

interface ContentProps {
  profile: PublicProfile | undefined;
  /** What came with the route knows less than the server. */
  isComplete: boolean;
  hasFailed: boolean;
  refresh: () => Promise<unknown>;
}

function CreatorProfileScreenContent({ profile, isComplete, hasFailed, refresh }: ContentProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const isOwn = profile?.creatorProfileId === ownId;
  const name = getCreatorDisplayName(profile, t('Profile'));
  const barHeight = top + SCROLL_REVEAL_HEADER_ROW_HEIGHT;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScrollRevealHeader
        scrollY={scrollY}
        revealAt={PROFILE_HEADER_REVEAL_OFFSET}
        title={profile ? name : ''}
        leading={
          profile && (
            <Avatar
              size={28}
              name={getCreatorDisplayName(profile, t('User'))}
              uri={getMediaAssetImageUrl(profile.profilePhoto, 160)}
              thumbHash={profile.profilePhoto?.thumbHash}
            />
          )
        }
        managesStatusBar
        {...(profile &&
          !isOwn && {
            right: <ProfileMenu profile={profile} />,
          })}
      />
      {profile ? (
        <ProfilePage
          key={profile.creatorProfileId}
          profile={profile}
          isOwn={isOwn}
          isComing={!isComplete && !hasFailed}
          isSample={isComplete && !isOwn && !profile.userId}
          header={
            <ProfileHeader profile={profile} coverTop={top} isComing={!isComplete && !hasFailed}>
              {isOwn && <OwnActions />}
              {!isOwn && !isComplete && !hasFailed && <Bone height={48} borderRadius={12} />}
              {!isOwn && isComplete && (
                <>
                  <PersonActions profile={profile} />
                  <ClaimCard profile={profile} />
                </>
              )}
            </ProfileHeader>
          }
          onScroll={(offset) => scrollY.set(offset)}
          paddingBottom={bottom + spacing['2xl']}
          onRefresh={refresh}
        />
      ) : (
        <View style={[styles.column, { paddingTop: barHeight + spacing.lg }]}>
          {hasFailed ? (
            <ErrorState
              title={t('This profile could not be loaded')}
              message={t('It may be gone, or there is no connection.')}
              onRetry={() => void refresh()}
            />
          ) : (
            <>
              <Bone width={96} height={96} borderRadius={48} />
              <Bone width="50%" height={24} />
              <Bone height={48} borderRadius={12} />
              <Bone height={260} borderRadius={16} />
            </>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { ...pageColumn, gap: spacing.lg },
});
