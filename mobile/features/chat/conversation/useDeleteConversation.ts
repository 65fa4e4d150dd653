import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { describeChatFailure } from '../store/chatFailure';
import type { ChatConversation } from '../store/ChatState';
import { deleteConversation } from '../store/conversations';

/** Puts a conversation away, and says so when that fails, though its page is gone by then. */
export function useDeleteConversation() {
  const { t } = useLocalization();
  return ({ id, isBot }: Pick<ChatConversation, 'id' | 'isBot'>) => {
    announce(isBot ? t('Chat cleared') : t('Chat deleted'));
    deleteConversation(id).catch((failure: unknown) =>
      toast.error(isBot ? t("Couldn't clear chat") : t("Couldn't delete chat"), describeChatFailure(failure)),
    );
  };
}
