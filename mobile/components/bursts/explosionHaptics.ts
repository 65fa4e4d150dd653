import type { ExplosionConfig, HapticStrength } from '@corvanta/shared/src/utils/bursts/explosion';
import { tryImpact, vibrate } from '#/platform/haptics/haptics';

const PAUSE_MS = 40;

type Felt = Pick<
  ExplosionConfig,
  'haptics' | 'hapticStyle' | 'hapticPattern' | 'vibrationFallback' | 'vibrationDuration' | 'vibrationPattern'
>;

/** Lets an explosion be felt: as one impact, or as several in a row. Older phones only vibrate. */
export async function triggerExplosionHaptics({
  haptics: isFelt,
  hapticStyle,
  hapticPattern,
  ...felt
}: Felt) {
  if (!isFelt) return;
  const steps: readonly HapticStrength[] = hapticPattern.length > 0 ? hapticPattern : [hapticStyle];
  try {
    for (const [index, strength] of steps.entries()) {
      if (index > 0) await new Promise((resolve) => void setTimeout(resolve, PAUSE_MS));
      await tryImpact(strength);
    }
  } catch {
    if (!felt.vibrationFallback) return;
    vibrate(felt.vibrationPattern.length > 0 ? felt.vibrationPattern : felt.vibrationDuration);
  }
}
