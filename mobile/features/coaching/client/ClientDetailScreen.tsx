import { endCoachingRelationship } from '@corvanta/shared/src/api/client/endCoachingRelationship.generated';
import {
  currentAssignments,
  refusalCode,
  scheduledAssignments,
} from '@corvanta/shared/src/coaching/coachingAssignments';
import { COACHING_CONFIRM } from '@corvanta/shared/src/coaching/coachingCopy';
import type {
  CoachingAssignment,
  CoachingClientDetail,
  CoachingLibraryItem,
} from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { AddButton } from '#/components/press/AddButton';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { AssignmentRow } from '../data/AssignmentRow';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGetCoachingClient } from '../data/coachingReads';
import { useCoachingChat } from '../data/useCoachingChat';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useClientBilling } from '../payments/billingReads';
import { usePaidUntil } from '#/features/payments/usePaidUntil';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { WritePlanSheet } from '../plan-writing/WritePlanSheet';
import { ClientRunPlanSheet } from '../run-plans/ClientRunPlanSheet';
import { AssignPlanSheet } from '../library/AssignPlanSheet';
import { ClientHero, LoadingHero } from './ClientHero';
import { ClientWeek } from './ClientWeek';
import { ClientProgramCards } from './ClientProgramCards';
import { clientPlaces } from '../data/clientPlaces';
import { fillClientPlaces } from './fillClientPlaces';
import { ManageAssignmentSheet } from './ManageAssignmentSheet';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

fillClientPlaces();

/** A coach's page of one client. Another account or client begins anew. */
export function ClientDetailScreen() {
  const accountId = useCoachingAccountId();
  const { clientId } = useRootRouteParams<'CoachClientDetail'>();
  return <ClientDetail key={[accountId, clientId].join(':')} clientId={clientId} />;
}

function ClientDetail({ clientId }: { clientId: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { data, error, mutate } = useGetCoachingClient(clientId, { query: useCoachingLiveQuery() });
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isEnding, setEnding] = useState(false);
  const detail = data?.data;
  const name = detail?.relationship.client.displayName ?? '';
  const hasLeft = refusalCode(error) === 'not_your_client';
  return (
    <ThemedBackground>
      <ScreenHeader
        title={name || t('Client')}
        right={
          detail && (
            <ScreenHeaderButton
              icon="ellipsis-horizontal"
              accessibilityLabel={t('More about {name}', { name })}
              onPress={() => setMenuOpen(true)}
            />
          )
        }
      />
      {detail && !hasLeft ? (
        <Page clientId={clientId} detail={detail} />
      ) : hasLeft ? (
        <EmptyState
          icon="people-outline"
          title={t('This person is not your client')}
          message={t('Coaching has ended, or was never agreed on.')}
          actionLabel={t('Back')}
          onAction={() => navigation.goBack()}
        />
      ) : (
        <View style={styles.page}>
          {error ? (
            <ErrorState title={t('This client could not be loaded')} onRetry={() => mutate()} />
          ) : (
            <LoadingHero />
          )}
        </View>
      )}
      {detail && (
        <>
          <SheetMenu
            visible={isMenuOpen}
            onClose={() => setMenuOpen(false)}
            title={name}
            items={[
              {
                icon: 'person-circle-outline',
                title: t('Open profile'),
                onPress: () => navigation.navigate('CreatorProfile', { creatorProfileId: clientId }),
              },
              {
                icon: 'exit-outline',
                title: t('End coaching'),
                destructive: true,
                onPress: () => setEnding(true),
              },
            ]}
          />
          <EndCoaching detail={detail} open={isEnding} onClose={() => setEnding(false)} />
        </>
      )}
    </ThemedBackground>
  );
}

interface PageProps {
  clientId: string;
  detail: CoachingClientDetail;
}

function Page({ clientId, detail }: PageProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { relationship, assignments, day } = detail;
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { openChat, isOpening } = useCoachingChat();
  const [isAssigning, setAssigning] = useState(false);
  const [written, setWritten] = useState<CoachingLibraryItem | null>(null);
  const choosePlan = () => {
    setWritten(null);
    setAssigning(true);
  };
  const [isWriting, setWriting] = useState(false);
  const [runPlan, setRunPlan] = useState<CoachingAssignment | null>(null);
  const [managed, setManaged] = useState<CoachingAssignment | null>(null);
  const places = clientPlaces.use();
  const cards = [places.profile, places.goals, places.targets, places.forms, places.notes, places.payments];
  const name = relationship.client.displayName;
  const toRow = (assignment: CoachingAssignment) => (
    <AssignmentRow
      key={assignment.id}
      assignment={assignment}
      today={day}
      onPress={() => setManaged(assignment)}
    />
  );
  const now = currentAssignments(assignments, day);
  const later = scheduledAssignments(assignments, day);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <ClientHero detail={detail} />
      <View style={styles.buttons}>
        <Button
          size="lg"
          flex={1}
          icon="chatbubble-outline"
          title={t('Message')}
          loading={isOpening}
          onPress={() => openChat(relationship)}
        />
        <Button
          size="lg"
          variant="secondary"
          icon="phone-portrait-outline"
          title={t('Their app')}
          onPress={() => navigation.navigate('CoachClientPreview', { clientId })}
        />
      </View>
      <ClientWeek clientId={clientId} />
      <ClientProgramCards clientId={clientId} detail={detail} />
      <Section
        title={t('Plans')}
        action={<AddButton accessibilityLabel={t('Give {name} a plan', { name })} onPress={choosePlan} />}
      >
        {now.map(toRow)}
        {now.length + later.length === 0 && (
          <EmptyState
            compact
            icon="calendar-outline"
            title={t('No plans yet')}
            message={t('Give {name} a program, a meal plan or a run plan of your library.', { name })}
            actionLabel={t('Choose a plan')}
            onAction={choosePlan}
          />
        )}
        {later.map(toRow)}
        <Button
          variant="secondary"
          icon="sparkles-outline"
          title={t('Have Ziv write a plan')}
          onPress={() => setWriting(true)}
        />
      </Section>
      {cards.map((ClientCard, place) => ClientCard && <ClientCard key={place} {...{ clientId, detail }} />)}
      <WritePlanSheet
        visible={isWriting}
        onClose={() => setWriting(false)}
        clientId={clientId}
        detail={detail}
        onAssign={({ id, kind, title, weekCount }) => {
          setWritten({ id, kind, name: title, ...(weekCount && { weekCount }) });
          setAssigning(true);
        }}
      />
      <AssignPlanSheet
        visible={isAssigning}
        client={relationship}
        written={written}
        onAssigned={() => void refreshAllCoachingReads()}
        onClose={() => setAssigning(false)}
      />
      <ManageAssignmentSheet
        clientId={clientId}
        clientName={name}
        assignment={managed}
        today={day}
        onChanged={() => void refreshAllCoachingReads()}
        onClose={() => setManaged(null)}
        onViewRunPlan={setRunPlan}
      />
      <ClientRunPlanSheet
        clientId={clientId}
        day={day}
        assignment={runPlan}
        onClose={() => setRunPlan(null)}
      />
    </ScrollView>
  );
}

interface EndCoachingProps {
  detail: CoachingClientDetail;
  open: boolean;
  onClose: () => void;
}

function EndCoaching({ detail, open, onClose }: EndCoachingProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { guard } = useSubmitGuard();
  const billing = useClientBilling(detail.relationship.client.creatorProfileId).data?.data;
  const date = usePaidUntil(billing?.orders);
  const paidLine = date && t('They have paid until {date}, and nothing is given back.', { date });
  const copy = COACHING_CONFIRM.endCoaching(detail.relationship.client.displayName);
  const end = () =>
    guard(async () => {
      onClose();
      try {
        await endCoachingRelationship(detail.relationship.id);
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t end coaching. Try again.')));
        return;
      }
      haptics.success();
      toast.success(t(copy.done));
      // Only the ending counts: the list is read again by itself if it can't be now.
      await refreshAllCoachingReads().catch(reportUnexpected);
      navigation.goBack();
    });
  return (
    <ConfirmDialog
      open={open}
      title={t(copy.title)}
      description={[t(copy.body), paidLine].filter(Boolean).join(' ')}
      confirmText={t(copy.confirm)}
      destructive
      onConfirm={end}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
