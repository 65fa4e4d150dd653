import { INTAKE_NOTE_MAX_LENGTH } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { StyleSheet } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { glassSurface } from '#/components/aurora/glassStyles';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing, typography } from '#/components/type/tokens';

interface NoteProps {
  value: string | null | undefined;
  placeholder: string;
  label: string;
  onChange: (text: string) => void;
}

/** An answer in the person's own words. */
export function Note({ value, placeholder, label, onChange }: NoteProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const borderRadius = themeShape.radii.lg;
  const ground = useAuroraSkin()
    ? glassSurface(colors, isDark, borderRadius)
    : { backgroundColor: colors.surface, borderColor: colors.border, borderWidth: 1, borderRadius };
  return (
    <NativeTextInput
      multiline
      accessibilityLabel={label}
      placeholder={placeholder}
      placeholderTextColor={colors.textTertiary}
      maxLength={INTAKE_NOTE_MAX_LENGTH}
      value={value ?? ''}
      onChangeText={(text) => onChange(text.slice(0, INTAKE_NOTE_MAX_LENGTH))}
      style={[typography.body, ground, styles.note, { color: colors.text }]}
    />
  );
}

const styles = StyleSheet.create({
  note: {
    minHeight: 96,
    marginTop: spacing.lg,
    padding: spacing.lg,
    fontSize: 15,
    lineHeight: 21,
    textAlignVertical: 'top',
  },
});
