import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { faceOf } from '../demoFaces';

interface CheckInRowsProps {
  people: readonly string[];
  checkedIn: readonly string[];
  onToggle: (name: string) => void;
}

/** The people of a class. A press checks somebody in, another one takes it back. */
export const CheckInRows = ({ people, checkedIn, onToggle }: CheckInRowsProps) => (
  <View style={styles.rows}>
    {people.map((name) => {
      const isIn = checkedIn.includes(name);
      return (
        <PressableOpacity
          key={name}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isIn }}
          haptic="selection"
          onPress={() => onToggle(name)}
          style={styles.row}
        >
          <Avatar isNamed name={name} uri={faceOf(name)} size={36} />
          <Text style={styles.name}>{name}</Text>
          <ChoiceMark selected={isIn} />
        </PressableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  rows: { paddingBottom: spacing.md },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
});
