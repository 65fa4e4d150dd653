import { useLocalization } from '#/lib/localization/useLocalization';
import { Button } from '../kit/Button';
import type { IconName } from '../type/Icon';
import { Dialog } from './Dialog';

interface ConfirmDialogProps {
  open: boolean;
  title: string;
  description?: string | undefined;
  confirmText?: string | undefined;
  confirmIcon?: IconName | undefined;
  cancelText?: string | undefined;
  /** Gives the confirm button the danger colour. */
  destructive?: boolean | undefined;
  onConfirm: () => unknown;
  /** The cancel button and every other way of dismissing it. The owner closes the dialog after either answer. */
  onClose: () => void;
}

/** A question with two buttons. */
export function ConfirmDialog({
  confirmText,
  confirmIcon,
  cancelText,
  destructive = false,
  onConfirm,
  onClose,
  ...props
}: ConfirmDialogProps) {
  const { t } = useLocalization();
  return (
    <Dialog {...props} onDismiss={onClose}>
      <Button flex={1} variant="secondary" title={cancelText ?? t('Cancel')} onPress={onClose} />
      <Button
        flex={1}
        variant={destructive ? 'danger' : 'primary'}
        title={confirmText ?? t('Confirm')}
        icon={confirmIcon}
        onPress={onConfirm}
      />
    </Dialog>
  );
}
