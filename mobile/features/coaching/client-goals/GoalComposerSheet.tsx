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
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { IconPickerSheet } from '#/features/goals/goal-look/IconPickerSheet';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { TextAction } from '../client-profile/SheetParts';
import { coachingErrorMessage } from '../data/coachingErrorMessage';
import { useCoachDraft } from '../drafts/useCoachDraft';
import { GoalFields } from './GoalFields';
import { formOfDraft, readGoalDraft } from './goalDraft';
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
  const { guard, isBusy } = useSubmitGuard();
  const { draft, setDraft } = useCoachDraft(`goal:${clientId}:${goal?.id ?? 'new'}`, readGoalDraft);
  const [problem, setProblem] = useState<string | null>(null);
  const [isArchiving, setArchiving] = useState(false);
  const [icons, setIcons] = useState<'waiting' | 'open' | null>(null);
  const begun = goal ? goalFormFromGoal(goal, measurementSystem) : emptyGoalForm(clientDay);
  const form = formOfDraft(draft, begun);

  const change = (changes: Partial<CoachingGoalForm>) => {
    setProblem(null);
    setDraft((current) => ({
      goalId: current?.goalId ?? goal?.id ?? createUuidV4(),
      wasSent: current?.wasSent ?? false,
      base: begun,
      form: { ...formOfDraft(current, begun), ...changes },
    }));
  };
  const fail = (message: string) => {
    haptics.error();
    setProblem(message);
  };
  const finish = (message: string, hasMore = false) => {
    if (!hasMore) setDraft(null);
    haptics.success();
    toast.success(message);
    onSaved();
    if (!hasMore) onClose();
  };

  const save = () =>
    guard(async () => {
      const wrong = validateGoalForm(form, measurementSystem);
      if (wrong) {
        fail(t(wrong));
        return;
      }
      const request = buildGoalRequest(form, measurementSystem, goal, t);
      const goalId = draft?.goalId ?? goal?.id ?? createUuidV4();
      try {
        if (!goal) {
          setDraft({ goalId, base: begun, form, wasSent: true });
          await createCoachingGoal(clientId, { ...request, goalId });
        }
        // An earlier try may have arrived, with what was written then.
        if (goal || draft?.wasSent) await updateCoachingGoal(clientId, goalId, request);
        let hasMore = false;
        setDraft((current) => {
          // What was typed meanwhile is a change of the saved goal.
          hasMore = current !== null && !isAlike(current.form, form);
          return current && hasMore ? { ...current, base: form } : null;
        });
        finish(t(goal ? COACHING_TOASTS.goalUpdated : COACHING_TOASTS.goalAdded), hasMore);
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
            {draft && <TextAction label={t('Discard my changes')} onPress={() => setDraft(null)} />}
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
            {problem && (
              <Text accessibilityRole="alert" color="error" align="center">
                {problem}
              </Text>
            )}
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
