import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  formatSquadChatSubtitle,
  resolveActiveChatSquadId,
} from '@corvanta/shared/src/people/squads/squadChat';
import { canInviteToOwnSquad } from '@corvanta/shared/src/people/squads/squadWidget';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Bone } from '#/components/kit/Bone';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetCreatorSquad } from '#/lib/api/hooks/useGetCreatorSquad.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { SquadSection } from '#/shell/navigation/rootStackParams';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { SquadArt } from './art/SquadArt';
import { useSquadVisuals } from './art/squadVisuals';
import { useSquadInbox } from './data/squadInbox';
import { type KnownSquad, useMySquads, useRefreshSquads } from './data/squadQueries';
import { useLeaveSquad } from './data/useLeaveSquad';
import { SquadInviteSheet } from './invite/SquadInviteSheet';
import { GymInfoCompact } from './page/GymInfoCompact';
import { SquadAddMembersSheet } from './page/SquadAddMembersSheet';
import { SquadChatPane } from './page/SquadChat';
import { SquadMembers } from './page/SquadMembers';
import { SquadSettingsSheet, useCoachesSquad } from './page/SquadSettingsSheet';
import { useSyncGymPhoto } from './page/useSyncGymPhoto';
import { SquadToday } from './page/SquadToday';
import { SquadWeek } from './page/SquadWeek';
import { SquadZoomHost } from './zoom/SquadZoomHost';

/** One squad: its day, chat, week and members. */
export function SquadScreen() {
  const { squadId, section } = useRootRouteParams<'Squad'>();
  return (
    <SquadZoomHost squadId={squadId}>
      <SquadPages key={squadId} openSquadId={squadId} opened={section ?? 'today'} />
    </SquadZoomHost>
  );
}

function SquadPages({ openSquadId, opened }: { openSquadId: string; opened: SquadSection }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const refresh = useRefreshSquads();
  const { squads } = useMySquads();
  const [section, setSection] = useState(opened);
  const [picked, setPicked] = useState<string | null>(null);
  // Whoever has picked another squad no longer wants the one that was opened.
  const squadId =
    resolveActiveChatSquadId({
      openSquadId: picked === null ? openSquadId : null,
      pickedChatSquadId: picked,
      squads: squads ?? [],
    }) ?? openSquadId;
  const { data, error, mutate } = useGetCreatorSquad(squadId);
  const known = data?.data ?? squads?.find((squad) => squad.creatorSquadId === squadId);
  const isGone = error?.status === 404;
  useEffect(() => {
    if (!isGone) return;
    void refresh();
    navigation.goBack();
  }, [isGone, navigation, refresh]);

  return (
    <ThemedBackground>
      {known ? (
        <SquadPage
          squad={{ ...known, creatorSquadId: squadId }}
          squads={squads ?? []}
          section={section}
          onSection={(next) => {
            setSection(next);
            void mutate(); // somebody may have joined or left since the squad was opened
          }}
          onPick={setPicked}
        />
      ) : (
        <>
          <ScreenHeader title={t('Squad')} />
          {error && !isGone ? (
            <ErrorState title={t('The squad could not be opened')} onRetry={() => void mutate()} />
          ) : (
            <View style={styles.skeleton}>
              <Bone height={44} borderRadius={12} />
              <Bone height={160} borderRadius={20} />
              <Bone height={240} borderRadius={20} />
            </View>
          )}
        </>
      )}
    </ThemedBackground>
  );
}

interface SquadPageProps {
  squad: KnownSquad;
  squads: readonly KnownSquad[];
  section: SquadSection;
  onSection: (section: SquadSection) => void;
  onPick: (squadId: string) => void;
}

function SquadPage({ squad, squads, section, onSection, onPick }: SquadPageProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorSquadId: squadId, creatorSquadItems = [] } = squad;
  const { name } = useSquadVisuals(squad);
  const { unreadCount } = useSquadInbox(squadId);
  const [sheet, setSheet] = useState<'invite' | 'people' | 'menu' | 'settings' | null>(null);
  const close = () => setSheet(null);
  const { askToLeave, leaveDialog } = useLeaveSquad(() => navigation.goBack());
  const syncGymPhoto = useSyncGymPhoto(squad);
  const isCoach = useCoachesSquad(squadId);
  const invite = canInviteToOwnSquad(squad) ? () => setSheet('invite') : undefined;
  return (
    <>
      <ScreenHeader
        title={name}
        right={
          <>
            {invite && (
              <IconHitboxButton accessibilityLabel={t('Invite')} onPress={invite} style={styles.button}>
                <Icon name="person-add-outline" />
              </IconHitboxButton>
            )}
            <IconHitboxButton
              accessibilityLabel={t('More')}
              onPress={() => setSheet('menu')}
              style={styles.button}
            >
              <Icon name="ellipsis-horizontal" />
            </IconHitboxButton>
          </>
        }
      />
      <View style={styles.head}>
        <SquadLine squad={squad} />
        <SegmentedControl
          items={[
            { value: 'today', label: t('Today') },
            {
              value: 'chat',
              label: unreadCount > 0 ? t('Chat ({count})', { count: unreadCount }) : t('Chat'),
            },
            { value: 'week', label: t('Week') },
            { value: 'members', label: t('Members') },
          ]}
          value={section}
          onChange={(value) => onSection(value as SquadSection)}
        />
        {(section === 'today' || section === 'members') && <GymInfoCompact gymLocation={squad.gymLocation} />}
      </View>
      <View style={styles.fill}>
        {section === 'today' && (
          <SquadToday
            key={squadId}
            squad={squad}
            squadId={squadId}
            onInvite={invite}
            onChat={() => onSection('chat')}
          />
        )}
        {section === 'chat' && <SquadChatPane squadId={squadId} squads={squads} onPickChatSquad={onPick} />}
        {section === 'week' && <SquadWeek squadId={squadId} />}
        {section === 'members' && <SquadMembers squad={squad} onInvite={invite} />}
      </View>
      <SquadInviteSheet
        squad={squad}
        visible={sheet === 'invite'}
        onClose={close}
        onAddPeople={() => setSheet('people')}
      />
      <SquadAddMembersSheet
        squadId={squadId}
        members={creatorSquadItems}
        visible={sheet === 'people'}
        onClose={close}
      />
      <SquadSettingsSheet squadId={squadId} visible={sheet === 'settings'} onClose={close} />
      <SheetMenu
        visible={sheet === 'menu'}
        onClose={close}
        title={name}
        items={[
          squad.isAdmin && {
            icon: 'create-outline',
            title: t('Edit squad'),
            onPress: () => navigation.navigate('SquadEditor', { squadId }),
          },
          (squad.isAdmin || !squad.gymLocation?.bannerPhoto) &&
            syncGymPhoto && {
              icon: 'image-outline',
              title: t('Take the photo from the map'),
              onPress: syncGymPhoto,
            },
          {
            icon: isCoach ? 'settings-outline' : 'notifications-outline',
            title: isCoach ? t('Settings') : t('Notifications'),
            onPress: () => setSheet('settings'),
          },
          {
            icon: 'exit-outline',
            title: t('Leave squad'),
            destructive: true,
            onPress: () => askToLeave(squad),
          },
        ]}
      />
      {leaveDialog}
    </>
  );
}

const MOST_FACES = 4;

function SquadLine({ squad }: { squad: CreatorSquad }) {
  const { t } = useLocalization();
  const visuals = useSquadVisuals(squad);
  const members = squad.creatorSquadItems ?? [];
  return (
    <View style={styles.line}>
      <SquadArt visuals={visuals} size={36} />
      <Text variant="bodySmall" color="textSecondary" numberOfLines={2} style={styles.fill}>
        {formatSquadChatSubtitle(squad.description, squad.memberCount, t)}
      </Text>
      <AvatarStack
        max={MOST_FACES}
        total={Math.min(MOST_FACES, members.length)}
        overlap={7}
        ground="background"
        people={members.map(({ creatorProfileId, creatorProfile }, index) => ({
          key: creatorProfileId ?? `m-${index}`,
          name: getCreatorDisplayName(creatorProfile, 'M'),
          uri: getMediaAssetImageUrl(creatorProfile?.profilePhoto, 96),
          thumbHash: creatorProfile?.profilePhoto?.thumbHash,
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  button: { width: 44, height: 44 },
  head: { ...pageColumn, gap: spacing.md, paddingBottom: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  skeleton: { ...pageColumn, gap: spacing.lg },
});
