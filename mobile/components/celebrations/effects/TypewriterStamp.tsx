/*
 * Feeds in a sheet of paper, types the headline on it letter by letter, and then brings down a
 * stamp with the streak number. planTyping supplies the timing once; its times count from
 * TYPES_FROM, and the stamp, the subline and the end of the scene are placed after its total. One
 * derived value, typed, says how many letters have been struck, fractions included, and each
 * TypeChar compares it with its own index to find its pose. The paper is the parent of everything
 * else, so text and stamp move and tilt with it.
 */
import { luminance } from '@corvanta/shared/src/utils/colour/contrast';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { mixHex } from '../kit/colours';
import { DayStreakLabel } from '../kit/DayStreakLabel';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { along, decay, easeOut, span } from '../kit/motion';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { planTyping, type TypedLetter } from './typewriterPlan';

/**
 * The paper has stopped moving at 560, so the first letter falls on a sheet at rest.
 */
const TYPES_FROM = 620;
const INK = '#2B2A33';

/** The news is typed on a sheet of paper, and stamped. */
export function TypewriterStamp(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  const [{ ends, total, ticks, words }] = useState(() => planTyping(info.headline));
  // Depends on the length of the headline. A total of 1000 puts the stamp at 1880 and the end of
  // the scene at 4180, so a long text is not cut short.
  const stamps = TYPES_FROM + total + 260;
  const { clock, presence } = useScene(props, {
    endMs: stamps + 2300,
    stillMs: stamps + 700,
    beats: [...ticks.map((ms) => [TYPES_FROM + ms, haptics.selection] as const), [stamps, haptics.heavy]],
  });
  // A single number for all letters, which spares each of them a search through the times. With
  // ends of 100 and 180, a time of 140 has one letter done and is half-way through the next: 1 +
  // 40 / 80 = 1.5.
  const typed = useDerivedValue(() => {
    const since = clock.value - TYPES_FROM;
    // Counting works as an index below only if ends is in rising order.
    const done = ends.filter((end) => since >= end).length;
    // Before the first end done is 0, and ends[-1] is undefined, so the first letter counts from
    // 0.
    const from = ends[done - 1] ?? 0;
    return since <= 0 ? 0 : done + span(since, from, ends[done] ?? from + 1);
  });
  // A light accent would not be seen on paper.
  const red = luminance(info.accent) > 0.3 ? '#B3261E' : mixHex(info.accent, '#000000', 0.1);
  const layout = heroNumberLayout(info.streakDays, 250, { baseSizes: [112, 104, 86, 66] });
  const paper = { left: centre.x - 160, top: centre.y - 250 };
  return (
    <Scene presence={presence}>
      <Actor
        clock={clock}
        style={[styles.paper, paper]}
        pose={(ms) => {
          'worklet';
          const fed = easeOut(span(ms, 60, 560));
          // The stamp jolts the sheet: it is pushed down by up to 3 and tilted from -1.6 to as
          // much as -2.8 degrees, and both die away.
          return {
            opacity: span(ms, 60, 200),
            transform: [
              { translateY: 220 * (1 - fed) + 3 * decay(ms, stamps, 200) },
              { rotate: `${-1.6 - 1.2 * decay(ms, stamps, 300)}deg` },
            ],
          };
        }}
      >
        {Array.from({ length: 11 }, (_, line) => (
          <View key={line} style={[styles.rule, { top: 64 + line * 36 }]} />
        ))}
        <View style={styles.margin} />
        <View style={styles.headline}>
          {words.map((word) => (
            <View key={word[0]?.key} style={styles.word}>
              {word.map((letter) => (
                <TypeChar key={letter.key} spec={letter} typed={typed} />
              ))}
            </View>
          ))}
        </View>
        <Actor
          clock={clock}
          style={styles.subline}
          pose={(ms) => {
            'worklet';
            return { opacity: span(ms, stamps + 200, stamps + 560) };
          }}
        >
          <Text style={styles.small}>{info.subline}</Text>
        </Actor>
        <Actor
          clock={clock}
          style={[styles.stamp, { borderColor: red }]}
          pose={(ms) => {
            'worklet';
            // Ends exactly at stamps, so the stamp touches the paper together with the heavy beat
            // and the jolt.
            const down = span(ms, stamps - 130, stamps);
            // Squaring makes it speed up on the way down: the scale is 2.1 at first, still 1.825
            // half-way, and 1 on contact.
            return {
              opacity: along(down, [0, 0.4, 1], [0, 0.9, 0.88]),
              transform: [{ rotate: '-9deg' }, { scale: 2.1 - 1.1 * down ** 2 }],
            };
          }}
        >
          <View style={[styles.inner, { borderColor: red }]} />
          <HeroNumber layout={layout} shadowColor="transparent" style={{ color: red }} />
          <DayStreakLabel color={red} />
        </Actor>
      </Actor>
    </Scene>
  );
}

/** Strikes in large, and settles before the next. */
function TypeChar({ spec, typed }: { spec: TypedLetter; typed: SharedValue<number> }) {
  const { char, index, rot, dy, ink } = spec;
  const look = useAnimatedStyle(() => {
    // How far typing has got past this letter: zero or less means not struck yet, 1 means that the
    // next one begins.
    const d = typed.value - index;
    // Reaches 1 at 0.9, so the letter is at rest before the next strike.
    const settled = span(d, 0, 0.9);
    // Ink appears at once, without a fade, like a type bar hitting paper. Half settled, the letter
    // is at a scale of 1.12 and 1.25 above its place.
    return {
      opacity: d > 0 ? ink : 0,
      transform: [
        { translateY: dy - 2.5 * (1 - settled) },
        { rotate: `${rot}deg` },
        { scale: 1.24 - 0.24 * settled },
      ],
    };
  });
  return (
    <Animated.View style={look}>
      <Text allowFontScaling={false} style={styles.letter}>
        {char}
      </Text>
    </Animated.View>
  );
}

/**
 * The letters' line height of 36 equals the gap between the ruled lines, so a wrapped headline
 * keeps to the rules; change both together. Words are rows of their own inside a wrapping row, so
 * a line breaks between words, and columnGap stands for the space.
 */
const styles = StyleSheet.create({
  paper: {
    width: 320,
    height: 470,
    borderRadius: 4,
    backgroundColor: '#F6EFDD',
    boxShadow: '0 18px 50px rgba(0, 0, 0, 0.7)',
  },
  rule: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: 'rgba(70, 110, 170, 0.2)' },
  margin: {
    position: 'absolute',
    left: 34,
    top: 0,
    bottom: 0,
    width: 1,
    backgroundColor: 'rgba(190, 60, 60, 0.3)',
  },
  headline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 13,
    marginTop: 66,
    marginLeft: 48,
    marginRight: 14,
  },
  word: { flexDirection: 'row' },
  letter: { fontFamily: 'monospace', fontWeight: '700', fontSize: 26, lineHeight: 36, color: INK },
  subline: { left: 48, right: 14, top: 398 },
  small: { fontFamily: 'monospace', fontSize: 15, lineHeight: 22, color: INK },
  stamp: {
    left: 42,
    top: 172,
    width: 250,
    height: 184,
    borderRadius: 18,
    borderWidth: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  inner: { position: 'absolute', left: 5, right: 5, top: 5, bottom: 5, borderRadius: 10, borderWidth: 1.5 },
});
