/*
 * Shows the hours of the day at which workouts begin, as a dial of 24-hour time with spokes for
 * the counts. The workouts are condensed once into a clock object, which the dial, the text in its
 * middle and the rows below all read. The chosen hour lives in the card: a tap sets or clears it,
 * and dial and middle text follow. With no hour chosen, the dial lights its busiest hours and the
 * middle tells the usual start. Times and weekdays are written in the locale of the app's
 * language.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import {
  DIAL_SIZE,
  dialPoint,
  hourSpoke,
  touchedHour,
} from '@corvanta/shared/src/training/training-stats/clockDial';
import {
  type ClockPoint,
  computeTrainingClock,
  type TrainingClock,
} from '@corvanta/shared/src/training/training-stats/trainingClock';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';
import Svg, { Circle, Line } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { playBarChime } from '#/lib/workout-sounds/playBarChime';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';
import { StatsSection } from '#/components/stats/StatsSection';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';

/**
 * The dial's size on screen. The drawing inside counts in DIAL_SIZE units, so touches are
 * converted into those units and label positions back out of them.
 */
const SIDE = 260;
/**
 * In dial units. It is larger than the ring's radius of 66, which puts the hour labels outside the
 * ring.
 */
const MARK_RADIUS = 80;
const DAY_MINUTES = 1440;
/** From here on a start is worth a note. */
const ODD_MINUTES = 90;

/** At what time of day somebody trains. */
export function TrainingClockCard({ workouts }: { workouts: readonly Workout[] }) {
  const { t } = useLocalization();
  const clock = useMemo(() => computeTrainingClock(workouts), [workouts]);
  // The hour picked by a tap, or null while the dial shows its summary.
  const [hour, setHour] = useState<number | null>(null);
  const tap = (x: number, y: number) => {
    // Touch positions arrive in screen units, so each is scaled first: 130 of 260 becomes half of
    // DIAL_SIZE. A null answer means that no part of the dial was hit, and the choice stays as it
    // was.
    const touched = touchedHour((x / SIDE) * DIAL_SIZE, (y / SIDE) * DIAL_SIZE);
    if (touched === null) return;
    if (touched === 'middle') haptics.selection();
    else {
      haptics.light();
      // The sound follows the spoke's share of the busiest hour: 3 starts against a peak of 6 give
      // 0.5. The floor of 1 avoids 0 / 0 when there are no starts.
      const count = clock.hourCounts[touched] ?? 0;
      void playBarChime(count / Math.max(1, clock.peakCount), count === 0);
    }
    // A tap on the middle clears the choice, and so does a second tap on the same hour.
    setHour(touched === 'middle' || touched === hour ? null : touched);
  };
  const gesture = useTapGesture(
    letsPageScroll({
      maxDistance: TAP_DISTANCE,
      // This callback runs as a worklet on the UI thread, while `tap` sets React state, so the
      // call has to be handed over to the React Native thread.
      onDeactivate: (event) => {
        'worklet';
        scheduleOnRN(tap, event.x, event.y);
      },
    }),
  );
  return (
    <StatsSection title={t('Training clock')} line={t('When your workouts begin.')}>
      <GestureDetector gesture={gesture}>
        <View style={styles.dial}>
          <Dial clock={clock} hour={hour} />
          <View style={styles.middle}>
            <DialText clock={clock} hour={hour} />
          </View>
        </View>
      </GestureDetector>
      <ClockOutliers clock={clock} />
    </StatsSection>
  );
}

/**
 * Draws the ring, the spokes and the dot of the usual start as SVG, then lays the four hour labels
 * over it as ordinary text.
 */
function Dial({ clock, hour }: { clock: TrainingClock; hour: number | null }) {
  const { text, primaryButton, border } = useThemeColors();
  const formatTime = useTimeText();
  const { hourCounts, peakCount, typicalMinuteOfDay } = clock;
  // The minute of the day becomes an angle on a full turn: 1080 (18:00) gives 270 degrees. The
  // radius is that of the ring, so the dot lies on it. No typical minute means no dot.
  const typical =
    typicalMinuteOfDay === null ? null : dialPoint((typicalMinuteOfDay / DAY_MINUTES) * 360, 66);
  return (
    <>
      <Svg width={SIDE} height={SIDE} viewBox={`0 0 ${DIAL_SIZE} ${DIAL_SIZE}`}>
        <Circle cx={96} cy={96} r={66} stroke={border} strokeWidth={1} fill="none" />
        {hourCounts.map((count, index) => {
          const { from, to } = hourSpoke(index, count, peakCount);
          // Without a choice the peak is lit, and hours that tie for it are lit together. The
          // check for a count above 0 keeps an empty clock from lighting up everywhere, as each
          // count would equal a peak of 0. With a choice, that hour alone is lit.
          const isLit = hour === null ? count > 0 && count === peakCount : index === hour;
          // Hours without a start stay visible as faint, thinner spokes in the text colour, so an
          // empty hour can be found and still shows when it is chosen.
          const stroke =
            count > 0
              ? colorWithOpacity(primaryButton, isLit ? 1 : 0.35)
              : colorWithOpacity(text, isLit ? 0.42 : 0.1);
          return (
            <Line
              key={index}
              x1={from.x}
              y1={from.y}
              x2={to.x}
              y2={to.y}
              stroke={stroke}
              strokeWidth={count > 0 ? 5 : 2.5}
              strokeLinecap="round"
            />
          );
        })}
        {typical && <Circle cx={typical.x} cy={typical.y} r={4} fill={primaryButton} />}
      </Svg>
      {[0, 6, 12, 18].map((mark) => {
        // One hour is 15 degrees, so 6 stands at 90 and 18 at 270.
        const { x, y } = dialPoint(mark * 15, MARK_RADIUS);
        // Converts to screen units, then moves the label back by half of its width of 60, so that
        // it is centred on its point. The 8 lifts it in the same way.
        const place = { left: (x / DIAL_SIZE) * SIDE - 30, top: (y / DIAL_SIZE) * SIDE - 8 };
        return (
          <Text key={mark} variant="caption" color="textTertiary" align="center" style={[styles.mark, place]}>
            {formatTime(mark * 60, true)}
          </Text>
        );
      })}
    </>
  );
}

function DialText({ clock, hour }: { clock: TrainingClock; hour: number | null }) {
  const { t } = useLocalization();
  const formatTime = useTimeText();
  // A chosen hour comes before the usual start, and an hour with no starts reads 0.
  if (hour !== null) {
    return (
      <>
        <Text variant="numberSmall">{clock.hourCounts[hour] ?? 0}</Text>
        <Text variant="tabLabel" color="textSecondary">
          {formatTime(hour * 60, true)}
        </Text>
      </>
    );
  }
  if (clock.typicalMinuteOfDay === null) return null;
  return (
    <>
      <Text variant="label">{formatTime(clock.typicalMinuteOfDay)}</Text>
      <Text variant="tabLabel" color="textSecondary">
        {t('usually')}
      </Text>
    </>
  );
}

/**
 * Tells the earliest and the latest start, and adds a note to one that lies far from the usual
 * time.
 */
function ClockOutliers({ clock }: { clock: TrainingClock }) {
  const { t } = useLocalization();
  const startText = useStartText();
  const { earliest, latest, strangest, sessionCount } = clock;
  if (!earliest || !latest) return null;
  // With a single session, earliest and latest would be the same row twice, so one sentence
  // replaces them.
  if (sessionCount === 1) {
    return <Text>{t('One session in this period, {start}.', { start: startText(earliest) })}</Text>;
  }
  // A missing distance counts as 0 and gives no note. Exactly 90 minutes is already odd.
  const isOdd = (strangest?.minutesFromTypical ?? 0) >= ODD_MINUTES;
  // The strangest session is recognised by its start time. If it is neither the earliest nor the
  // latest, no note appears. The distance is in minutes and the formatter is given seconds: 120
  // becomes 7200.
  const noteOn = ({ startedAtMs }: ClockPoint) =>
    isOdd && strangest?.startedAtMs === startedAtMs
      ? t('Your strangest, {duration} off your usual', {
          duration: formatDurationReadable((strangest.minutesFromTypical ?? 0) * 60),
        })
      : null;
  return (
    <View style={styles.outliers}>
      <OutlierRow label={t('Earliest start')} start={startText(earliest)} note={noteOn(earliest)} />
      <OutlierRow label={t('Latest start')} start={startText(latest)} note={noteOn(latest)} />
    </View>
  );
}

const OutlierRow = ({ label, start, note }: { label: string; start: string; note: string | null }) => (
  <View>
    <View style={styles.outlier}>
      <Text color="textSecondary">{label}</Text>
      <Text variant="label">{start}</Text>
    </View>
    {note && (
      <Text variant="caption" color="textTertiary" align="right">
        {note}
      </Text>
    )}
  </View>
);

/** A minute of the day as the person's language writes it; a whole hour may go without minutes. */
function useTimeText() {
  // The minutes are handed to a fixed date and roll over into hours, so 1110 becomes 18:30. Date
  // and formatting both use local time, so the time zone does not shift the result.
  const locale = toDeviceLocale(useLocalization().language);
  return (minuteOfDay: number, isWholeHour = false) =>
    new Date(2000, 0, 1, 0, minuteOfDay).toLocaleTimeString(locale, {
      hour: 'numeric',
      ...(!isWholeHour && { minute: '2-digit' }),
    });
}

/**
 * Gives back a function that joins time and weekday. The order of the two is left to the
 * translated phrase, so a language can turn them round.
 */
function useStartText() {
  const { t, language } = useLocalization();
  const formatTime = useTimeText();
  return ({ minuteOfDay, startedAtMs }: ClockPoint) =>
    t('{time} on a {weekday}', {
      time: formatTime(minuteOfDay),
      weekday: new Date(startedAtMs).toLocaleDateString(toDeviceLocale(language), { weekday: 'long' }),
    });
}

/**
 * The middle text and the hour labels lie over the drawing and take no pointer events themselves,
 * which leaves touches to the dial beneath.
 */
const styles = StyleSheet.create({
  dial: { width: SIDE, height: SIDE, alignSelf: 'center' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  mark: { position: 'absolute', width: 60, pointerEvents: 'none' },
  outliers: { gap: spacing.md },
  outlier: { flexDirection: 'row', justifyContent: 'space-between' },
});
