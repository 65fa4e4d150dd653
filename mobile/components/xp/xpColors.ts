/** What experience points are drawn in, in every theme. */
export const XP_FOIL = '#10B981';
export const XP_INK = '#022C22';
