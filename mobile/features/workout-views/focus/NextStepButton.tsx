import { StyleSheet } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { Button } from '#/components/kit/Button';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { restStore } from '#/features/active-workout/activeWorkoutStore';
import { useEntryPart, useSetReader, useWorkoutEntries } from '#/features/active-workout/WorkoutEntries';
import { focusEntry } from '#/features/active-workout/workoutActions';
import { useOptionalCorvantaKeyboard } from '#/features/amount-keyboard/useCorvantaKeyboard';
import { useToggleSet } from '#/features/set-table/useToggleSet';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { nextEntryKey } from '../nextSet';
import { nextOpenSet } from '../tabletop/openSet';

interface NextStepButtonProps {
  entryKey: string;
  onFinish: () => void;
}

/** The one thing to do now, within the thumb's reach. While the person rests, the rest stands in its place. */
export function NextStepButton(props: NextStepButtonProps) {
  const bottom = useTabBarFloatOffset(20);
  const isResting = useStorePart(restStore, (rest) => rest !== null);
  const isTyping = (useOptionalCorvantaKeyboard()?.keyboardHeight ?? 0) > 0;
  if (isResting || isTyping) return null;
  return (
    <Animated.View entering={FadeInDown.duration(160)} style={[styles.place, { bottom }]}>
      <Step {...props} />
    </Animated.View>
  );
}

function Step({ entryKey, onFinish }: NextStepButtonProps) {
  const { t } = useLocalization();
  const openSetNumber = useEntryPart(
    entryKey,
    (entry) => nextOpenSet(entry?.exerciseData ?? [])?.set.setNumber ?? null,
  );
  const next = useWorkoutEntries((entries) => nextEntryKey(entries, entryKey));
  if (openSetNumber !== null) return <LogSetButton {...{ entryKey }} setNumber={openSetNumber} />;
  if (next === null) return <Button size="lg" icon="flag" title={t('Finish workout')} onPress={onFinish} />;
  return (
    <Button size="lg" icon="arrow-forward" title={t('Next exercise')} onPress={() => focusEntry(next)} />
  );
}

function LogSetButton({ entryKey, setNumber }: { entryKey: string; setNumber: number }) {
  const { t } = useLocalization();
  const { animatedStyle: shaking, shake } = useShake();
  const log = useToggleSet({
    entryKey,
    setNumber,
    getSet: useSetReader(entryKey, setNumber),
    onRefused: shake,
  });
  return (
    <Animated.View style={shaking}>
      <Button
        size="lg"
        icon="checkmark"
        haptic="none"
        title={t('Log set {{number}}').replace('{{number}}', String(setNumber))}
        onPress={log}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 16, right: 16 } });
