/** Browsers follow the device. */
export const isInOldTimeZone = () => false;
