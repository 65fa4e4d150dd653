/** For buttons within the cards of gyms. */
export const COMPACT_BUTTON = { minHeight: 44, paddingVertical: 8, paddingHorizontal: 14 } as const;
