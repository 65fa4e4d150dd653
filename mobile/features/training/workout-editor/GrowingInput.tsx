/*
 * Draws a multiline field that takes its height from its content. Each change of the content's
 * size is kept in state and laid out again, with one line as the least.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { typography } from '#/components/type/tokens';

interface GrowingInputProps {
  value: string;
  onChangeText: (text: string) => void;
  /** What belongs here; also the field's name. */
  placeholder: string;
  variant: 'h2' | 'bodyLarge';
  color?: 'text' | 'textSecondary';
  maxLength: number;
  onFocus?: (() => void) | undefined;
}

/** A text that is typed where it stands, as tall as it needs to be. The return key ends it. */
export function GrowingInput({ variant, color = 'text', placeholder, ...props }: GrowingInputProps) {
  const colors = useThemeColors();
  // The line height is taken out of the type because it also sets the first height. With a line of
  // 30, content of 60 makes the field 60 high, and content of 20 leaves it at 30, which minHeight
  // raises to 44.
  const { lineHeight = 0, ...type } = typography[variant];
  const [height, setHeight] = useState(lineHeight);
  return (
    <NativeTextInput
      {...props}
      multiline
      submitBehavior="blurAndSubmit"
      returnKeyType="done"
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={colors.textTertiary}
      selectionColor={colors.primary}
      onContentSizeChange={({ nativeEvent }) => setHeight(nativeEvent.contentSize.height)}
      style={[type, styles.input, { lineHeight, color: colors[color], height: Math.max(lineHeight, height) }]}
    />
  );
}

const styles = StyleSheet.create({ input: { minHeight: 44, padding: 0, textAlignVertical: 'center' } });
