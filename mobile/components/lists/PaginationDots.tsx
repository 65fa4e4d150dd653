import { StyleSheet, View } from 'react-native';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { useThemeColors } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';

/** Which of several pages is shown. */
export function PaginationDots({ count, current }: { count: number; current: number }) {
  const colors = useThemeColors();
  return (
    <View {...drawingOf(`${current + 1} / ${count}`)} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          style={[
            styles.dot,
            { backgroundColor: index === current ? colors.text : colors.border },
            index === current && styles.current,
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, paddingTop: spacing.md },
  dot: { width: 6, height: 6, borderRadius: 3 },
  current: { width: 18 },
});
