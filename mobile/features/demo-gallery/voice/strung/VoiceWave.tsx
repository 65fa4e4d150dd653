/*
 * Draws the voice as two mirrored strings that leave a gap in the middle. The session's status
 * sets four weights, which blend on the UI thread; each string then works out its path, colour and
 * thickness from them, the clock and the levels. React draws again for a new status or width, not
 * for each frame.
 */
import Animated, { interpolateColor, type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useSeconds } from '../stage/useSeconds';
import { useVoiceControls, useVoicePart } from '../stage/useVoiceDemo';
import { useWeight } from '../stage/useWeight';
import { AMPLITUDE, stringPath } from './stringPath';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const BLEND_MS = 300;
/**
 * The string swings 13 points at most to either side, which leaves 2 points at each edge. The
 * stroke is up to 2.6 thick, so its outer half of 1.3 still fits.
 */
export const WAVE_HEIGHT = 2 * AMPLITUDE + 4;

interface VoiceWaveProps {
  width: number;
  /** Free room around the middle, from which the strings run to both sides. */
  gap: number;
}

/** Two strings from one origin. They carry the voice outwards and come to rest at their ends. */
export function VoiceWave({ width, gap }: VoiceWaveProps) {
  const status = useVoicePart(({ state }) => state.status);
  const isStill = useReducedMotion();
  const isLive = status === 'listening' || status === 'hearing';
  // Connecting shows the same travelling swell as thinking, at about a third of its strength.
  const thinks = status === 'thinking' ? 1 : status === 'connecting' ? 0.35 : 0;
  // With less motion, live and thinking stay at 0 and the strings lie flat. Hearing and error keep
  // their weights, so that colour and thickness still tell the status.
  const live = useWeight(isLive && !isStill ? 1 : 0, BLEND_MS);
  const thinking = useWeight(isStill ? 0 : thinks, BLEND_MS);
  const hearing = useWeight(status === 'hearing' ? 1 : 0, BLEND_MS);
  const error = useWeight(status === 'error' ? 1 : 0, BLEND_MS);
  const weights = { live, thinking, hearing, error };
  const seconds = useSeconds();
  if (width <= 0) return null;
  return (
    <Svg aria-hidden width={width} height={WAVE_HEIGHT}>
      <StringLine {...{ weights, seconds, width, gap }} direction={-1} />
      <StringLine {...{ weights, seconds, width, gap }} direction={1} />
    </Svg>
  );
}

interface StringLineProps extends VoiceWaveProps {
  weights: Readonly<Record<'live' | 'thinking' | 'hearing' | 'error', SharedValue<number>>>;
  seconds: SharedValue<number>;
  direction: 1 | -1;
}

function StringLine({ weights, seconds, width, gap, direction }: StringLineProps) {
  const { levels } = useVoiceControls();
  const { textTertiary, primary, error: red } = useThemeColors();
  const { live, thinking, hearing, error } = weights;
  // One number carries both colours: 1 is a voice being heard, 0 is rest, -1 is an error. On the
  // way from hearing to error it passes through the resting colour.
  const swinging = useAnimatedProps(() => ({
    d: stringPath(
      { x: width / 2 + direction * gap, y: WAVE_HEIGHT / 2 },
      width / 2 - gap,
      direction,
      seconds.value,
      levels.value,
      { live: live.value, thinking: thinking.value, error: error.value },
    ),
    stroke: interpolateColor(hearing.value - error.value, [-1, 0, 1], [red, textTertiary, primary]),
    strokeWidth: 1.6 + hearing.value,
  }));
  return <AnimatedPath fill="none" strokeLinecap="round" strokeLinejoin="round" animatedProps={swinging} />;
}
