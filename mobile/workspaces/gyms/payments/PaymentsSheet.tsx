import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { OwingMember } from '@corvanta/shared/src/gyms/offers/MyGymBilling';
import { useRef } from 'react';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LivePaymentsCard } from './LivePaymentsCard';

interface PaymentsSheetProps {
  org: LiveOrg;
  visible: boolean;
  onClose: () => void;
  /** Shows whose membership is past due. */
  onPastDue: () => void;
  /** Opens the file of somebody who owes a fee. */
  onMember: (member: OwingMember) => void;
}

export function PaymentsSheet({ org, visible, onClose, onPastDue, onMember }: PaymentsSheetProps) {
  const { t } = useLocalization();
  // Another sheet opens once this one is gone.
  const chosen = useRef<OwingMember | null>(null);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={() => {
        if (chosen.current) onMember(chosen.current);
        chosen.current = null;
      }}
      title={t('Payments')}
      showCloseButton
      keyboardAvoiding
    >
      <LivePaymentsCard
        org={org}
        onPastDue={() => {
          onClose();
          onPastDue();
        }}
        onMember={(member) => {
          chosen.current = member;
          onClose();
        }}
      />
    </BottomSheet>
  );
}
