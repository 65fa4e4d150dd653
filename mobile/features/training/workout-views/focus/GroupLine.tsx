/*
 * Shows the group of one exercise in a row, with its colour, its label and a button that plays the
 * whole group as a circuit.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWorkoutGroups } from '../groups/useWorkoutGroups';
import { playCircuitOf } from '../layout/workoutLayout';
import { PlayGroupButton } from '../PlayGroupButton';

/** Says that the exercise is done together with others, and plays them. */
export function GroupLine({ entryKey }: { entryKey: string }) {
  // Looked up by entry key on each render, so an exercise that leaves its group loses the line,
  // and the room it took, without any state here to reset.
  const group = useWorkoutGroups().groupOf(entryKey);
  if (!group) return null;
  return (
    <View style={styles.line}>
      <Icon name="link" size={18} color={group.groupColor} />
      <Text variant="label" numberOfLines={1} style={styles.name}>
        {group.groupLabel}
      </Text>
      <PlayGroupButton onPress={() => playCircuitOf(group.groupId)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginTop: spacing.sm,
  },
  name: { flex: 1 },
});
