import type { MessageCardProps } from '../conversation/messageCards';
import { useChatLook } from '../conversation/useChatLook';
import { ZivAnswerCard } from './answer/ZivAnswerCard';
import { ChatInfoCards } from './cards/ChatInfoCards';

interface MessageExtrasProps extends Omit<MessageCardProps, 'message'> {
  message: Pick<MessageCardProps['message'], 'answerCard' | 'cards'>;
}

/** All that the assistant shows with a message. */
export function MessageExtras({ message, choiceAnswered, onSubmitChoice }: MessageExtrasProps) {
  const { ink } = useChatLook();
  const { cards = [], answerCard } = message;
  return (
    <>
      {answerCard != null && <ZivAnswerCard spec={answerCard} accent={ink} />}
      {cards.length > 0 && (
        <ChatInfoCards
          cards={cards}
          accent={ink}
          choiceAnswered={choiceAnswered}
          onSubmitChoice={onSubmitChoice}
        />
      )}
    </>
  );
}
