import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { routePlanner } from '#/features/activity/routes/routePlanner';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import {
  type AssistantsConversation,
  messageCards,
  type MessageCardProps,
} from '../conversation/messageCards';
import { claudeReplies } from '../store/claudeReplies';
import { prefetchClaudeLocation } from './assistantLocation';
import { askZiv } from './askZiv';
import { clearClaudeReply, followClaudeReply } from './followReplies';
import { prepareQuestion } from './prepareQuestion';
import { reconcileClaudeActivity } from './waitingMessages';

// Charts and pictures of foods come along with them.
const MessageExtras = createLazyPart<MessageCardProps>(
  async () => (await import('./MessageExtras')).MessageExtras,
);
const BelowMessages = createLazyPart<AssistantsConversation>(
  async () => (await import('./BelowMessages')).BelowMessages,
);

const hasExtras = ({ message }: MessageCardProps) =>
  !message.deletedForEveryone && (message.answerCard != null || (message.cards?.length ?? 0) > 0);

/** Gives the chat its assistant. */
export function AssistantHost() {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    const fills = [
      claudeReplies.fill({
        reconcileClaudeActivity,
        followClaudeReply,
        clearClaudeReply,
        prefetchClaudeLocation,
        prepareQuestion,
      }),
      messageCards.fill({
        // A row of the list is used for other messages, too, and their choices are not this one's.
        draw: (props) => hasExtras(props) && <MessageExtras key={props.message.id} {...props} />,
        drawBelow: (props) => <BelowMessages {...props} />,
      }),
      routePlanner.fill({ plan: (wish) => void askZiv(wish, navigation) }),
    ];
    return () => fills.forEach((empty) => empty());
  }, [navigation]);
  return null;
}
