/** Android blurs only a view that is named beforehand, not whatever lies behind: it would draw a mere tint. */
export const BLURS_BACKGROUND = false;
