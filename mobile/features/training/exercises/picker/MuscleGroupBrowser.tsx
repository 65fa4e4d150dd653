import type { MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TileGrid } from '#/components/lists/TileGrid';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MUSCLE_SECTIONS } from '../list/muscleSections';
import { MuscleGroupCard } from './MuscleGroupCard';

interface MuscleGroupBrowserProps {
  onNavigateToParent: (muscleGroupCode: string, name: string, subSelection: string) => void;
  onSelectMuscleGroup: (muscleGroupCode: string) => void;
}

/** The body, group by group. */
export function MuscleGroupBrowser({ onNavigateToParent, onSelectMuscleGroup }: MuscleGroupBrowserProps) {
  const { t } = useLocalization();
  const open = ({ muscleGroupCode, muscleGroupName }: MuscleGroup) => {
    onNavigateToParent(muscleGroupCode, muscleGroupName || muscleGroupCode, t('All'));
    onSelectMuscleGroup(muscleGroupCode);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {MUSCLE_SECTIONS.map(({ title, groups }) => (
        <View key={title.source} style={styles.section}>
          <SectionTitle title={t(title)} />
          <TileGrid leastWidth={150}>
            {groups.map((group) => (
              <MuscleGroupCard key={group.muscleGroupCode} group={group} onPress={() => open(group)} />
            ))}
          </TileGrid>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingVertical: spacing.lg, gap: spacing.xl },
  section: { gap: spacing.md },
});
