/*
 * Tells the story with two drawn lines and a switch between training alone and together. The
 * switch picks the second path, the height of its end dot and the spoken description, while the
 * first line stays the same. Each line draws itself by moving a dash along its path, and the
 * second one starts afresh on every switch.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { PEOPLE } from '../../kit/people';
import { Footnote } from './SourceList';
import { InviteButton } from './InviteButton';
import { StoryFrame } from './StoryFrame';
import { TOGETHER_ACCENT } from './study.table';

/**
 * Made once at module level; creating it during a render would give a new component type each time
 * and remount the path.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Two people who train: apart, and then beside each other, dips and all. */
const MINE = 'M10 250C50 236 62 204 96 208S134 232 164 196S212 138 250 132S296 92 330 62';
/**
 * Ends at 330, 246, and the circle in the drawing repeats that height, so the two have to change
 * together.
 */
const ALONE = 'M10 286C60 282 92 262 130 266S196 284 236 262S290 252 330 246';
/**
 * Ends at 330, 80, just below the other line's end at 62. The start is the same as in ALONE, so
 * that switching changes the course and not the origin.
 */
const THEIRS = 'M10 286C52 270 72 236 104 234S146 246 174 214S220 158 256 150S300 108 330 80';
/**
 * In viewBox units. It must exceed the length of all three paths, because a longer path would show
 * a gap in its dash even when fully drawn.
 */
const LONGER_THAN_ANY = 460;

/**
 * The values double as the state of the page and as the key of the second line.
 */
const CHOICES = [
  { value: 'alone', label: 'Without you' },
  { value: 'together', label: 'With you' },
];

/** Almost no words: a line that somebody else’s line pulls along. */
export function VariantLineOnly({ onClose }: { onClose: () => void }) {
  const { text } = useThemeColors();
  // Also used as a key, so a switch mounts a new DrawnLine whose progress starts at 0. Without
  // that key the path would change at once and not be drawn again. The first line has no such key
  // and stays as it is.
  const [way, setWay] = useState('together');
  // Whatever is not 'together' counts as alone, for the path, the dot and the description alike.
  const isTogether = way === 'together';
  return (
    <StoryFrame
      onClose={onClose}
      label="Together"
      title="Lines that run together"
      footer={<InviteButton title="Bring a friend’s line" />}
    >
      <SegmentedControl items={CHOICES} value={way} onChange={setWay} />
      <View
        {...drawingOf(
          isTogether ? 'Two lines that rise side by side' : 'One line rises, and the other one stays low',
        )}
        style={styles.drawing}
      >
        <Svg viewBox="0 0 340 310" style={[StyleSheet.absoluteFill]}>
          <DrawnLine d={MINE} color={TOGETHER_ACCENT} />
          <DrawnLine key={way} d={isTogether ? THEIRS : ALONE} color={text} />
          <Circle cx={330} cy={62} r={7} fill={TOGETHER_ACCENT} />
          <Circle cx={330} cy={isTogether ? 80 : 246} r={7} fill={text} />
        </Svg>
        <View style={styles.friend}>
          <Avatar {...PEOPLE.noah} isNamed size={40} />
          <Text variant="labelSmall">Noah, and you</Text>
        </View>
      </View>
      <Footnote>A drawing, not a measurement. Noah is an example.</Footnote>
    </StoryFrame>
  );
}

/**
 * Draws one path from its start to its end when mounted. A change of d alone does not restart it,
 * since the effect does not depend on d.
 */
function DrawnLine({ d, color }: { d: string; color: string }) {
  const reducedMotion = useReducedMotion();
  const drawn = useSharedValue(0);
  useEffect(() => {
    // With reduced motion the line is complete at once; otherwise it takes 1.4 seconds, slower at
    // both ends.
    drawn.set(reducedMotion ? 1 : withTiming(1, { duration: 1400, easing: Easing.inOut(Easing.cubic) }));
  }, [drawn, reducedMotion]);
  // The offset shifts the single long dash: 460 at progress 0 hides the line, 230 at one half
  // shows its first 230 units, and 0 at the end shows it all.
  const growing = useAnimatedProps(() => ({ strokeDashoffset: LONGER_THAN_ANY * (1 - drawn.value) }));
  return (
    <AnimatedPath
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
      strokeDasharray={[LONGER_THAN_ANY, LONGER_THAN_ANY]}
      animatedProps={growing}
    />
  );
}

/**
 * The ratio repeats the 340 by 310 viewBox, so the drawing fills its box without empty margins.
 * The friend's row lies over it at the top left, where both lines are still low.
 */
const styles = StyleSheet.create({
  drawing: { width: '100%', aspectRatio: 340 / 310 },
  friend: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
