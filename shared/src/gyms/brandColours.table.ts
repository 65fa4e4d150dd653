/** For gyms that have no colour of their own yet. Text reads well on all of them. */
export const BRAND_COLORS = [
  '#0F766E',
  '#18181B',
  '#FACC15',
  '#B91C1C',
  '#1D4ED8',
  '#15803D',
  '#6D28D9',
  '#FDBA74',
] as const;
