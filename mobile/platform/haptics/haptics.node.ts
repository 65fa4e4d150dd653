export type ImpactWeight = 'light' | 'medium' | 'heavy';
export type NotificationKind = 'success' | 'warning' | 'error';

/** Tests without a screen have no hand to feel anything. */
export const playSelection = () => {};
export const playImpact = (_weight: ImpactWeight) => {};
export const playNotification = (_kind: NotificationKind) => {};
export const tryImpact = async (_weight: ImpactWeight): Promise<void> => {};
export const vibrate = (_pattern: number | readonly number[]) => {};
