/*
 * Draws the day's overview, with the microphone at the left of the header. The body reads the
 * session's history and works out the water, weight and stretching rows from the kinds of receipt
 * in it. Everything else is fixed sample content, apart from the date, which is the real one of
 * today.
 */
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MacroBar } from '#/components/stats/MacroBar';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekDayStrip } from '#/components/week/WeekDayStrip';
import { exercisePicture } from '../../../kit/pictures';
import { useVoicePart } from '../useVoiceDemo';
import { Card } from './Card';
import { Row } from './Row';

/**
 * The title takes the free width, which keeps the seat at the left edge and the tray icon at the
 * right.
 */
export const TodayHeader = ({ seat }: { seat: ReactNode }) => (
  <View style={styles.header}>
    {seat}
    <Text variant="h1" style={styles.title}>
      Today
    </Text>
    <Icon name="file-tray-outline" size={24} />
  </View>
);

/**
 * The codes are both picture names and React keys, so each may stand here once. The “4 exercises”
 * in the card is plain text and has to be kept in step by hand.
 */
const DONE = ['BARBELL.BENCH.PRESS', 'INCLINE.DUMBBELL.BENCH.PRESS', 'LATERAL.RAISE', 'TRICEPS.PUSHDOWN'];

/** A day on which much has happened. What is logged by voice joins it. */
export function TodayBody() {
  const history = useVoicePart(({ history }) => history);
  const today = todayIso();
  // The day starts with four glasses of a quarter litre, so the row reads 1 L, then 1.25 L after
  // one water receipt and 1.5 L after two. The tick needs more than seven glasses, which is 2 L.
  const glasses = 4 + history.filter(({ kind }) => kind === 'water').length;
  // Only the presence of a weight receipt counts, not its text. The “74.2 kg” below is written out
  // a second time, so a new weight in the script must be changed here too.
  const hasWeight = history.some(({ kind }) => kind === 'weight');
  // Stretching works the same way: one goal receipt, whatever it says, turns “Open” into “10 min”
  // with a tick.
  const hasStretched = history.some(({ kind }) => kind === 'goal');
  return (
    <>
      <View style={styles.still}>
        <WeekDayStrip today={today} selectedDate={today} onSelectDate={() => {}} />
      </View>
      <Card>
        <View style={styles.workout}>
          <View style={styles.title}>
            <Text variant="h4">Push day</Text>
            <Text variant="bodySmall" color="textSecondary">
              44 min · 4 exercises
            </Text>
          </View>
          {DONE.map((code) => (
            <ExerciseThumbnail key={code} uri={exercisePicture(code)} size={40} />
          ))}
        </View>
      </Card>
      <Card>
        <Row icon="footsteps-outline" label="Steps" value="7,412" done={false} />
        <Row icon="water-outline" label="Water" value={`${glasses * 0.25} L`} done={glasses > 7} />
        <Row icon="scale-outline" label="Weight" value={hasWeight ? '74.2 kg' : 'Not yet'} done={hasWeight} />
        <Row
          icon="body-outline"
          label="Stretching"
          value={hasStretched ? '10 min' : 'Open'}
          done={hasStretched}
        />
        <Row icon="moon-outline" label="Sleep" value="7 h 20 min" done />
      </Card>
      <Card>
        <View style={styles.macros}>
          <MacroBar label="Protein" value={96} goal={140} unit="g" color="#ef6a5a" />
          <MacroBar label="Carbs" value={168} goal={225} unit="g" color="#e0a030" />
          <MacroBar label="Fat" value={51} goal={76} unit="g" color="#7c6cf5" />
        </View>
      </Card>
      <Card>
        <Row icon="people-outline" label="Your squad today" value="4 of 5" done={false} />
        <Row icon="flame-outline" label="Your streak" value="12 days" done />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  still: { pointerEvents: 'none' },
  workout: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 56 },
  macros: { gap: spacing.md, paddingVertical: spacing.sm },
});
