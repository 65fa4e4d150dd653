import { useLocalization } from '#/lib/localization/useLocalization';
import { Button } from '../kit/Button';
import { Dialog } from './Dialog';
import type { AlertInfo } from './useAlertDialog';

interface AlertDialogProps extends Omit<AlertInfo, 'onClose'> {
  open: boolean;
  /** Its button and every other way of dismissing it. */
  onClose: () => void;
}

/** A notice with one button, or two. `useAlertDialog` gives its props. */
export function AlertDialog({ action, onClose, ...props }: AlertDialogProps) {
  const { t } = useLocalization();
  return (
    <Dialog {...props} onDismiss={onClose}>
      <Button flex={1} variant={action ? 'secondary' : 'primary'} title={t('OK')} onPress={onClose} />
      {action && (
        <Button
          flex={1}
          title={action.label}
          onPress={() => {
            onClose();
            void action.onPress();
          }}
        />
      )}
    </Dialog>
  );
}
