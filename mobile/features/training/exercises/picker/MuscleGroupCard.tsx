import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const PICTURE = 96;

export function MuscleGroupCard({ group, onPress }: { group: MuscleGroup; onPress: () => void }) {
  const { t } = useLocalization();
  const name = t(phraseFromData(group.muscleGroupName || group.muscleGroupCode, 'muscle'));
  return (
    <Card padding="p-3" onPress={onPress} accessibilityLabel={name} style={styles.card}>
      <MuscleGroupThumbnail {...group} size={PICTURE} />
      <Text variant="label" align="center" numberOfLines={2}>
        {name}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', gap: spacing.sm } });
