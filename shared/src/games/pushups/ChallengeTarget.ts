/** Who is challenged: a person, a squad, or everybody in a conversation. */
export interface ChallengeTarget {
  targetUserId?: string | undefined;
  squadId?: string | undefined;
  conversationId?: string | undefined;
  /** What they are called. */
  label?: string | undefined;
}
