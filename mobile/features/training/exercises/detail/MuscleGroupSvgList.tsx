import { phraseFromData, type Translate } from '@corvanta/shared/src/localization/phrase';
import type { ExerciseMuscle } from '@corvanta/shared/src/training/exercises/Exercise';
import type { MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import {
  findMuscleGroup,
  getMuscleGroupsFromMuscleData,
  getMuscleGroupUsageFromMuscleData,
  type MuscleGroupUsage,
} from '@corvanta/shared/src/body/muscles/muscleGroups';
import { MUSCLES } from '@corvanta/shared/src/body/muscles/muscles.table';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TileGrid } from '#/components/lists/TileGrid';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LegendChip } from './LegendChip';
import { MuscleTile } from './MuscleTile';

interface MuscleTileItem {
  key: string;
  group: MuscleGroup;
  accentColor: string;
  isPrimary: boolean;
  usage: Pick<MuscleGroupUsage, 'share' | 'relative'> | undefined;
}

const PRIMARY = '#dc2626';
const SECONDARY = '#3b82f6';
const nameByMuscle = new Map<string, string>(MUSCLES.map((muscle) => [muscle.muscleCode, muscle.muscleName]));

/** What an exercise trains, group by group. Pressing one tells which of its muscles, and how much of the work they do. */
export function MuscleGroupSvgList({ muscles }: { muscles: readonly ExerciseMuscle[] }) {
  const { t } = useLocalization();
  const items = useMemo(() => toItems(muscles), [muscles]);
  const [selectedKey, setSelectedKey] = useState<string | null>(null);
  const selected = items.find(({ key }) => key === selectedKey);
  return (
    <View style={styles.list}>
      <View style={styles.legend}>
        <LegendChip color={PRIMARY} label={t('Primary')} textColor="textSecondary" />
        {items.some(({ isPrimary }) => !isPrimary) && (
          <LegendChip color={SECONDARY} label={t('Secondary')} textColor="textSecondary" />
        )}
      </View>
      <TileGrid leastWidth={92}>
        {items.map((item) => (
          <MuscleTile
            {...item}
            key={item.key}
            isSelected={item.key === selectedKey}
            onPress={() => setSelectedKey(item.key === selectedKey ? null : item.key)}
          />
        ))}
      </TileGrid>
      {selected && (
        <Text variant="bodySmall" color="textSecondary" accessibilityLiveRegion="polite">
          {describeWork(selected, muscles, t)}
        </Text>
      )}
    </View>
  );
}

function toItems(muscles: readonly ExerciseMuscle[]): MuscleTileItem[] {
  const usageByGroup = new Map(
    getMuscleGroupUsageFromMuscleData(muscles).map(({ muscleGroup, share, relative }) => [
      muscleGroup.muscleGroupCode,
      { share, relative },
    ]),
  );
  const primaryGroups = new Set(
    muscles.flatMap(({ muscleCode, isPrimary }) => (isPrimary ? (findMuscleGroup(muscleCode) ?? []) : [])),
  );
  const primaryCodes = new Set([...primaryGroups].map(({ muscleGroupCode }) => muscleGroupCode));
  return getMuscleGroupsFromMuscleData(muscles)
    .map((group) => {
      const isPrimary = primaryCodes.has(group.muscleGroupCode);
      return {
        key: group.muscleGroupCode,
        group,
        accentColor: isPrimary ? PRIMARY : SECONDARY,
        isPrimary,
        usage: usageByGroup.get(group.muscleGroupCode),
      };
    })
    .sort((a, b) => Number(b.isPrimary) - Number(a.isPrimary));
}

/** "72% of the work: Chest (Lower), Chest (Upper)". */
function describeWork({ group, usage }: MuscleTileItem, muscles: readonly ExerciseMuscle[], t: Translate) {
  const names = muscles
    .filter(({ muscleCode }) => findMuscleGroup(muscleCode)?.muscleGroupCode === group.muscleGroupCode)
    .map(({ muscleCode }) => t(phraseFromData(nameByMuscle.get(muscleCode) ?? muscleCode, 'muscle')))
    .join(', ');
  if (!usage) return names;
  return t('{share}% of the work: {muscles}', { share: Math.round(usage.share * 100), muscles: names });
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  legend: { flexDirection: 'row', gap: spacing.lg },
});
