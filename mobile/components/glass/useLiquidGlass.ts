import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';

/** Neither Android nor a browser has the material. */
const IS_SUPPORTED = false;

export function useLiquidGlass(): boolean {
  const [isBlurOff] = usePerfDebugFlag('disableGlassBlur');
  return IS_SUPPORTED && !isBlurOff;
}
