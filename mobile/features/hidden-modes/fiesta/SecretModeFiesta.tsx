import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EmojiExplosionView, useEmojiExplosion } from '#/components/bursts/EmojiExplosionView';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { playFiestaSound } from '#/lib/workout-sounds/playFiestaSound';
import { Banner } from './Banner';
import type { BannerStep, FiestaScript, StrobePhase } from './FiestaScript';
import { FlyingSprite, MirrorBallDrop, PopSprite } from './sprites';
import { Strobe } from './Strobe';

interface SecretModeFiestaProps {
  script: FiestaScript;
  /** When it is over, or somebody has pressed it away. */
  onEnd: () => void;
}

/** A party over the whole app. What runs below goes on. */
export function SecretModeFiesta({ script, onEnd }: SecretModeFiestaProps) {
  const { t } = useLocalization();
  const window = useWindowDimensions();
  const isStill = useReducedMotion();
  const { ref, explode } = useEmojiExplosion();
  const [banner, setBanner] = useState<BannerStep | null>(null);
  const [light, setLight] = useState<StrobePhase | null>(null);

  const end = useEffectEvent(onEnd);
  const burst = useEffectEvent(({ place, config }: FiestaScript['bursts'][number]) =>
    explode({ ...config, origin: [place.x * window.width, place.y * window.height] }),
  );
  useEffect(() => {
    const timers: ReturnType<typeof setTimeout>[] = [];
    const plan = <Step extends { at: number }>(steps: readonly Step[], act: (step: Step) => void) => {
      for (const step of steps) timers.push(setTimeout(() => act(step), step.at));
    };
    plan(script.banners, setBanner);
    plan(script.strobePhases, setLight);
    plan(script.sounds, ({ sound, volume }) => void playFiestaSound(sound, volume));
    plan(script.hapticSteps, ({ fire }) => fire());
    plan(script.bursts, (step) => burst(step));
    plan([{ at: script.totalMs }], () => end());
    return () => timers.forEach(clearTimeout);
  }, [script]);

  return (
    <View style={[StyleSheet.absoluteFill, styles.night]}>
      <PressableOpacity accessibilityLabel={t('Close')} onPress={onEnd} style={StyleSheet.absoluteFill}>
        {light && <Strobe {...light} />}
        {!isStill && script.hasMirrorBall && <MirrorBallDrop {...window} />}
        {!isStill && script.flying.map((sprite) => <FlyingSprite key={sprite.delay} {...sprite} />)}
        {script.popping.map((sprite) => (
          <PopSprite key={sprite.delay} {...sprite} />
        ))}
        {banner && <Banner step={banner} />}
      </PressableOpacity>
      <EmojiExplosionView ref={ref} poolSize={120} />
    </View>
  );
}

const styles = StyleSheet.create({ night: { backgroundColor: '#0b0614e6' } });
