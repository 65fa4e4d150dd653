import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import type { useStartWorkoutFromTemplate } from './useStartWorkoutFromTemplate';

type Start = Pick<
  ReturnType<typeof useStartWorkoutFromTemplate>,
  'alertInfo' | 'clearAlert' | 'confirmInfo' | 'clearConfirm' | 'handleConfirm'
>;

/** The alerts and questions that may come up when a workout is started. */
export const StartDialogs = ({ alertInfo, clearAlert, confirmInfo, clearConfirm, handleConfirm }: Start) => (
  <>
    <AlertDialog
      open={alertInfo !== null}
      title={alertInfo?.title ?? ''}
      description={alertInfo?.description}
      onClose={clearAlert}
    />
    <ConfirmDialog
      open={confirmInfo !== null}
      title={confirmInfo?.title ?? ''}
      description={confirmInfo?.description}
      confirmText={confirmInfo?.confirmText}
      destructive={confirmInfo?.destructive}
      onConfirm={handleConfirm}
      onClose={clearConfirm}
    />
  </>
);
