/*
 * A text button that hands each press to its caller and keeps no state. The visible word is just
 * “Undo”, so the spoken label adds the entry, as in “Undo Water · 250 ml”.
 */
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Text } from '#/components/type/Text';

interface UndoButtonProps {
  /** The entry that it takes back. */
  text: string;
  color?: string;
  onPress: () => void;
}

export const UndoButton = ({ text, color = 'primaryText', onPress }: UndoButtonProps) => (
  <IconHitboxButton
    accessibilityLabel={`Undo ${text}`}
    hitSlop={{ left: 4, right: 8 }}
    onPress={onPress}
    style={styles.button}
  >
    <Text variant="label" color={color}>
      Undo
    </Text>
  </IconHitboxButton>
);

/**
 * Keeps the touch target at 44 points even though the word is smaller.
 */
const styles = StyleSheet.create({ button: { minWidth: 44, minHeight: 44 } });
