import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { weeklySetTargetOf } from '@corvanta/shared/src/training/training-stats/muscleTargets';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useMuscleRecovery } from './useMuscleRecovery';

const PICTURE = 56;
const MOST = 4;

/** What the next workout could train: the rested muscles that have waited longest, large ones first. It leads to all. */
export function ReadyMuscles() {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { sections } = useMuscleRecovery();
  const ready = (sections.find(({ status }) => status === 'recovered')?.items ?? [])
    .toSorted(
      (a, b) =>
        (b.daysSinceLastWorked ?? 0) - (a.daysSinceLastWorked ?? 0) ||
        weeklySetTargetOf(b.muscleGroupCode) - weeklySetTargetOf(a.muscleGroupCode),
    )
    .slice(0, MOST)
    .map(({ muscleGroupCode, shortName }) => ({
      muscleGroupCode,
      name: t(phraseFromData(shortName, 'muscle')),
    }));
  const names = ready.map(({ name }) => name).join(', ');
  return (
    <Card
      accessibilityLabel={names ? t('Ready for next time: {muscles}', { muscles: names }) : t('Recovery')}
      onPress={() => navigation.navigate('MuscleRecovery')}
      style={styles.card}
    >
      <View style={styles.heading}>
        <Text variant="label" style={styles.grow}>
          {ready.length > 0 ? t('Ready for next time') : t('Recovery')}
        </Text>
        <Icon name="chevron-forward" size={18} color="textTertiary" />
      </View>
      {ready.length > 0 && (
        <View style={styles.row}>
          {ready.map(({ muscleGroupCode, name }) => (
            <View key={muscleGroupCode} style={styles.muscle}>
              <MuscleGroupThumbnail
                muscleGroupCode={muscleGroupCode}
                size={PICTURE}
                borderRadius={12}
                backgroundColor={surface}
              />
              <Text variant="caption" color="textSecondary" numberOfLines={2} style={styles.name}>
                {name}
              </Text>
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  heading: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  row: { flexDirection: 'row', gap: spacing.sm },
  muscle: { flex: 1, alignItems: 'center', gap: spacing.xs },
  name: { textAlign: 'center' },
});
