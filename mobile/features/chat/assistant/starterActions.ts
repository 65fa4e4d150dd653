import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '#/components/type/Icon';
import type { ChatMessage } from '../store/ChatState';

interface StarterAction {
  id: string;
  icon: IconName;
  label: Phrase;
  description: Phrase;
  /** What is sent. */
  prompt: Phrase;
}

/** Where a conversation with the assistant can begin. */
export const CLAUDE_STARTER_ACTIONS: readonly StarterAction[] = [
  {
    id: 'meal',
    icon: 'restaurant-outline',
    label: phrase('Log a meal'),
    description: phrase('Tell Ziv what you ate'),
    prompt: phrase('I want to log a meal.'),
  },
  {
    id: 'workout',
    icon: 'barbell-outline',
    label: phrase('What should I train?'),
    description: phrase("Your program, Virad, or a friend's session"),
    prompt: phrase('What should I train today?'),
  },
  {
    id: 'progress',
    icon: 'trending-up-outline',
    label: phrase('Check my progress'),
    description: phrase('Use your real training data'),
    prompt: phrase('How has my training been going lately?'),
  },
  {
    id: 'route',
    icon: 'map-outline',
    label: phrase('Build a route'),
    description: phrase('Create a route near you'),
    prompt: phrase('Help me build a route near me.'),
  },
];

/** Until the person has written something. */
export const shouldShowClaudeStarters = (
  messages: readonly ChatMessage[],
  userId: string,
  isClaude: boolean,
): boolean => isClaude && !messages.some(({ senderId }) => senderId === userId);
