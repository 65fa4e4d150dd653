/*
 * Wraps a title, a note and any extra content in a ChoiceFrame. Selection belongs to the caller,
 * which passes selected and handles onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/**
 * Title and note are also joined into the accessibility label. What is in children is not part of
 * that label, so anything essential belongs in the note.
 */
interface OptionShellProps {
  title: string;
  note: string;
  selected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One way to be reminded, with what it is like. */
export const OptionShell = ({ title, note, selected, onPress, children }: OptionShellProps) => (
  <ChoiceFrame
    selected={selected}
    accessibilityLabel={`${title}. ${note}`}
    onPress={onPress}
    style={styles.shell}
  >
    <View style={styles.texts}>
      <Text variant="h4">{title}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {note}
      </Text>
    </View>
    {children}
  </ChoiceFrame>
);

const styles = StyleSheet.create({
  shell: { gap: spacing.md, padding: spacing.lg },
  texts: { gap: 2, paddingRight: spacing.xl },
});
