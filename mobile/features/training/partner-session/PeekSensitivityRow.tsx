import { StyleSheet, View } from 'react-native';
import { Slider } from '#/components/pickers/Slider';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import {
  describeTiltSensitivity,
  setTiltPeekSensitivity,
  TILT_SENSITIVITY_MAX,
  TILT_SENSITIVITY_MIN,
  tiltSensitivityLabel,
  useTiltPeekSensitivity,
} from '#/hooks/tilt/tiltPeek';
import { useLocalization } from '#/lib/localization/useLocalization';

/** How far people lean their phone to see what their partners log. */
export function PeekSensitivityRow() {
  const { t } = useLocalization();
  const sensitivity = useTiltPeekSensitivity();
  const { startDeg, fullDeg } = describeTiltSensitivity(sensitivity);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text variant="bodyLarge" style={styles.title}>
          {t('Lean to see partners’ sets')}
        </Text>
        <Text color="textSecondary">{t(tiltSensitivityLabel(sensitivity))}</Text>
      </View>
      <Slider
        accessibilityLabel={t('Lean to see partners’ sets')}
        min={TILT_SENSITIVITY_MIN}
        max={TILT_SENSITIVITY_MAX}
        value={sensitivity}
        onChange={setTiltPeekSensitivity}
      />
      <Text variant="bodySmall" color="textSecondary">
        {t('They begin to show at {start}° and are there at {full}°.', { start: startDeg, full: fullDeg })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  texts: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
