import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

/** How many questions there are, and which one this is. */
export function QuestionDots({ count, current }: { count: number; current: number }) {
  const { t } = useLocalization();
  const { primaryButton, border } = useThemeColors();
  return (
    <View
      {...drawingOf(t('Question {number} of {count}', { number: current + 1, count }))}
      style={styles.dots}
    >
      {Array.from({ length: count }, (_none, index) => (
        <View
          key={index}
          style={[styles.dot, { backgroundColor: index <= current ? primaryButton : border }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: spacing.xs },
  dot: { flex: 1, height: 4, borderRadius: 2 },
});
