import { StyleSheet } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { CoachBesideProps } from '#/features/training/programs/coachedTraining';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useCoachAssignment } from './useCoachAssignment';

/** Says of a workout or a program that the person's coach has given it to them. */
export function CoachBeside({ kind, id, programId }: CoachBesideProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const coach = useCoachAssignment(kind, id, programId);
  if (!coach) return null;
  const label = t('From your coach {name}', { name: coach.displayName });
  return (
    <PressableOpacity
      accessibilityLabel={label}
      onPress={() => navigation.navigate('MyCoach')}
      style={styles.row}
    >
      <Avatar uri={coach.photoUrl} name={coach.displayName} isNamed size={28} />
      <Text variant="label">{label}</Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
});
