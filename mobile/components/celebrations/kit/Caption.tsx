import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { StyleSheet, Text } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { Actor } from './Actor';
import { easeOut, span } from './motion';

interface CaptionProps {
  info: CelebrationInfo;
  clock: SharedValue<number>;
  /** When it rises into its place. */
  atMs: number;
  top: number;
}

/** The words of a celebration: what was reached, and a line to go on with. */
export const Caption = ({ info, clock, atMs, top }: CaptionProps) => (
  <Actor
    clock={clock}
    style={[styles.caption, { top }]}
    pose={(ms) => {
      'worklet';
      const shown = easeOut(span(ms, atMs, atMs + 420));
      return { opacity: shown, transform: [{ translateY: (1 - shown) * 18 }] };
    }}
  >
    <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.headline}>
      {info.headline}
    </Text>
    <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.subline}>
      {info.subline}
    </Text>
  </Actor>
);

/** Sparks, stones and rings fly behind the words. */
const shadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 8,
};

const styles = StyleSheet.create({
  caption: { left: 24, right: 24, alignItems: 'center', gap: 6 },
  headline: {
    fontFamily: toFontFamily('Inter-Bold'),
    fontWeight: '700',
    fontSize: 25,
    lineHeight: 32,
    letterSpacing: -0.3,
    color: '#FFFFFF',
    textAlign: 'center',
    ...shadow,
  },
  subline: {
    fontFamily: toFontFamily('Inter-Regular'),
    fontSize: 16,
    lineHeight: 22,
    color: 'rgba(255, 255, 255, 0.8)',
    textAlign: 'center',
    ...shadow,
  },
});
