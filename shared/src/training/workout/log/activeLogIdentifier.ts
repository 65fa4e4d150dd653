/** The server accepts this instead of the id of the person's open log. */
export const ACTIVE_LOG_IDENTIFIER = '00000000-0000-0000-0000-000000000000';
