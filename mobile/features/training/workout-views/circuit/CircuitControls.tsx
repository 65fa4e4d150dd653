import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { layerTouches } from '#/components/press/layerTouches';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CircuitState } from './circuitEngine';

interface CircuitControlsProps {
  state: CircuitState;
  isRunning: boolean;
  onTogglePlay: () => void;
  onFinish: () => void;
  onSkip: () => void;
  onRestart: () => void;
}

/** Large enough to be hit from a plank. */
export function CircuitControls({ state: { phase, stepId }, isRunning, ...controls }: CircuitControlsProps) {
  const { t } = useLocalization();
  const { surface, text, primaryButton, onPrimaryButton } = useThemeColors();
  const isWorking = phase === 'work';
  const touches = useIsJustNew(`${phase} ${stepId}`) && layerTouches.swallowed;
  return (
    <View style={styles.controls}>
      <View style={[styles.done, touches]}>
        {isWorking && (
          <Button
            size="lg"
            icon="checkmark"
            title={t('Done', 'completed')}
            variant={isRunning ? 'primary' : 'secondary'}
            onPress={controls.onFinish}
          />
        )}
      </View>
      <View style={styles.row}>
        <RoundButton
          icon="refresh"
          label={t('Start this part again')}
          size={64}
          fill={surface}
          ink={text}
          onPress={controls.onRestart}
        />
        <RoundButton
          icon={isRunning ? 'pause' : 'play'}
          label={isRunning ? t('Pause the circuit') : t('Play the circuit')}
          size={84}
          fill={isRunning ? surface : primaryButton}
          ink={isRunning ? text : onPrimaryButton}
          onPress={controls.onTogglePlay}
        />
        <View style={touches}>
          <RoundButton
            icon="play-skip-forward"
            label={isWorking ? t('Skip this set') : t('Start now')}
            size={64}
            fill={surface}
            ink={text}
            onPress={controls.onSkip}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { gap: spacing.lg, alignSelf: 'stretch' },
  // Kept free, so that nothing jumps when work begins.
  done: { height: 56 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
});
