import { phrase } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import { createSlot } from '#/lib/stores/createSlot';
import type { ChatConversation } from './ChatState';
import { CURRENT_USER_ID } from './chatStore';

/** Whom the person coaches, and who coaches them. Until there is coaching, nobody. */
export interface CoachStanding {
  isCoach: boolean;
  coachSquadIds: readonly string[];
  /** As the chat knows them. */
  clientUserIds: readonly string[];
  /** Clients that were made up to try coaching with. */
  roster: readonly { client: { userId: string }; demoKey?: string | null }[] | undefined;
  ownCoachUserId: string | null;
}

export const coachStanding = createSlot<CoachStanding>({
  isCoach: false,
  coachSquadIds: [],
  clientUserIds: [],
  roster: undefined,
  ownCoachUserId: null,
});

/** Voice messages and films go from coaches to their clients and squads. */
export function canSendChatMedia({
  isCoach,
  conversation,
  coachSquadIds,
  clientUserIds,
}: Omit<CoachStanding, 'roster' | 'ownCoachUserId'> & {
  conversation: ChatConversation | undefined;
}): boolean {
  if (!isCoach || !conversation || conversation.isBot) return false;
  const { squadId, kind, memberIds } = conversation;
  if (squadId) return coachSquadIds.includes(squadId);
  const [other, ...more] = memberIds.filter((id) => id !== CURRENT_USER_ID);
  return (
    kind === 'dm' &&
    memberIds.includes(CURRENT_USER_ID) &&
    other !== undefined &&
    more.length === 0 &&
    clientUserIds.includes(other)
  );
}

const DEMO_CLIENT = phrase('Demo client');

/** The line below the name of whom one talks to. */
export function directChatHandleLine({
  username,
  otherUserId,
  isCoach,
  roster,
}: Pick<CoachStanding, 'isCoach' | 'roster'> & { username: string; otherUserId: string }): string {
  const isDemo = roster
    ? roster.some(({ client, demoKey }) => client.userId === otherUserId && Boolean(demoKey))
    : username.startsWith('demo.');
  if (isCoach && isDemo) return getT()(DEMO_CLIENT);
  return username && `@${username}`;
}
