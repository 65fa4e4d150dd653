import {
  type PartnerSheetLayout,
  resolvePartnerSheetLayout,
} from '@corvanta/shared/src/training/partner-session/sessionRules';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { partnerStore } from './partnerSessionState';
import { PartnerConnectView } from './sheet/PartnerConnectView';
import { PeekExplainer } from './sheet/PeekExplainer';
import { useStorePartners } from './storeHooks';
import { usePartnerPresence } from './usePartnerPresence';

interface PartnerSessionSheetProps {
  visible: boolean;
  onClose: () => void;
  hasActiveWorkout: boolean;
  initialJoinCode?: string | undefined;
  initialMode?: 'choose' | 'join' | undefined;
}

/** Where people invite others to their workout, and join theirs. */
export function PartnerSessionSheet({
  visible,
  onClose,
  hasActiveWorkout,
  initialJoinCode = '',
  initialMode = 'choose',
}: PartnerSessionSheetProps) {
  const { t } = useLocalization();
  const { session } = usePartnerPresence();
  const partners = useStorePartners(partnerStore);
  const joinIntent = initialJoinCode !== '' || initialMode === 'join';
  const now = resolvePartnerSheetLayout({
    hasActiveWorkout,
    joinIntent,
    role: session?.role ?? null,
    activePartnerCount: partners.filter(({ status }) => status !== 'left').length,
  });
  // What somebody looks at stays in its place, also when a friend comes meanwhile.
  const [opening, setOpening] = useState<Opening>({ layout: now, count: 0, wasVisible: visible });
  if (opening.wasVisible !== visible) {
    setOpening(
      visible
        ? { layout: now, count: opening.count + 1, wasVisible: true }
        : { ...opening, wasVisible: false },
    );
  }
  const { layout, count } = opening;
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Train together')}
      maxHeight={0.92}
      keyboardAvoiding
      showDragHandle
      showCloseButton
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <PartnerConnectView
          key={count}
          layout={layout}
          initialCode={initialJoinCode}
          showHostHint={layout === 'join' && !joinIntent && !hasActiveWorkout}
        />
        <PeekExplainer />
      </ScrollView>
    </BottomSheet>
  );
}

interface Opening {
  layout: PartnerSheetLayout;
  count: number;
  wasVisible: boolean;
}

const styles = StyleSheet.create({ content: { gap: spacing.xl, padding: spacing.lg } });
