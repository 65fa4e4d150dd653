import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { expectRefusal, tellWrongField } from '#/platform/accessibility/wrongFields';
import { LiveRegion } from '../feedback/LiveRegion';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { typography, spacing } from '../type/tokens';
import { NativeTextInput, type NativeTextInputProps } from './NativeTextInput';

/** `onLeave` in place of `onBlur`, which phones call too late: a button there doesn't take the focus. */
export interface FormInputProps extends Omit<
  NativeTextInputProps,
  'style' | 'textStyle' | 'onBlur' | 'onEndEditing'
> {
  label?: string | undefined;
  value: string;
  onChangeText: (text: string) => void;
  /** Shows how many of `maxLength` characters are used. */
  showCharCount?: boolean | undefined;
  /** What is wrong with the text; shown and spoken with the field. */
  error?: string | null | undefined;
  /** What the form says elsewhere and means this field; only spoken with it. */
  refusal?: string | null | undefined;
  inputBackgroundColor?: string | undefined;
  /** Something small over the end of the field, such as a button or a mark. */
  trailing?: ReactNode;
  /** Moves to the next field with the return key, and keeps the keyboard open. */
  onNext?: (() => void) | undefined;
}

const LINE = 22;

/** A labelled text field. */
export function FormInput({
  label,
  value,
  maxLength = 80,
  multiline = false,
  numberOfLines = 3,
  showCharCount = false,
  error,
  refusal,
  inputBackgroundColor,
  trailing,
  onNext,
  accessibilityLabel = label,
  onFocus,
  onSubmitEditing,
  ...props
}: FormInputProps) {
  const { colors, themeShape } = useMobileTheme();
  const [isFocused, setFocused] = useState(false);
  const frame = useRef<ViewInstance>(null);
  const wrong = error || refusal;
  useEffect(() => (wrong ? tellWrongField(frame.current, wrong) : undefined), [wrong]);
  const borderColor = error ? colors.error : isFocused ? colors.primaryText : colors.border;
  return (
    <View style={styles.field}>
      {label ? (
        <Text aria-hidden variant="label" color="textSecondary">
          {label}
        </Text>
      ) : null}
      <View ref={frame}>
        <NativeTextInput
          placeholderTextColor={colors.textTertiary}
          selectionColor={colors.primary}
          {...(onNext && { returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: onNext })}
          {...(onSubmitEditing && {
            onSubmitEditing: (event) => {
              expectRefusal();
              onSubmitEditing(event);
            },
          })}
          {...props}
          value={value}
          maxLength={maxLength}
          multiline={multiline}
          {...(accessibilityLabel && {
            accessibilityLabel: wrong ? `${accessibilityLabel}. ${wrong}` : accessibilityLabel,
          })}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => setFocused(false)}
          style={[
            typography.bodyLarge,
            styles.input,
            multiline && [styles.multiline, { minHeight: numberOfLines * LINE + 26 }],
            Boolean(trailing) && styles.beforeTrailing,
            {
              color: colors.text,
              backgroundColor: inputBackgroundColor ?? colors.card,
              borderColor,
              borderRadius: themeShape.radii.md,
              // The ring is drawn outside the box, so that nothing moves when it appears.
              boxShadow: isFocused || error ? `0 0 0 1px ${borderColor}` : 'none',
            },
          ]}
        />
        {trailing ? <View style={styles.trailing}>{trailing}</View> : null}
      </View>
      {error || showCharCount ? (
        <View style={styles.footer}>
          {error ? (
            <LiveRegion style={styles.error}>
              <Icon name="alert-circle" size={16} color="error" />
              <Text variant="bodySmall" color="error" style={styles.errorText}>
                {error}
              </Text>
            </LiveRegion>
          ) : (
            <View />
          )}
          {showCharCount && (
            <Text variant="caption" color="textTertiary">
              {value.length}/{maxLength}
            </Text>
          )}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  input: { minHeight: 48, borderWidth: 1, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  multiline: { textAlignVertical: 'top' },
  beforeTrailing: { paddingRight: 44 },
  trailing: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 12,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  footer: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  error: { flex: 1, flexDirection: 'row', gap: spacing.sm },
  errorText: { flex: 1 },
});
