/** Nobody does more in one go. What others are shown of somebody's records is added up from them. */
export const MOST_SECONDS = 30 * 24 * 3600;
export const MOST_METRES = 20_000_000;
