import type { CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { openCoachingConversation } from './openCoachingConversation';

/** The way to what the two write to each other, for either of them. A second press while it opens does nothing. */
export function useCoachingChat() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { guard, isBusy } = useSubmitGuard();
  const openChat = (relationship: Pick<CoachingRelationship, 'id' | 'conversationId'>) =>
    void guard(() =>
      openCoachingConversation(relationship, (conversationId) =>
        navigation.navigate('ChatConversation', { conversationId }),
      ).catch((failure: unknown) => {
        toast.error(coachingErrorMessage(failure, t('Couldn’t open the conversation.')));
      }),
    );
  return { openChat, isOpening: isBusy };
}
