/** Marks what this device writes into a session's document, so that it doesn't take its own changes for news. */
export const COLLAB_ORIGIN = 'corvanta.partner-session';
