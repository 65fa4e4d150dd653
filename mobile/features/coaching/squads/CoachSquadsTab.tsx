import { COACHING_ACTIONS } from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachSquad } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { useRefreshControl } from '#/components/lists/useRefreshControl';
import { AddButton } from '#/components/press/AddButton';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { BeginCoaching } from '../data/BeginCoaching';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { openCoachSquadConversation } from './openCoachSquadConversation';
import { useCoachSquads } from './useCoachSquads';

/** The groups that a coach leads. A press opens what they write. */
export function CoachSquadsTab() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const accountId = useCoachingAccountId();
  const { session, query, squads } = useCoachSquads();
  const [openingId, setOpeningId] = useState<string | null>(null);
  const { guard } = useSubmitGuard();
  const refreshControl = useRefreshControl(() => query.mutate());
  if (!session.isLoading && !session.isCoach && !session.error) return <BeginCoaching />;

  const create = () => navigation.navigate('NewCoachSquad');
  const open = ({ creatorSquadId }: CoachSquad) =>
    guard(async () => {
      if (!accountId) return;
      setOpeningId(creatorSquadId);
      try {
        await openCoachSquadConversation(creatorSquadId, accountId, (conversationId) =>
          navigation.navigate('ChatConversation', { conversationId }),
        );
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t open the conversation.')));
      } finally {
        setOpeningId(null);
      }
    });

  return (
    <WorkspaceScroll refreshControl={refreshControl} contentStyle={styles.page}>
      {!squads && query.error && (
        <ErrorState title={t('Your squads could not be loaded')} onRetry={() => query.mutate()} />
      )}
      {!squads && !query.error && [88, 88].map((height, place) => <Bone key={place} height={height} />)}
      {squads && query.error && <RetryNotice onRetry={() => query.mutate()} />}
      {squads?.length === 0 && (
        <EmptyState
          icon="chatbubbles-outline"
          title={t('Bring your clients together')}
          message={t(
            'One chat for all of them, or for a few: they cheer each other on, and you say it once.',
          )}
          actionLabel={t(COACHING_ACTIONS.newSquad)}
          onAction={create}
        />
      )}
      {squads && squads.length > 0 && (
        <Section
          title={t('Your squads')}
          action={<AddButton accessibilityLabel={t(COACHING_ACTIONS.newSquad)} onPress={create} />}
        >
          {squads.map((squad) => (
            <SquadRow
              key={squad.creatorSquadId}
              squad={squad}
              isOpening={openingId === squad.creatorSquadId}
              onPress={() => void open(squad)}
            />
          ))}
        </Section>
      )}
    </WorkspaceScroll>
  );
}

interface SquadRowProps {
  squad: CoachSquad;
  isOpening: boolean;
  onPress: () => void;
}

function SquadRow({ squad, isOpening, onPress }: SquadRowProps) {
  const { t } = useLocalization();
  const { name, description, memberCount, autoAddClients, clients } = squad;
  const count = memberCount - 1;
  const people = count === 1 ? t('1 client') : t('{count} clients', { count });
  return (
    <Card padding="p-4" onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {autoAddClients ? t('{people} · new ones join by themselves', { people }) : people}
        </Text>
        {description && (
          <Text variant="bodySmall" numberOfLines={2}>
            {description}
          </Text>
        )}
        {clients.length > 0 && (
          <AvatarStack
            size={32}
            total={count}
            people={clients.map((one) => ({ key: one.userId, name: one.displayName, uri: one.photoUrl }))}
          />
        )}
      </View>
      {isOpening ? (
        <LoadingSpinner size="small" minHeight={20} />
      ) : (
        <Icon name="chatbubble-outline" size={22} color="textSecondary" />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
});
