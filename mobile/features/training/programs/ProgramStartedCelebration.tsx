import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { EmojiBurst, type EmojiBurstHandle } from '#/components/bursts/EmojiBurst';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';

const BURSTS = [
  { afterMs: 120, count: 16, intensity: 1 },
  { afterMs: 360, count: 12, intensity: 0.85 },
];

/** Throws two handfuls of emoji over the screen. */
export function ProgramStartedCelebration() {
  const { width, height } = useWindowDimensions();
  const ground = useRef<EmojiBurstHandle>(null);
  useEffect(() => {
    const timers = BURSTS.map(({ afterMs, ...burst }) =>
      setTimeout(() => ground.current?.burst(burst), afterMs),
    );
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <EmojiBurst
      ref={ground}
      emojis={['💪', '🔥', '🎉', '⚡', '🏆']}
      maxParticles={isLowEndDevice() ? 30 : 60}
      emojiSize={34}
      origin={{ x: width / 2, y: height * 0.62 }}
      gravity={1000}
      initialVelocityY={[620, 1000]}
      initialVelocityX={[-320, 320]}
      scaleRange={[0.5, 1.4]}
      rotationSpeedRange={[-2.5, 2.5]}
      lifetime={2}
      fadeOutAfter={1.1}
    />
  );
}
