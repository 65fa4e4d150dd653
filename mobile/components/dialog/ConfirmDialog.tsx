import { clamp } from '@corvanta/shared/src/utils/clamp';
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

/** The longer answer gets more of the width, so that it stays on one line. */
const shareFor = (answer: string) => clamp(answer.length, 10, 13);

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
  const [no, yes] = [cancelText ?? t('Cancel'), confirmText ?? t('Confirm')];
  return (
    <Dialog {...props} onDismiss={onClose}>
      <Button flex={shareFor(no)} variant="secondary" title={no} onPress={onClose} />
      <Button
        flex={shareFor(yes)}
        variant={destructive ? 'danger' : 'primary'}
        title={yes}
        icon={confirmIcon}
        onPress={onConfirm}
      />
    </Dialog>
  );
}
