import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LivePaymentsCard } from './LivePaymentsCard';

interface PaymentsSheetProps {
  org: LiveOrg;
  visible: boolean;
  onClose: () => void;
  /** Shows whose membership is past due. */
  onPastDue: () => void;
}

export function PaymentsSheet({ org, visible, onClose, onPastDue }: PaymentsSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Payments')} showCloseButton keyboardAvoiding>
      <LivePaymentsCard
        org={org}
        onPastDue={() => {
          onClose();
          onPastDue();
        }}
      />
    </BottomSheet>
  );
}
