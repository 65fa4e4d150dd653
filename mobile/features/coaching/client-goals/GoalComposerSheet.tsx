import { archiveCoachingGoal } from '@corvanta/shared/src/api/client/archiveCoachingGoal.generated';
import { createCoachingGoal } from '@corvanta/shared/src/api/client/createCoachingGoal.generated';
import { updateCoachingGoal } from '@corvanta/shared/src/api/client/updateCoachingGoal.generated';
import type { CoachingGoal } from '@corvanta/shared/src/coaching/goals/CoachingGoal';
import { COACHING_CONFIRM, COACHING_TOASTS } from '@corvanta/shared/src/coaching/coachingCopy';
import {
  buildGoalRequest,
  type CoachingGoalForm,
  emptyGoalForm,
  goalFormFromGoal,
  validateGoalForm,
} from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { coachingGoalIconKindEnum } from '@corvanta/shared/src/api/valueSets/coachingGoalIconKindEnum.generated';
import { defaultGoalAccent } from '@corvanta/shared/src/coaching/goals/goalMetrics';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useDraft } from '#/components/draft/useDraft';
import { Problem } from '#/components/feedback/Problem';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { IconPickerSheet } from '#/features/goals/goal-look/IconPickerSheet';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { TextAction } from '../client-profile/SheetParts';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { GoalFields } from './GoalFields';
import { SheetHandoff } from './SheetHandoff';

interface GoalComposerSheetProps {
  visible: boolean;
  clientId: string;
  /** Today where the client is. */
  clientDay: string;
  /** Without it a new one is made. */
  goal?: CoachingGoal | undefined;
  onSaved: () => void;
  onClose: () => void;
}

/** Sets a goal for a client, changes it, or takes it away. */
export function GoalComposerSheet({
  visible,
  clientId,
  clientDay,
  goal,
  onSaved,
  onClose,
}: GoalComposerSheetProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const [added, setAdded] = useState<CoachingGoal>();
  const known = goal ?? added;
  const {
    fields: form,
    change: changeForm,
    forget,
    isChanged,
    draftId,
  } = useDraft(
    `client:${clientId}:goal:${goal?.id ?? 'new'}`,
    known ? goalFormFromGoal(known, measurementSystem) : emptyGoalForm(clientDay),
    { isQuiet: true },
  );
  const { guard, isBusy } = useSubmitGuard(draftId);
  const [problem, setProblem] = useState<string | null>(null);
  const [isArchiving, setArchiving] = useState(false);
  const [icons, setIcons] = useState<'waiting' | 'open' | null>(null);

  const change = (changes: Partial<CoachingGoalForm>) => {
    setProblem(null);
    changeForm(changes);
  };
  const fail = (message: string) => {
    haptics.error();
    setProblem(message);
  };
  const finish = (message: string, saved?: CoachingGoal) => {
    const isDone = forget();
    setAdded(isDone ? undefined : saved);
    haptics.success();
    toast.success(message);
    onSaved();
    if (isDone) onClose();
  };

  const save = () =>
    guard(async () => {
      const wrong = validateGoalForm(form, measurementSystem);
      if (wrong) {
        fail(t(wrong));
        return;
      }
      const request = buildGoalRequest(form, measurementSystem, known, t);
      try {
        const { data } = known
          ? await updateCoachingGoal(clientId, known.id, request)
          : await createCoachingGoal(clientId, { ...request, goalId: draftId });
        finish(t(known ? COACHING_TOASTS.goalUpdated : COACHING_TOASTS.goalAdded), data);
      } catch (failure) {
        fail(coachingErrorMessage(failure, t('Couldn’t save the goal. Try again.')));
      }
    });

  const copy = COACHING_CONFIRM.archiveGoal(goal?.name ?? '');
  const archive = () =>
    guard(async (once) => {
      if (!goal) return;
      setArchiving(false);
      try {
        await archiveCoachingGoal(clientId, goal.id, { once });
        finish(t(copy.done));
      } catch (failure) {
        fail(coachingErrorMessage(failure, t('Couldn’t archive the goal. Try again.')));
      }
    });

  const accent = form.accentColor ?? defaultGoalAccent(form.metric);
  return (
    <>
      <BottomSheet
        visible={visible && icons === null}
        onClose={onClose}
        title={goal ? t('Edit goal') : t('New goal')}
        showCloseButton
        keyboardAvoiding
        deferContent
      >
        <View style={styles.sheet}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
            <GoalFields form={form} onChange={change} onPickIcon={() => setIcons('waiting')} />
            {isChanged && <TextAction label={t('Discard my changes')} onPress={forget} />}
            {goal && (
              <Button
                variant="outline"
                icon="archive-outline"
                title={t('Archive goal')}
                onPress={() => setArchiving(true)}
              />
            )}
          </ScrollView>
          <View style={styles.footer}>
            {problem && <Problem align="center">{problem}</Problem>}
            <Button size="lg" title={goal ? t('Save') : t('Add goal')} loading={isBusy} onPress={save} />
          </View>
        </View>
      </BottomSheet>
      <SheetHandoff active={icons === 'waiting'} onSettled={() => setIcons('open')} />
      <IconPickerSheet
        visible={icons === 'open'}
        onClose={() => setIcons(null)}
        accent={accent}
        onSelect={({ iconKind, iconValue }) => {
          const kind = Object.values(coachingGoalIconKindEnum).find((one) => one === iconKind);
          if (kind) change({ icon: { kind, value: iconValue } });
        }}
      />
      <ConfirmDialog
        open={isArchiving}
        title={t(copy.title)}
        description={t(copy.body)}
        confirmText={t(copy.confirm)}
        destructive
        onConfirm={archive}
        onClose={() => setArchiving(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  page: { gap: spacing.xl, padding: spacing.lg },
  footer: {
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    paddingBottom: spacing.lg,
  },
});
