import { StyleSheet } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DOCK } from '../chrome/studioColors';
import { STUDIO_FONT } from '../chrome/studioFont';
import type { OptionControlProps } from './OptionControlProps';

/** A text of the person's own. */
export function TextInputControl({ option, config, onUpdate }: OptionControlProps<'text'>) {
  const { t } = useLocalization();
  const { key, label, defaultValue, placeholder, multiline = false } = option;
  const value = config[key];
  return (
    <NativeTextInput
      accessibilityLabel={t(label)}
      value={typeof value === 'string' ? value : defaultValue}
      onChangeText={(text) => onUpdate(key, text)}
      placeholder={placeholder && t(placeholder)}
      placeholderTextColor={DOCK.textFaint}
      keyboardType={option.keyboardType ?? 'default'}
      autoCapitalize={option.autoCapitalize ?? 'sentences'}
      multiline={multiline}
      style={[styles.field, multiline ? styles.high : styles.low]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: DOCK.chipBorder,
    backgroundColor: DOCK.chipBg,
    color: DOCK.text,
    fontFamily: STUDIO_FONT.label,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '600',
  },
  low: { minHeight: 44, textAlignVertical: 'center' },
  high: { minHeight: 88, paddingVertical: 12, textAlignVertical: 'top' },
});
