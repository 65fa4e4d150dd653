import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Button } from '#/components/kit/Button';
import { WayBackPill } from '#/components/pill/WayBackPill';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import {
  closeCountdown,
  type Countdown,
  countdown,
  elapsedMs,
  initCountdown,
  isCountdownOpen,
  restartCountdown,
  toggleCountdown,
} from './countdown';

/** Shows the running timer of a goal over every screen: as a sheet, and as a way back to it. */
export function CountdownHost() {
  const run = useExternalStore(countdown);
  useEffect(initCountdown, []);
  return run && <CountdownSheet run={run} />;
}

function CountdownSheet({ run }: { run: Countdown }) {
  const { t } = useLocalization();
  const isOpen = useExternalStore(isCountdownOpen);
  const isRunning = run.runningStartedAt !== null;
  const now = useNow(250).getTime();
  const elapsed = elapsedMs(run, now);
  const totalMs = run.durationSeconds * 1000;
  const remaining = formatTimerDisplay(Math.ceil((totalMs - elapsed) / 1000));
  return (
    <>
      <BottomSheet
        visible={isOpen}
        onClose={() => (run.isComplete ? closeCountdown() : isCountdownOpen.set(false))}
        title={run.title}
        subtitle={t('Goal timer')}
      >
        <View style={styles.content}>
          <ProgressRing size={232} progress={elapsed / totalMs}>
            <Text variant="numberLarge" style={styles.time}>
              {run.isComplete ? t('Done') : remaining}
            </Text>
          </ProgressRing>
          <View style={styles.buttons}>
            <Button
              flex={1}
              variant="secondary"
              icon="refresh"
              title={t('Start over')}
              onPress={restartCountdown}
            />
            {run.isComplete ? (
              <Button flex={1} icon="checkmark" title={t('Close')} onPress={closeCountdown} />
            ) : (
              <Button
                flex={1}
                icon={isRunning ? 'pause' : 'play'}
                title={isRunning ? t('Pause') : t('Go on')}
                onPress={toggleCountdown}
              />
            )}
          </View>
          {!run.isComplete && (
            <Button variant="outline" title={t('Stop without logging')} onPress={closeCountdown} />
          )}
        </View>
      </BottomSheet>
      {!isOpen && (
        <WayBackPill
          accessibilityLabel={t('Back to the timer of {goal}', { goal: run.title })}
          icon={isRunning ? 'timer' : 'pause'}
          text={run.isComplete ? t('Done') : remaining}
          onPress={() => isCountdownOpen.set(true)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xl,
  },
  time: { fontSize: 44, lineHeight: 52 },
  buttons: { flexDirection: 'row', gap: spacing.md, alignSelf: 'stretch' },
});
