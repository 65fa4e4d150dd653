import { useState } from 'react';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { toast } from '#/components/toast/toast';
import { useHandedOver } from '#/hooks/useHandedOver';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { logPushupWorkout } from './logPushupWorkout';
import { PushupCounterView } from './PushupCounterView';
import { pushupTaker } from './pushupTaker';

/** Counts push-ups for a field of the open workout, or as a workout of their own. */
export function PushupCounterScreen() {
  const { t } = useLocalization();
  const goBack = useGoBack();
  const navigation = useRootStackNavigation();
  const take = useHandedOver(pushupTaker);
  const [openedAt] = useState(Date.now);
  const { guard, isBusy: isSaving } = useSubmitGuard();
  const save = (reps: number, allowLeaving: () => void) =>
    guard(async () => {
      if (take) {
        take(reps);
        allowLeaving();
        goBack();
        return;
      }
      try {
        await logPushupWorkout({ reps, startAtMs: openedAt, endAtMs: Date.now() });
        toast.success(t(reps === 1 ? '1 push-up logged' : '{count} push-ups logged', { count: reps }));
        allowLeaving();
        goBack();
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t("Couldn't save your push-ups. Try again."));
      }
    });
  return (
    <PushupCounterView
      isSaving={isSaving}
      onSave={(reps, allowLeaving) => void save(reps, allowLeaving)}
      // Whoever counts for a workout goes back to it.
      onBattle={take ? undefined : () => navigation.replace('PushupStart')}
    />
  );
}
