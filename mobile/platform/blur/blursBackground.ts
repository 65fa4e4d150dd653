/** Android only blurs a view that is named beforehand. For any other background it would draw a plain tint. */
export const BLURS_BACKGROUND = false;
