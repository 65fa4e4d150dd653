import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { Actor } from './Actor';
import { Caption } from './Caption';
import { HeroNumber } from './HeroNumber';
import { heroNumberLayout } from './heroNumberLayout';
import { overshoot, span } from './motion';

interface StreakTitleProps {
  info: CelebrationInfo;
  clock: SharedValue<number>;
  /** When the number lands. Its words follow. */
  atMs: number;
  /** The number's middle. */
  middle: number;
  /** The light around the number. */
  glow?: string | undefined;
  /** Where its words stand, if not right below it. */
  captionTop?: number;
}

/** The number of days with its words below. */
export function StreakTitle({ info, clock, atMs, middle, glow, captionTop = middle + 66 }: StreakTitleProps) {
  const layout = heroNumberLayout(info.streakDays, 390);
  return (
    <>
      <Actor
        clock={clock}
        style={[styles.number, { top: middle - layout.lineHeight / 2 }]}
        pose={(ms) => {
          'worklet';
          const landed = span(ms, atMs, atMs + 420);
          return { opacity: Math.min(1, 4 * landed), transform: [{ scale: 0.5 + 0.5 * overshoot(landed) }] };
        }}
      >
        <HeroNumber layout={layout} shadowColor={glow} />
      </Actor>
      <Caption info={info} clock={clock} atMs={atMs + 260} top={captionTop} />
    </>
  );
}

const styles = StyleSheet.create({ number: { left: 0, right: 0, alignItems: 'center' } });
