import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorProfile } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from '#/shell/chrome/workspaceChrome';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ProfileHeaderActions } from '#/shell/profile-header/ProfileHeaderActions';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { OwnActions } from './own/OwnActions';
import { ProfileHeader } from './page/ProfileHeader';
import { ProfilePage } from './page/ProfilePage';
import { profilePlaces } from './profilePlaces';

/** The signed-in person's own profile, as a tab. */
export function ConnectedProfileScreen() {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  const { hasCoaching, hasGyms } = profilePlaces.use();
  const navigation = useRootStackNavigation();
  return (
    <EmojiExplosionProvider poolSize={120}>
      <MilestoneCelebrationLayer>
        <FloatingChrome
          title={t('You')}
          topInset={top}
          scrollY={scrollY}
          inboxDoor={false}
          rightElement={
            <ProfileHeaderActions
              isOwn
              onImage={false}
              hasCoaching={hasCoaching}
              hasGyms={hasGyms}
              onSettings={() => navigation.navigate('Settings')}
            />
          }
        >
          <OwnPage />
        </FloatingChrome>
      </MilestoneCelebrationLayer>
    </EmojiExplosionProvider>
  );
}

function OwnPage() {
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad(spacing.sm);
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  const user = useAuth().authData?.userInfo;
  const creatorProfileId = user?.creatorProfileId ?? user?.creatorProfile?.creatorProfileId ?? '';
  const { data, error, mutate } = useGetCreatorProfile(creatorProfileId, undefined, {
    shouldFetch: creatorProfileId !== '',
  });
  // Without a connection there is what the device knows.
  const profile: PublicProfile = {
    userName: user?.userName ?? null,
    ...user?.creatorProfile,
    ...data?.data,
    creatorProfileId,
  };
  return (
    <>
      <ProfilePage
        profile={profile}
        isOwn
        isTab
        header={
          <ProfileHeader profile={profile} isTab isComing={!data && !error}>
            <OwnActions />
          </ProfileHeader>
        }
        onScroll={(offset) => writeChromeScrollY(scrollY, offset)}
        paddingTop={paddingTop}
        paddingBottom={paddingBottom}
        onRefresh={() => mutate()}
      />
      <PageFade />
    </>
  );
}
