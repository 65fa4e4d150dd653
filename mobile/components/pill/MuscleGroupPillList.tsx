import { getPrimaryMuscleGroups, muscleGroupLabel } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { spacing } from '../type/tokens';
import { PillBadge } from './PillBadge';

interface MuscleGroupPillListProps {
  muscles: Parameters<typeof getPrimaryMuscleGroups>[0];
  /** How many are named at most. */
  limit?: number | undefined;
  /** Over a picture they are white. */
  variant?: 'default' | 'onImage' | undefined;
}

/** Names what an exercise or a workout is for. */
export function MuscleGroupPillList({ muscles, limit, variant = 'default' }: MuscleGroupPillListProps) {
  const { t } = useLocalization();
  const groups = getPrimaryMuscleGroups(muscles, limit);
  if (groups.length === 0) return null;
  const ink = variant === 'onImage' && { textColor: 'textOnImage', borderColor: 'rgba(255,255,255,0.45)' };
  return (
    <View style={styles.pills}>
      {groups.map((group) => (
        <PillBadge key={group.muscleGroupCode} size="sm" label={t(muscleGroupLabel(group))} {...ink} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs } });
