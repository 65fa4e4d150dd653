import { createStoredSwitch } from '#/lib/stores/createStoredSwitch';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const setting = createStoredSwitch('mobile-weight-wheel-keyboard', true);

/** Whether the keyboard offers the wheel for weights. */
export const getWeightWheelKeyboardEnabled = () => setting.getSnapshot();
export const setWeightWheelKeyboardEnabled = (isEnabled: boolean) => void setting.set(isEnabled);

export const useWeightWheelKeyboardEnabled = () =>
  [useExternalStore(setting), setWeightWheelKeyboardEnabled] as const;
