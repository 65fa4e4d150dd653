/** The assistant "Ziv" among the people of the chat. */
export const CLAUDE_USER_ID = 'corvanta-assistant';
