import { layOutWeight, type WeightPlot } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { tickY } from '@corvanta/shared/src/utils/trend';
import { convertBodyWeightFromKg } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { memo, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, {
  Circle,
  ClipPath,
  Defs,
  G,
  Line,
  LinearGradient,
  Path,
  Rect,
  Stop,
  Text as SvgText,
} from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { typography } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useShownWidth } from '#/hooks/useShownWidth';
import { PHYSIQUE_GOLD_SOLID } from '../../scans/physiqueMarks';
import { useReveal } from './reveal';

interface WeightTrendChartProps {
  /** The newest first. */
  entries: readonly WeightLogEntry[];
  /** Physique scores by weigh-in. */
  scores: ReadonlyMap<string, number>;
}

const HEIGHT = 220;
const INSET = { left: 20, top: 30, right: 12, bottom: 8 };
const { fontFamily: LABEL_FONT = '' } = typography.caption;
const { fontFamily: SCORE_FONT = '' } = typography.numberSmall;
const REVEAL_MS = 600;
const DOTS = { delay: 280, duration: 380 };
/** The share of the dots' time in which one of them fades in. */
const FADE_SPAN = 0.45;

const AnimatedRect = Animated.createAnimatedComponent(Rect);
const AnimatedG = Animated.createAnimatedComponent(G);
const round = (value: number) => Number(value.toFixed(1));

/** The weight over time, uncovered from left to right, with the physique scores on it. */
export const WeightTrendChart = memo(function WeightTrendChart({ entries, scores }: WeightTrendChartProps) {
  const { language } = useLocalization();
  const { measurementSystem } = useAuth();
  const [width, onLayout] = useShownWidth();
  const box = useMemo(() => ({ width, height: HEIGHT, ...INSET }), [width]);
  const plot = useMemo(
    () =>
      layOutWeight(
        entries,
        box,
        (kilograms) => convertBodyWeightFromKg(kilograms, measurementSystem),
        (id) => scores.get(id),
      ),
    [box, entries, measurementSystem, scores],
  );
  const ends = [entries.at(-1), entries[0]].map(
    (entry) =>
      entry &&
      formatDate(new Date(entry.recordedAt), language, { day: 'numeric', month: 'short', year: 'numeric' }),
  );
  return (
    <View>
      <View aria-hidden style={styles.chart} onLayout={onLayout}>
        {width > 0 && <Drawing plot={plot} box={box} />}
      </View>
      <View style={styles.dates}>
        {[...new Set(ends)].map((date) => (
          <Text key={date} variant="caption" color="textTertiary">
            {date}
          </Text>
        ))}
      </View>
    </View>
  );
});

type Box = Required<Parameters<typeof layOutWeight>[1]>;

function Drawing({ plot, box }: { plot: WeightPlot; box: Box }) {
  const colors = useThemeColors();
  const isAnimated = !useReducedMotion();
  const reveal = useReveal({ duration: REVEAL_MS });
  const dots = useReveal(DOTS);
  const uncovered = useAnimatedProps(() => ({ width: Math.max(0.01, reveal.value * box.width) }));
  const step = (1 - FADE_SPAN) / Math.max(1, plot.scores.length - 1);
  return (
    <Svg width={box.width} height={box.height}>
      <Defs>
        <LinearGradient id="wtc-area-gradient" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.primary} stopOpacity={0.3} />
          <Stop offset="1" stopColor={colors.primary} stopOpacity={0} />
        </LinearGradient>
        <ClipPath id="wtc-reveal-clip">
          <AnimatedRect x={0} y={0} height={box.height} animatedProps={uncovered} />
        </ClipPath>
      </Defs>
      {plot.ticks.map((tick) => {
        const y = tickY(tick, plot.ticks, box);
        return (
          <G key={tick}>
            <Line x1={box.left} x2={box.width} y1={y} y2={y} stroke={colors.borderLight} strokeWidth={1} />
            <SvgText x={0} y={y + 3.5} fontSize={10} fontFamily={LABEL_FONT} fill={colors.textTertiary}>
              {String(tick)}
            </SvgText>
          </G>
        );
      })}
      <G clipPath="url(#wtc-reveal-clip)">
        <StaticPlot plot={plot} />
      </G>
      {plot.scores.map(({ id, x, y, top, score }, index) => (
        <ChartReveal key={id} progress={dots} delayFrac={index * step} animate={isAnimated}>
          <Circle
            cx={round(x)}
            cy={round(y)}
            r={4.5}
            fill={PHYSIQUE_GOLD_SOLID}
            stroke="#ffffff"
            strokeWidth={1.5}
          />
          <SvgText
            x={round(x)}
            y={round(top - 9)}
            fontSize={11}
            fontWeight="700"
            fontFamily={SCORE_FONT}
            fill={PHYSIQUE_GOLD_SOLID}
            textAnchor="middle"
          >
            {String(Math.round(score))}
          </SvgText>
        </ChartReveal>
      ))}
    </Svg>
  );
}

/** What doesn't change while it is uncovered. */
const StaticPlot = memo(function StaticPlot({ plot }: { plot: WeightPlot }) {
  const { primary, card } = useThemeColors();
  const last = plot.points.at(-1);
  return (
    <>
      {plot.points.length > 1 && <Path d={plot.area} fill="url(#wtc-area-gradient)" />}
      <Path d={plot.line} fill="none" stroke={primary} strokeWidth={2.5} strokeLinecap="round" />
      {last && <Circle cx={last.x} cy={last.y} r={5.5} fill={primary} stroke={card} strokeWidth={2.5} />}
    </>
  );
});

interface ChartRevealProps {
  progress: SharedValue<number>;
  /** When its turn comes, as a part of the whole. */
  delayFrac: number;
  animate: boolean;
  children: ReactNode;
}

function ChartReveal({ progress, delayFrac, animate, children }: ChartRevealProps) {
  const faded = useAnimatedProps(() => ({
    opacity: Math.min(1, Math.max(0, (progress.value - delayFrac) / FADE_SPAN)),
  }));
  return animate ? <AnimatedG animatedProps={faded}>{children}</AnimatedG> : <G>{children}</G>;
}

const styles = StyleSheet.create({
  chart: { height: HEIGHT },
  dates: { flexDirection: 'row', justifyContent: 'space-between', paddingLeft: INSET.left },
});
