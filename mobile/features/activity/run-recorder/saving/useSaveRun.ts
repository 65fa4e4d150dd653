import type { RecordedRun } from '@corvanta/shared/src/activity/RecordedRun';
import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { toRecordedRun } from '@corvanta/shared/src/activity/recording/toRecordedRun';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { endRunRecording } from '../../recording/runTracker';
import { addRecordedRun, syncRecordedRun } from '#/features/activity/finished-recordings/recordedRuns';

/** Keeps a finished recording, which is sent when there is a connection. */
export function useSaveRun(onSaved: (run: RecordedRun) => void) {
  const { t } = useLocalization();
  const { guard, isBusy: isSaving } = useSubmitGuard();
  const save = (draft: RunTrackingDraft) =>
    guard(async () => {
      try {
        const run = await addRecordedRun(toRecordedRun(draft, Date.now()));
        void syncRecordedRun(run);
        onSaved(run);
        // Only now, since the device has the run.
        await endRunRecording();
      } catch (error) {
        reporter.captureException(error, { tags: { feature: 'run-recorder' } });
        toast.error(t('Your recording could not be saved'), t('It is still here. Please try again.'));
      }
    });
  return { save, isSaving };
}
