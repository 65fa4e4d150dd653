import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { type WheelEntry, WheelPicker } from '#/components/pickers/WheelPicker';
import { Text } from '#/components/type/Text';
import { useExpansion } from './EditorExpansion';

interface WheelControlProps {
  id: string;
  label: string;
  detail?: string | undefined;
  items: readonly WheelEntry[];
  value: number | null;
  format: (value: number) => string;
  placeholder?: string | undefined;
  hint?: string | undefined;
  onChange: (value: number) => void;
  /** For a value that may be missing: what its buttons say, and what it begins with. */
  optional?: { add: string; remove: string; initial: number; onRemove: () => void } | undefined;
}

/** A number that is turned to in its row. */
export function WheelControl(props: WheelControlProps) {
  const { id, label, detail, items, value, format, placeholder, hint, onChange, optional } = props;
  const row = { label, detail, placeholder, ...useExpansion(id) };
  return (
    <SettingRow {...row} value={value === null ? null : format(value)}>
      {value !== null && (
        <WheelPicker
          orientation="horizontal"
          accessibilityLabel={label}
          items={items}
          selectedValue={value}
          onValueChange={onChange}
        />
      )}
      {hint && (
        <Text variant="bodySmall" color="textTertiary">
          {hint}
        </Text>
      )}
      {optional &&
        (value === null ? (
          <Button
            variant="outline"
            icon="add"
            title={optional.add}
            onPress={() => onChange(optional.initial)}
          />
        ) : (
          <Button
            variant="outline"
            icon="close-circle-outline"
            title={optional.remove}
            onPress={optional.onRemove}
          />
        ))}
    </SettingRow>
  );
}
