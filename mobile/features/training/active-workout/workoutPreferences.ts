import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';

const AUTO_START = 'workout-auto-start-timer';
const AUTO_START_OFFERED = 'workout-auto-start-timer-offered';
const FOCUS_MODE = 'workout-focus-mode-enabled';

/** A new workout's timer runs from its start. */
export const getStoredAutoStartTimerSync = () => peekDeviceItem(AUTO_START) !== 'false';
export const setStoredAutoStartTimer = (isOn: boolean) => keepDeviceItem(AUTO_START, String(isOn));

/** The person was told once that they can choose. */
export const getAutoStartTimerOfferedSync = () => peekDeviceItem(AUTO_START_OFFERED) === 'true';
export const markAutoStartTimerOffered = () => keepDeviceItem(AUTO_START_OFFERED, 'true');

/** The workout shows one exercise at a time instead of a list. */
export const getStoredFocusModeSync = () => peekDeviceItem(FOCUS_MODE) !== 'false';
export const setStoredFocusMode = (isOn: boolean) => keepDeviceItem(FOCUS_MODE, String(isOn));
