import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useDisplayLock } from '#/features/training/workout-views/displayLock';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { playTimerBeep } from '#/lib/workout-sounds/workoutSounds';

import { pushupCamera } from './pushupCamera';

interface PushupCounterViewProps {
  isSaving: boolean;
  onSave: (reps: number) => void;
}

/** A face touches the glass longer than once: nobody does two push-ups this fast. */
const LEAST_GAP_MS = 400;

/** Each touch of the screen is a push-up, whether it comes from a nose or a finger. */
export function PushupCounterView({ isSaving, onSave }: PushupCounterViewProps) {
  const { t } = useLocalization();
  const { background, surface } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [{ reps, countedAt }, setCount] = useState({ reps: 0, countedAt: 0 });
  useDisplayLock('pushups', true);
  const { Sensor } = pushupCamera.use();
  const count = () => {
    const now = Date.now();
    if (now - countedAt < LEAST_GAP_MS) return;
    setCount({ reps: reps + 1, countedAt: now });
    haptics.medium();
    void playTimerBeep();
  };
  return (
    <View style={[styles.screen, { backgroundColor: background, paddingBottom: bottom + spacing.lg }]}>
      <ScreenHeader title={t('Push-ups')} />
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Count a push-up')}
        haptic="none"
        scaleTo={0.99}
        onPress={count}
        style={[styles.pad, { backgroundColor: surface }]}
      >
        {Sensor && <Sensor onRep={count} />}
        <Text variant="numberLarge" accessibilityLiveRegion="polite" style={styles.count}>
          {reps}
        </Text>
        <Text variant="bodyLarge" color="textSecondary" align="center">
          {t('Lay the phone below your face. Each touch with your nose counts.')}
        </Text>
      </PressableScale>
      <View style={styles.footer}>
        <Button
          size="lg"
          title={
            reps === 0
              ? t('Save')
              : t(reps === 1 ? 'Save 1 push-up' : 'Save {count} push-ups', { count: reps })
          }
          disabled={reps === 0}
          loading={isSaving}
          onPress={() => onSave(reps)}
        />
        <Button
          variant="secondary"
          title={t('Take one off')}
          disabled={reps === 0 || isSaving}
          onPress={() => setCount({ reps: reps - 1, countedAt: 0 })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  pad: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.lg,
    margin: spacing.lg,
    padding: spacing.xl,
    borderRadius: 32,
  },
  count: { fontSize: 144, lineHeight: 160 },
  footer: { ...pageColumn, gap: spacing.sm },
});
