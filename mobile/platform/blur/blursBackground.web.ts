/** Whether a blur view blurs what lies behind it. */
export const BLURS_BACKGROUND = true;
