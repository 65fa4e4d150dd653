import { useLocalization } from '#/lib/localization/useLocalization';
import { Button } from '../kit/Button';
import { Dialog } from './Dialog';

interface AlertDialogProps {
  open: boolean;
  title: string;
  description?: string | undefined;
  /** Its button and every other way of dismissing it. */
  onClose: () => void;
}

/** A notice with one button. `useAlertDialog` gives its props. */
export function AlertDialog({ onClose, ...props }: AlertDialogProps) {
  const { t } = useLocalization();
  return (
    <Dialog {...props} onDismiss={onClose}>
      <Button flex={1} title={t('OK')} onPress={onClose} />
    </Dialog>
  );
}
