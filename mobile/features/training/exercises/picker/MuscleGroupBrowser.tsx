import type { MuscleGroup } from '@corvanta/shared/src/muscles/muscleGroups.table';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MUSCLE_SECTIONS } from '../list/muscleSections';
import { MuscleGroupCard } from './MuscleGroupCard';

interface MuscleGroupBrowserProps {
  onNavigateToParent: (muscleGroupCode: string, name: string, subSelection: string) => void;
  onSelectMuscleGroup: (muscleGroupCode: string) => void;
}

const SECTIONS = MUSCLE_SECTIONS.map(({ title, groups }) => ({ title, rows: toPairs(groups) }));

/** The body, group by group. */
export function MuscleGroupBrowser({ onNavigateToParent, onSelectMuscleGroup }: MuscleGroupBrowserProps) {
  const { t } = useLocalization();
  const open = ({ muscleGroupCode, muscleGroupName }: MuscleGroup) => {
    onNavigateToParent(muscleGroupCode, muscleGroupName || muscleGroupCode, t('All'));
    onSelectMuscleGroup(muscleGroupCode);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {SECTIONS.map(({ title, rows }) => (
        <View key={title.source} style={styles.section}>
          <SectionLabel role="heading">{t(title)}</SectionLabel>
          {rows.map(([left, right]) => (
            <View key={left.muscleGroupCode} style={styles.row}>
              <View style={styles.half}>
                <MuscleGroupCard group={left} onPress={() => open(left)} />
              </View>
              <View style={styles.half}>
                {right && <MuscleGroupCard group={right} onPress={() => open(right)} />}
              </View>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

function toPairs<Item>(items: readonly Item[]): [Item, Item?][] {
  return items.flatMap((item, index): [Item, Item?][] => {
    const next = items[index + 1];
    if (index % 2 === 1) return [];
    return [next === undefined ? [item] : [item, next]];
  });
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingVertical: spacing.lg, gap: spacing.xl },
  section: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
});
