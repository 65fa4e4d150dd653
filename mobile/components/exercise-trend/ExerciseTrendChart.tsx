import {
  nearestIndex,
  timeTicks,
  type TrendOptions,
  type TrendPoint,
  trendLayout,
} from '@corvanta/shared/src/utils/trend';
import { trendAxis } from '@corvanta/shared/src/training/exercises/trendTexts';
import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { TrendHeader } from './trend/TrendHeader';
import { TrendPlot } from './trend/TrendPlot';
import { useScrubGesture } from '#/hooks/useScrubGesture';

interface ExerciseTrendChartProps extends TrendOptions {
  /** In the order of their dates. */
  points: readonly TrendPoint[];
  /** What the values measure; `VOLUME` for a session's whole load. */
  measurementCode: string;
  /** Another person to compare with. */
  buddy?: { name: string; points: readonly TrendPoint[] } | undefined;
  height?: number | undefined;
  /** The line's colour, where it isn't the theme's. */
  accent?: string | undefined;
  /** Draws something else above the line. It gets the session under the finger. */
  drawHeader?: ((selected: TrendPoint | undefined) => ReactNode) | undefined;
}

const MARGINS = { left: 50, right: 12, top: 12, bottom: 12 };
/** How wide a letter of a date is, at most. */
const LETTER = 7;
/** How long a point stays picked out after the finger has gone. */
const LINGER_MS = 2500;

/** An exercise's progress, session by session. A finger on it tells one session's value. */
export function ExerciseTrendChart({
  points,
  measurementCode,
  buddy,
  height = 180,
  lowerIsBetter = false,
  accent,
  drawHeader,
}: ExerciseTrendChartProps) {
  const { language } = useLocalization();
  const { measurementSystem } = useAuth();
  const [width, setWidth] = useState(0);
  const [selected, setSelected] = useState(-1);
  const [isHeld, setHeld] = useState(false);

  const everyPoint = [...points, ...(buddy?.points ?? [])];
  const axis = trendAxis(
    everyPoint.map(({ value }) => value),
    measurementCode,
    measurementSystem,
  );
  const box = { width, height, ...MARGINS };
  const line = trendLayout(points, axis.ticks, box, everyPoint);

  const scrub = (x: number) => {
    const index = nearestIndex(line, x);
    if (index !== selected) haptics.selection();
    setSelected(index);
    setHeld(true);
  };
  const gesture = useScrubGesture(scrub, () => setHeld(false));
  useEffect(() => {
    if (isHeld || selected < 0) return;
    const timer = setTimeout(() => setSelected(-1), LINGER_MS);
    return () => clearTimeout(timer);
  }, [isHeld, selected]);

  // A list that is scrolled fast is done with many charts before their lines are drawn.
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    startTransition(() => setWidth(nativeEvent.layout.width));
  const toDate = (time: number | string) => {
    const date = new Date(time);
    const isThisYear = date.getFullYear() === new Date().getFullYear();
    return formatDate(date, language, {
      day: 'numeric',
      month: 'short',
      ...(!isThisYear && { year: 'numeric' }),
    });
  };
  // Sessions of one day have one date.
  const dates = [...new Set(timeTicks(everyPoint).map(toDate))];
  const haveRoom = dates.join('  ').length * LETTER < width - MARGINS.left - MARGINS.right;
  return (
    <View style={styles.chart}>
      {drawHeader ? (
        drawHeader(points[selected])
      ) : (
        <TrendHeader
          points={points}
          selected={points[selected]}
          buddy={buddy}
          measurementCode={measurementCode}
          lowerIsBetter={lowerIsBetter}
          toDate={toDate}
        />
      )}
      <GestureDetector gesture={gesture}>
        <View style={{ height }} onLayout={measure}>
          {width > 0 && (
            <TrendPlot
              axis={axis}
              box={box}
              line={line}
              buddyLine={buddy && trendLayout(buddy.points, axis.ticks, box, everyPoint)}
              selected={line[selected]}
              accent={accent}
            />
          )}
        </View>
      </GestureDetector>
      <View style={styles.dates}>
        {(haveRoom ? dates : [...dates.slice(0, 1), ...dates.slice(1).slice(-1)]).map((date) => (
          <Text key={date} variant="caption" color="textTertiary">
            {date}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { gap: spacing.sm },
  dates: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingLeft: MARGINS.left,
    paddingRight: MARGINS.right,
  },
});
