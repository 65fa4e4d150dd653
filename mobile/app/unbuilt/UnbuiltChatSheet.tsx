import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toggleChatSheet, useChatSheetOpen } from '#/shell/requests/chatToggle';

/** Opened by two quick presses on a workspace's centre button. */
export function UnbuiltChatSheet() {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={useChatSheetOpen()} onClose={toggleChatSheet} title={t('Chat')}>
      <EmptyState
        icon="chatbubbles"
        title={t("This part isn't ready yet")}
        message={t('Your conversations with friends and squads.')}
      />
    </BottomSheet>
  );
}
