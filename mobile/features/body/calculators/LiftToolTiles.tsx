import type { Lift } from '@corvanta/shared/src/body/calculators/strengthStandards.table';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { LIFT_CODES, useLiftPictures } from './useLiftPictures';

const TOOLS: readonly { lift: Lift; title: Phrase; route: 'MaxSquat' | 'MaxBench' | 'MaxDeadlift' }[] = [
  { lift: 'squat', title: phrase('Squat'), route: 'MaxSquat' },
  { lift: 'bench', title: phrase('Bench', 'lift'), route: 'MaxBench' },
  { lift: 'deadlift', title: phrase('Deadlift'), route: 'MaxDeadlift' },
];

/** The ways to the three maximum calculators. */
export function LiftToolTiles() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const pictures = useLiftPictures();
  return (
    <View style={styles.row}>
      {TOOLS.map(({ lift, title, route }) => (
        <Card key={lift} padding="p-3" style={styles.tile} onPress={() => navigation.navigate(route)}>
          <ExerciseThumbnail uri={pictures[LIFT_CODES[lift]]} size={72} edgeToEdge />
          <Text variant="label" numberOfLines={2} style={styles.title}>
            {t(title)}
          </Text>
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: { flex: 1, alignItems: 'center', gap: spacing.sm },
  title: { textAlign: 'center' },
});
