import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { MeasurementInput } from '#/components/amount-keyboard/MeasurementInput';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Image } from '#/components/image/Image';
import { Card } from '#/components/kit/Card';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { exercisePicture } from '../../kit/pictures';
import { TempoBar } from './TempoBar';

const BARS = 12;

/** Down slowly, up with a push: each repetition is two bars. */
const heightOf = (bar: number, isDone: boolean) => (isDone ? (bar % 2 === 0 ? 34 : 58) : 14);

/** The first set, in the room where somebody stands, typed as every later one will be. */
export const SixtySecondWinDemo = ({ onClose }: { onClose: () => void }) => (
  <CorvantaKeyboardProvider>
    <FirstSet onClose={onClose} />
    <CorvantaKeyboard />
  </CorvantaKeyboardProvider>
);

function FirstSet({ onClose }: { onClose: () => void }) {
  const { radii } = useThemeShape();
  const [reps, setReps] = useState<number | null>(null);
  const count = reps ?? 0;
  const filled = clamp(2 * count, 0, BARS);
  return (
    <DemoPage
      onClose={onClose}
      title="One set, one minute"
      lead="Stand up and squat as often as it feels good. Six are plenty. How many were it?"
      footer={
        <NextStep
          label="That was my first set"
          disabled={count === 0}
          answer={`${count} more than yesterday. In this example, nothing was logged.`}
          onClose={onClose}
        />
      }
    >
      <View aria-hidden style={[styles.picture, { borderRadius: radii.lg }]}>
        <Image
          source={exercisePicture('BODYWEIGHT.SQUAT')}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <Card style={styles.set}>
        <View style={styles.row}>
          <View style={styles.grow}>
            <Text variant="h4">Squats</Text>
            <Text variant="bodySmall" color="textSecondary">
              No equipment
            </Text>
          </View>
          <View style={styles.field}>
            <MeasurementInput
              inputId="first-set"
              measurementCode="REPS"
              measurementSystem="metric"
              value={reps}
              placeholder={6}
              setName="Squats"
              onChangeValue={setReps}
            />
          </View>
        </View>
        <View aria-hidden style={styles.bars}>
          {Array.from({ length: BARS }, (_, bar) => (
            <TempoBar key={bar} index={bar} height={heightOf(bar, bar < filled)} filled={bar < filled} />
          ))}
        </View>
        <LiveRegion>
          <Text color="textSecondary">{answerTo(count)}</Text>
        </LiveRegion>
      </Card>
      <KeyboardSpacer />
    </DemoPage>
  );
}

function answerTo(count: number): string {
  if (count === 0) return 'Two seconds down, one second up. Stop before your knees complain.';
  if (count > 20) return 'That many? Next time we make them harder.';
  return count === 1 ? 'One is not none.' : `${count} squats. Your thighs will remember.`;
}

const styles = StyleSheet.create({
  // The ground that the pictures are drawn on.
  picture: { height: 180, overflow: 'hidden', backgroundColor: '#f4f7fd' },
  set: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  field: { width: 96, height: 52 },
  bars: { height: 60, flexDirection: 'row', alignItems: 'flex-end', gap: 5 },
});
