import { endCoachingRelationship } from '@corvanta/shared/src/api/client/endCoachingRelationship.generated';
import {
  COACHING_SHARING_STOPS,
  coachingSharedSummary,
  whatCoachCanSee,
} from '@corvanta/shared/src/coaching/coachingConsent';
import { currentAssignments, scheduledAssignments } from '@corvanta/shared/src/coaching/coachingAssignments';
import {
  COACHING_CONFIRM,
  MY_COACH_SECTIONS,
  MY_COACH_TITLE,
} from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachingRelationship, MyCoaching } from '@corvanta/shared/src/coaching/CoachingRecords';
import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { useRefreshControl } from '#/components/lists/useRefreshControl';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ConsentList } from '../consent/ConsentList';
import { AdherenceRing } from '../data/AdherenceRing';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGetMyCoaching } from '../data/coachingReads';
import { useCoachingChat } from '../data/useCoachingChat';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { AssignmentRow } from '../data/AssignmentRow';
import { MyFormsSection } from '../forms/MyFormsSection';
import { useMyCoachingBilling } from '../payments/billingReads';
import { DuePayments } from '../payments/DuePayments';
import { MyCoachBilling } from '../payments/MyCoachBilling';
import { usePaidUntil } from '#/features/payments/usePaidUntil';
import { myCoachPlaces } from './myCoachPlaces';
import { MyCoachGoals } from './MyCoachGoals';
import { MyCoachTargets } from './MyCoachTargets';
import { WelcomeCard } from './WelcomeCard';
import { useAssignedContentAutoSync } from './useAssignedContentAutoSync';
import { useOpenAssignment } from './useOpenAssignment';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

myCoachPlaces.fill({
  targets: MyCoachTargets,
  forms: CoachQuestions,
  dues: DuePayments,
  billing: MyCoachBilling,
});

/** A client's home of coaching: who coaches them, what they were given, and the way out. */
export function MyCoachScreen() {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetMyCoaching({ query: useCoachingLiveQuery() });
  const mine = data?.data;
  useAssignedContentAutoSync(mine?.assignments);
  const { refreshWithForms } = useRefreshCoaching();
  const refreshControl = useRefreshControl(refreshWithForms);
  return (
    <ThemedBackground>
      <ScreenHeader title={t(MY_COACH_TITLE)} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={styles.page}
      >
        {mine?.relationship ? (
          <Coached mine={mine} relationship={mine.relationship} />
        ) : mine ? (
          <>
            <EmptyState
              icon="people-outline"
              title={t('Nobody coaches you')}
              message={t('Once you accept a coach’s invitation, their plans for you stand here.')}
            />
            {/* What somebody wrote and paid stays theirs when the coaching ends. */}
            <MyFormsSection readOnly heading={t('What you were asked')} />
            <MyCoachBilling />
          </>
        ) : error ? (
          <ErrorState title={t('Your coaching could not be loaded')} onRetry={() => mutate()} />
        ) : (
          [96, 76, 76].map((height, place) => <Bone key={place} height={height} borderRadius={16} />)
        )}
      </ScrollView>
    </ThemedBackground>
  );
}

interface CoachedProps {
  mine: MyCoaching;
  relationship: CoachingRelationship;
}

function Coached({ mine, relationship }: CoachedProps) {
  const { t } = useLocalization();
  const today = useToday();
  const { targets: Targets, forms: Forms, dues: Dues, billing: Billing } = myCoachPlaces.use();
  const { coach } = relationship;
  // After its first week a greeting stands in nobody's way.
  const isNew = daysBetween(toLocalYmd(new Date(relationship.startedAt ?? today)), today) < 7;
  const { openChat, isOpening } = useCoachingChat();
  const opening = useOpenAssignment();
  const [isReading, setReading] = useState(false);
  const now = currentAssignments(mine.assignments, today);
  const later = scheduledAssignments(mine.assignments, today);
  const toRow = (assignment: (typeof now)[number]) => (
    <AssignmentRow
      key={assignment.id}
      assignment={assignment}
      today={today}
      isLoading={opening.loadingId === assignment.id}
      onPress={() => opening.openAssignment(assignment)}
    />
  );
  return (
    <>
      <Card style={styles.head}>
        <Avatar uri={coach.photoUrl} name={coach.displayName} isNamed size={72} />
        <View style={styles.texts}>
          <Text variant="h3" numberOfLines={2}>
            {coach.displayName}
          </Text>
          {coach.userName && <Text color="textSecondary">@{coach.userName}</Text>}
        </View>
        {mine.adherencePercent !== undefined && (
          <View style={styles.ring}>
            <AdherenceRing adherencePercent={mine.adherencePercent} size={56} />
            <Text variant="caption" color="textSecondary">
              {t('this week')}
            </Text>
          </View>
        )}
      </Card>
      <Button
        size="lg"
        icon="chatbubble-outline"
        title={t('Message {name}', { name: coach.displayName })}
        loading={isOpening}
        onPress={() => openChat(relationship)}
      />
      {isNew && <WelcomeCard mine={mine} />}
      {Dues && <Dues />}
      {Forms && <Forms />}
      {(now.length > 0 || later.length === 0) && (
        <Section title={t(MY_COACH_SECTIONS.now)}>
          {now.map(toRow)}
          {now.length === 0 && (
            <EmptyState
              compact
              icon="calendar-outline"
              title={t('Nothing planned yet')}
              message={t('Whatever {name} gives you stands here, and on your phone by itself.', {
                name: coach.displayName,
              })}
            />
          )}
        </Section>
      )}
      {later.length > 0 && <Section title={t(MY_COACH_SECTIONS.later)}>{later.map(toRow)}</Section>}
      <MyCoachGoals />
      {Targets && (
        <Section title={t(MY_COACH_SECTIONS.targets)}>
          <Targets />
        </Section>
      )}
      {Billing && <Billing />}
      {!isNew && <WelcomeCard mine={mine} />}
      <MenuSection margin="mx-0">
        <ListItem
          icon="eye-outline"
          title={t(MY_COACH_SECTIONS.sharing)}
          subtitle={coachingSharedSummary(t)}
          showChevron
          onPress={() => setReading(true)}
        />
        <EndCoachingRow relationship={relationship} />
      </MenuSection>
      <BottomSheet
        visible={isReading}
        onClose={() => setReading(false)}
        title={t(MY_COACH_SECTIONS.sharing)}
        showCloseButton
      >
        <ScrollView contentContainerStyle={styles.sheet}>
          <ConsentList heading={whatCoachCanSee(coach.displayName)} />
          <Text variant="bodySmall" color="textSecondary" align="center">
            {t(COACHING_SHARING_STOPS)}
          </Text>
        </ScrollView>
      </BottomSheet>
      <ConfirmDialog
        open={opening.pendingStart !== null}
        title={t('Start {plan}?', { plan: opening.pendingStart?.assignment.title ?? '' })}
        description={
          opening.pendingStart?.kind === 'run'
            ? opening.replaces
              ? t('It takes the place of the run plan that you follow now.')
              : t('Your next runs then come from it.')
            : opening.replaces
              ? t('It takes the place of the meal plan that you follow now.')
              : t('Your meals of each day then come from it.')
        }
        confirmText={t('Start')}
        onConfirm={opening.confirmStart}
        onClose={opening.cancelStart}
      />
    </>
  );
}

function CoachQuestions() {
  const { t } = useLocalization();
  return <MyFormsSection heading={t('Questions for you')} />;
}

function EndCoachingRow({ relationship }: { relationship: CoachingRelationship }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { guard } = useSubmitGuard();
  const [isAsking, setAsking] = useState(false);
  const copy = COACHING_CONFIRM.leaveCoach(relationship.coach.displayName);
  const date = usePaidUntil(useMyCoachingBilling().data?.data.orders);
  const paidLine = date && t('You have paid until {date}, and nothing is given back.', { date });
  const end = () =>
    guard(async () => {
      setAsking(false);
      try {
        await endCoachingRelationship(relationship.id);
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t end coaching. Try again.')));
        return;
      }
      toast.success(t(copy.done));
      navigation.goBack();
      await refreshAllCoachingReads().catch(reportUnexpected);
    });
  return (
    <>
      <ListItem
        icon="exit-outline"
        title={t(copy.confirm)}
        titleColor="error"
        onPress={() => setAsking(true)}
      />
      <ConfirmDialog
        open={isAsking}
        title={t(copy.title)}
        description={[t(copy.body), paidLine].filter(Boolean).join(' ')}
        confirmText={t(copy.confirm)}
        destructive
        onConfirm={end}
        onClose={() => setAsking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  ring: { alignItems: 'center', gap: spacing.xs },
  sheet: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
});
