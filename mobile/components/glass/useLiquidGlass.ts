import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';

/** Only Apple's phones have this material. */
const IS_SUPPORTED = false;

export function useLiquidGlass(): boolean {
  const [isBlurOff] = usePerfDebugFlag('disableGlassBlur');
  return IS_SUPPORTED && !isBlurOff;
}
