import { MUSCLE_GROUPS, type MuscleGroup } from '@corvanta/shared/src/muscles/muscleGroups.table';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MuscleGroupCard } from './MuscleGroupCard';
import { isRootGroup } from './pickerView';

interface MuscleGroupBrowserProps {
  onNavigateToParent: (muscleGroupCode: string, name: string, subSelection: string) => void;
  onSelectMuscleGroup: (muscleGroupCode: string) => void;
}

const SECTIONS = [
  { title: 'Upper body', codes: ['CHEST', 'BACK', 'SHOULDERS', 'TRAPEZIUS', 'NECK'] },
  { title: 'Arms', codes: ['BICEPS', 'TRICEPS', 'FOREARMS'] },
  { title: 'Core', codes: ['CORE'] },
  {
    title: 'Legs',
    codes: ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ABDUCTORS', 'HIP_ADDUCTORS'],
  },
];

const groups = SECTIONS.map(({ title, codes }) => ({
  title,
  rows: toPairs(
    MUSCLE_GROUPS.filter((group) => isRootGroup(group) && codes.includes(group.muscleGroupCode)).sort(
      (a, b) => codes.indexOf(a.muscleGroupCode) - codes.indexOf(b.muscleGroupCode),
    ),
  ),
})).filter(({ rows }) => rows.length > 0);

/** The body, group by group. */
export function MuscleGroupBrowser({ onNavigateToParent, onSelectMuscleGroup }: MuscleGroupBrowserProps) {
  const { t } = useLocalization();
  const open = ({ muscleGroupCode, muscleGroupName }: MuscleGroup) => {
    onNavigateToParent(muscleGroupCode, muscleGroupName || muscleGroupCode, t('All'));
    onSelectMuscleGroup(muscleGroupCode);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {groups.map(({ title, rows }) => (
        <View key={title} style={styles.section}>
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
  content: { padding: 16, gap: 20 },
  section: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
