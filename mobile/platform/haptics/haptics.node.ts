/** Tests without a screen have no hand to feel anything. */
export const playSelection = () => {};
export const playImpact = () => {};
export const playNotification = () => {};
