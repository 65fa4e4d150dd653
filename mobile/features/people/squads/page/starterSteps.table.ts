import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { SquadStarterId } from '@corvanta/shared/src/people/squads/squadStarter';
import type { IconName } from '#/components/type/Icon';

export const STARTER_STEPS: Record<SquadStarterId, { icon: IconName; title: Phrase }> = {
  chat: { icon: 'chatbubble-outline', title: phrase('Say hello in the chat') },
  workout: { icon: 'barbell-outline', title: phrase('Log your first workout') },
  'high-five': { icon: 'hand-left-outline', title: phrase('High-five somebody') },
  invite: { icon: 'person-add-outline', title: phrase('Bring a friend') },
  meal: { icon: 'restaurant-outline', title: phrase('Log a meal') },
};
