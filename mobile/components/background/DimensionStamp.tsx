import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { ThemeChrome } from '../theme/themeTypes';
import { decodeLabel } from './decodeLabel';

interface DimensionStampProps {
  label: string;
  stamp: Pick<ThemeChrome['dimensionStamp'], 'color' | 'opacity'>;
  animate: boolean;
  bottom: number;
}

const TICK_MS = 120;
const TICKS = 5;

/** Says which dimension a screen lies in. */
export const DimensionStamp = ({ label, stamp, animate, bottom }: DimensionStampProps) => (
  <Text aria-hidden style={[styles.stamp, { bottom, color: stamp.color, opacity: stamp.opacity }]}>
    {animate ? <DecodingText key={label} label={label} /> : label}
  </Text>
);

function DecodingText({ label }: { label: string }) {
  const [text, setText] = useState('');
  useEffect(() => {
    let tick = 0;
    const timer = setInterval(() => {
      tick += 1;
      setText(decodeLabel(label, tick / TICKS, Math.random));
      if (tick === TICKS) clearInterval(timer);
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [label]);
  return text;
}

const styles = StyleSheet.create({
  stamp: {
    position: 'absolute',
    right: 16,
    fontFamily: 'CV-Creepster',
    fontSize: 11,
    letterSpacing: 2,
    pointerEvents: 'none',
  },
});
