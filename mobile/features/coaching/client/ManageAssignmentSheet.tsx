import { updateCoachingAssignment } from '@corvanta/shared/src/api/client/updateCoachingAssignment.generated';
import { COACHING_CONFIRM, COACHING_TOASTS } from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { DateRow } from '../data/DateRow';

interface ManageAssignmentSheetProps {
  clientId: string;
  clientName: string;
  assignment: CoachingAssignment | null;
  /** The client's. */
  today: string;
  /** Runs once a change is stored. */
  onChanged: () => void;
  onClose: () => void;
  onViewRunPlan?: ((assignment: CoachingAssignment) => void) | undefined;
}

/** What a coach does with a plan that a client has: edit it, move it, or take it back. */
export function ManageAssignmentSheet({ assignment, onClose, ...props }: ManageAssignmentSheetProps) {
  const [last, setLast] = useState(assignment);
  if (assignment && assignment !== last) setLast(assignment);
  return (
    <BottomSheet visible={assignment !== null} onClose={onClose} title={last?.title} showCloseButton>
      {last && <Manage key={last.id} assignment={last} {...props} />}
    </BottomSheet>
  );
}

type ManageProps = Omit<ManageAssignmentSheetProps, 'assignment' | 'onClose'> & {
  assignment: CoachingAssignment;
};

function Manage({ clientId, clientName, assignment, today, onChanged, onViewRunPlan }: ManageProps) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const navigation = useRootStackNavigation();
  const { id, kind, title, assignedId, notes } = assignment;
  const { guard, isBusy } = useSubmitGuard();
  const [startDate, setStartDate] = useState(assignment.startDate ?? today);
  const [isPicking, setPicking] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  const copy = COACHING_CONFIRM.removeAssignment(title, clientName);

  const change = (changes: object, done: string, fallback: string) =>
    guard(async () => {
      try {
        await updateCoachingAssignment(clientId, id, changes);
        haptics.success();
        toast.success(done);
        onChanged();
        leave();
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, fallback));
      }
    });
  const edit = () => {
    leave();
    if (kind === 'PROGRAM')
      navigation.navigate('EditProgram', { programId: assignedId, coachingClientId: clientId });
    else navigation.navigate('EditWorkout', { workoutId: assignedId, coachingClientId: clientId });
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {notes && <Text color="textSecondary">{notes}</Text>}
      <Button
        variant="secondary"
        icon="eye-outline"
        title={t('View it')}
        onPress={() => {
          leave();
          if (kind === 'MEAL_PLAN')
            navigation.navigate('CoachMealPlan', { clientId, mealPlanId: assignedId });
          else if (kind === 'RUN_PLAN' && onViewRunPlan) onViewRunPlan(assignment);
          else navigation.navigate('CoachClientPreview', { clientId, tab: 'WorkoutTab' });
        }}
      />
      {(kind === 'PROGRAM' || kind === 'WORKOUT') && (
        <Button
          variant="secondary"
          icon="create-outline"
          title={kind === 'PROGRAM' ? t('Edit {name}’s program', { name: clientName }) : t('Edit workout')}
          onPress={edit}
        />
      )}
      <DateRow
        label={t('First day')}
        value={startDate}
        minDate={today}
        isOpen={isPicking}
        onToggle={() => setPicking(!isPicking)}
        onChange={(day) => {
          setStartDate(day);
          setPicking(false);
        }}
      />
      {startDate !== (assignment.startDate ?? today) && (
        <Button
          title={t('Move the start')}
          loading={isBusy}
          onPress={() =>
            change(
              { startDate },
              t(COACHING_TOASTS.rescheduled(title)),
              t('Couldn’t move the start date. Try again.'),
            )
          }
        />
      )}
      <Button
        variant="outline"
        textColor="error"
        icon="trash-outline"
        title={t('Remove')}
        disabled={isBusy}
        onPress={() => setRemoving(true)}
      />
      <ConfirmDialog
        open={isRemoving}
        title={t(copy.title)}
        description={t(copy.body)}
        confirmText={t(copy.confirm)}
        destructive
        onConfirm={() => {
          setRemoving(false);
          return change({ status: 'CANCELLED' }, t(copy.done), t('Couldn’t remove it. Try again.'));
        }}
        onClose={() => setRemoving(false)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.md, padding: spacing.lg, paddingBottom: spacing.xl },
});
