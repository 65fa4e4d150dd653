/** Stands for the person's open log wherever the server takes a workout's id. */
export const ACTIVE_LOG_IDENTIFIER = '00000000-0000-0000-0000-000000000000';
