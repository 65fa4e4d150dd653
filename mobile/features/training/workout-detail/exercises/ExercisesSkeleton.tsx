import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';

/** Stands for a workout's exercises until they come. */
export function ExercisesSkeleton() {
  const { radii } = useThemeShape();
  return (
    <View style={styles.list}>
      <Bone width="32%" height={20} />
      {[0, 100, 200, 300].map((delay) => (
        <Card key={delay} padding="p-3" style={styles.card}>
          <Bone width={54} height={54} borderRadius={radii.md} delay={delay} />
          <View style={styles.texts}>
            <Bone width="74%" delay={delay} />
            <Bone width="46%" delay={delay} />
            <View style={styles.chips}>
              <Bone width={64} height={20} borderRadius={10} delay={delay} />
              <Bone width={64} height={20} borderRadius={10} delay={delay} />
            </View>
          </View>
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  card: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
  chips: { flexDirection: 'row', gap: spacing.sm },
});
