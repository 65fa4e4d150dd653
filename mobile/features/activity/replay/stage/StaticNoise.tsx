import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { Noise } from '#/platform/noise/Noise';

interface StaticNoiseProps {
  /** Keeps two that show at once from being the same. */
  seedOffset?: number;
}

const FLICKER_MS = 80;

/** The static of a television that finds no picture. */
export function StaticNoise({ seedOffset = 0 }: StaticNoiseProps) {
  const [step, setStep] = useState(0);
  const isShown = !isLowEndDevice();
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setInterval(() => setStep((last) => last + 1), FLICKER_MS);
    return () => clearInterval(timer);
  }, [isShown]);
  if (!isShown) return null;
  return (
    <View style={styles.cover}>
      <View style={styles.noise}>
        <Noise seed={1 + seedOffset + step} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', pointerEvents: 'none' },
  noise: { ...StyleSheet.absoluteFill, opacity: 0.5 },
});
