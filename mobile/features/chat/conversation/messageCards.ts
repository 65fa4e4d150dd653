import type { ReactNode } from 'react';
import { createSlot } from '#/lib/stores/createSlot';
import type { ChatMessage } from '../store/ChatState';

export interface MessageCardProps {
  message: ChatMessage;
  /** The person has written something since: a choice can't be made again. */
  choiceAnswered: boolean;
  onSubmitChoice: (text: string) => void;
}

export interface AssistantsConversation {
  conversationId: string;
  /** Nobody has written in it yet. */
  isEmpty: boolean;
}

/** What the assistant adds to its conversation. Empty until the assistant is there. */
export const messageCards = createSlot<{
  /** The cards below a message. */
  draw?: (props: MessageCardProps) => ReactNode;
  /** What stands below all messages: ways to begin, the assistant at work, or another try. */
  drawBelow?: (props: AssistantsConversation) => ReactNode;
}>({});
