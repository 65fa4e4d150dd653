import { StyleSheet, View } from 'react-native';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface IntervalControlsProps {
  isRunning: boolean;
  onRewind: () => void;
  onToggle: () => void;
  onSkip: () => void;
}

export function IntervalControls({ isRunning, onRewind, onToggle, onSkip }: IntervalControlsProps) {
  const { t } = useLocalization();
  const { surface, text, primaryButton, onPrimaryButton } = useThemeColors();
  return (
    <View style={styles.row}>
      <RoundButton
        icon="play-skip-back"
        label={t('Back')}
        size={64}
        fill={surface}
        ink={text}
        onPress={onRewind}
      />
      <RoundButton
        icon={isRunning ? 'pause' : 'play'}
        label={isRunning ? t('Pause') : t('Play')}
        size={84}
        fill={isRunning ? surface : primaryButton}
        ink={isRunning ? text : onPrimaryButton}
        onPress={onToggle}
      />
      <RoundButton
        icon="play-skip-forward"
        label={t('Skip')}
        size={64}
        fill={surface}
        ink={text}
        onPress={onSkip}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
});
