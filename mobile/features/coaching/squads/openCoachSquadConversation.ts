/** Opens what a squad's members write to each other. */
export async function openCoachSquadConversation(
  squadId: string,
  accountId: string,
  goToChat: (conversationId: string) => void,
): Promise<void> {
  // The chat comes with the first conversation that somebody opens.
  const [{ openSquadChannel }, { setMyGuid }] = await Promise.all([
    import('#/features/chat/store/conversations'),
    import('#/features/chat/store/chatStore'),
  ]);
  setMyGuid(accountId);
  goToChat(await openSquadChannel(squadId));
}
