/*
 * Draws a workout halfway through an exercise. The header seats the microphone beside the clock,
 * which is fixed text. The body matches the session's set receipts, in order, with the planned
 * sets: a logged set replaces the plan on its line, and lines without one go on showing the plan.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../../kit/pictures';
import { splitReceipt } from '../lines';
import { useVoicePart } from '../useVoiceDemo';
import { Card } from './Card';
import { Row } from './Row';

/**
 * The two empty spaces share the free width equally, which holds the seat and the clock together
 * between the chevron and the finish button.
 */
export function WorkoutHeader({ seat }: { seat: ReactNode }) {
  const { surface } = useMobileTheme().colors;
  return (
    <View style={styles.header}>
      <Icon name="chevron-down" size={24} />
      <View style={styles.space} />
      {seat}
      <Text variant="number">24:13</Text>
      <View style={styles.space} />
      <View style={[styles.finish, { backgroundColor: surface }]}>
        <Text variant="label">Finish</Text>
      </View>
    </View>
  );
}

/**
 * The codes double as React keys, so an exercise can't be listed twice.
 */
const EXERCISES = [
  'BARBELL.BENCH.PRESS',
  'INCLINE.DUMBBELL.BENCH.PRESS',
  'LATERAL.RAISE',
  'OVERHEAD.TRICEPS.EXTENSION',
  'TRICEPS.PUSHDOWN',
  'PUSH-UP',
];

/**
 * The length of this list sets how many lines there are. A set receipt beyond the third would have
 * no line to fill.
 */
const PLANNED = ['80 kg × 8', '80 kg × 8', '80 kg × 6'];

/** In the middle of an exercise. Each set that is logged by voice fills the next line. */
export function WorkoutBody() {
  const { themeShape } = useMobileTheme();
  // Filtered outside the selector, as in the food scene, so that the selector doesn't return a new
  // array each time. Receipts of other kinds, such as timers, must not take up a line.
  const sets = useVoicePart(({ history }) => history).filter(({ kind }) => kind === 'set');
  return (
    <>
      <View aria-hidden style={[styles.stage, { borderRadius: themeShape.radii.lg }]}>
        <Image
          source={exercisePicture('BARBELL.BENCH.PRESS')}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.others}>
        {EXERCISES.map((code) => (
          <ExerciseThumbnail key={code} uri={exercisePicture(code)} size={48} />
        ))}
      </View>
      <Card>
        <View style={styles.name}>
          <Text variant="h3">Bench press</Text>
          <Text variant="bodySmall" color="textSecondary">
            Last time 77.5 kg × 8
          </Text>
        </View>
        <Row icon="flame-outline" label="Warm-up" value="50 kg × 8" done />
        {PLANNED.map((planned, index) => {
          // Position alone pairs a set with its line. After “Bench press · 80 kg × 8” and “Bench
          // press · 82.5 kg × 6”, line one shows “80 kg × 8” and line two “82.5 kg × 6” in place
          // of its plan, both ticked, while `sets[2]` is undefined and line three keeps “80 kg ×
          // 6”. The index is the key because two plans have the same text, and the lines never
          // change order.
          const set = sets[index];
          return (
            <Row
              key={index}
              icon="barbell-outline"
              label={`Set ${index + 1}`}
              value={set ? splitReceipt(set.text).value : planned}
              done={set !== undefined}
            />
          );
        })}
      </Card>
      <Card>
        <Row icon="document-text-outline" label="Notes" value="Elbows in" done={false} />
        <Row icon="time-outline" label="Rest between sets" value="1:30" done={false} />
        <Row icon="swap-horizontal-outline" label="Swap the exercise" value="" done={false} />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  space: { flex: 1 },
  finish: { height: 40, justifyContent: 'center', paddingHorizontal: spacing.lg, borderRadius: 20 },
  // The ground that the pictures are drawn on.
  stage: { height: 140, overflow: 'hidden', backgroundColor: '#f4f7fd' },
  others: { flexDirection: 'row', gap: spacing.sm, overflow: 'hidden' },
  name: { paddingVertical: spacing.sm },
});
