import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnboardingMotion } from '../kit/onboardingMotion';
import { CelestialBurst } from './horoscope/CelestialBurst';
import { Reading } from './horoscope/Reading';
import { SkyDust } from './horoscope/SkyDust';

interface HoroscopeTrailProps {
  /** What the stars are asked about: another date is another reading. Null while there is none. */
  birthDate: string | null;
}

const HEIGHT = 196;
/** So long the stars think about it. */
const SUSPENSE_MS = 1300;

/** Reads the stars of a birthday. They always say the same. */
export function HoroscopeTrail({ birthDate }: HoroscopeTrailProps) {
  const { reducedMotion } = useOnboardingMotion();
  const [width, setWidth] = useState(0);
  const [read, setRead] = useState<string | null>(null);
  const isRead = birthDate !== null && read === birthDate;
  useEffect(() => {
    const timer = setTimeout(() => setRead(birthDate), SUSPENSE_MS);
    return () => clearTimeout(timer);
  }, [birthDate]);
  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)} style={styles.panel}>
      <LinearGradient colors={['#1E1B4B', '#312E81', '#4C1D95']} style={StyleSheet.absoluteFill} />
      <SkyDust width={width} reducedMotion={reducedMotion} />
      {birthDate !== null && width > 0 && (
        <Reading key={birthDate} punchline={isRead} width={width} reducedMotion={reducedMotion} />
      )}
      {width > 0 && <CelestialBurst width={width} height={HEIGHT} fire={isRead} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { height: HEIGHT, justifyContent: 'center', borderRadius: 20, overflow: 'hidden' },
});
