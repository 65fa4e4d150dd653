import { useEffect, useRef } from 'react';
import { EmojiBurst, type EmojiBurstHandle } from '#/components/bursts/EmojiBurst';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { useOnboardingMotion } from '../../kit/onboardingMotion';

interface CelestialBurstProps {
  width: number;
  height: number;
  /** The burst is due. */
  fire: boolean;
}

const BURSTS = [
  { after: 120, count: 18, intensity: 1 },
  { after: 380, count: 12, intensity: 0.85 },
];

/** Throws stars and muscles over the panel. */
export function CelestialBurst({ width, height, fire }: CelestialBurstProps) {
  const { reducedMotion } = useOnboardingMotion();
  const canvas = useRef<EmojiBurstHandle>(null);
  useEffect(() => {
    if (!fire || reducedMotion) return;
    const timers = BURSTS.map(({ after, ...burst }) => setTimeout(() => canvas.current?.burst(burst), after));
    return () => {
      for (const timer of timers) clearTimeout(timer);
    };
  }, [fire, reducedMotion]);
  return (
    <EmojiBurst
      ref={canvas}
      emojis={['✨', '💪', '🌟', '🔮', '⭐']}
      maxParticles={isLowEndDevice() ? 24 : 48}
      particlesPerBurst={18}
      emojiSize={28}
      origin={{ x: width / 2, y: height * 0.82 }}
      gravity={900}
      initialVelocityY={[520, 820]}
      initialVelocityX={[-280, 280]}
      scaleRange={[0.5, 1.2]}
      rotationSpeedRange={[-2.5, 2.5]}
      lifetime={2}
      fadeOutAfter={1.1}
    />
  );
}
