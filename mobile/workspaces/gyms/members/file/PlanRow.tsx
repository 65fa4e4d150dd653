import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface PlanRowProps {
  name: string;
  line: string;
  price: string | null;
  selected: boolean;
  disabled: boolean;
  /** Nobody may choose it here, so it stands back. */
  isFaded?: boolean | undefined;
  onPress: () => void;
}

/** A plan or a pass to choose. */
export const PlanRow = ({ name, line, price, selected, disabled, isFaded, onPress }: PlanRowProps) => (
  <View style={isFaded && styles.faded}>
    <ChoiceFrame
      selected={selected}
      disabled={disabled}
      accessibilityLabel={name}
      tick="end"
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text variant="bodyLarge" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {line}
        </Text>
      </View>
      {price && (
        <Text variant="label" style={styles.price}>
          {price}
        </Text>
      )}
    </ChoiceFrame>
  </View>
);

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, gap: 2 },
  price: { fontVariant: ['tabular-nums'] },
});
