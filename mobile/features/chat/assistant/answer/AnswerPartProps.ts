import type { AnswerElement } from '@corvanta/shared/src/chat/answerCard';
import type { ReactNode } from 'react';

/** What each part of an answer card is drawn from. */
export interface AnswerPartProps {
  props: AnswerElement['props'];
  children?: ReactNode;
}
