/*
 * Draws a dot for each step, with the current one wider and in another colour, and tells screen
 * readers the same as a progress value.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TourProgressDotsProps {
  currentStepIndex: number;
  totalSteps: number;
}

/** How far the tour is. */
export function TourProgressDots({ currentStepIndex, totalSteps }: TourProgressDotsProps) {
  const { t } = useLocalization();
  const { primaryButton, border } = useThemeColors();
  // A single step has no progress to show.
  if (totalSteps <= 1) return null;
  // The steps count from 0 but are read out from 1: index 0 of 3 is announced as 1, within 1 to 3.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('Progress')}
      accessibilityValue={{ min: 1, max: totalSteps, now: currentStepIndex + 1 }}
      style={styles.dots}
    >
      {Array.from({ length: totalSteps }, (_, index) => (
        <View
          key={index}
          style={[
            styles.dot,
            index === currentStepIndex
              ? { width: 20, backgroundColor: primaryButton }
              : { width: 6, backgroundColor: border },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: 6 },
  dot: { height: 6, borderRadius: 3 },
});
