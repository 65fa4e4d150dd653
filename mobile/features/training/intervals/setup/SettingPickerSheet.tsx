import {
  clampIntervalTimerValue,
  type IntervalTimerSetting,
} from '@corvanta/shared/src/training/intervals/standaloneTimer';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { wheelNumbers } from '#/components/pickers/wheelNumbers';
import { WheelPicker } from '#/components/pickers/WheelPicker';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SettingPickerSheetProps {
  setting: IntervalTimerSetting;
  title: string;
  value: number;
  visible: boolean;
  onClose: () => void;
  onChange: (value: number) => void;
}

const ROUNDS = wheelNumbers(1, 99);
const SIXTY = wheelNumbers(0, 59);

/** Sets a value exactly: a count, or minutes and seconds. */
export function SettingPickerSheet({
  setting,
  title,
  value,
  visible,
  onClose,
  onChange,
}: SettingPickerSheetProps) {
  const { t } = useLocalization();
  const [chosen, setChosen] = useState(value);
  const minutes = Math.floor(chosen / 60);
  const confirm = () => {
    haptics.light();
    onChange(clampIntervalTimerValue(setting, chosen));
    onClose();
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title} maxHeight={0.78}>
      <View style={styles.body}>
        {setting === 'rounds' ? (
          <WheelPicker
            accessibilityLabel={title}
            items={ROUNDS}
            selectedValue={chosen}
            onValueChange={setChosen}
          />
        ) : (
          <View style={styles.wheels}>
            <View style={styles.wheel}>
              <WheelPicker
                accessibilityLabel={t('Minutes')}
                items={SIXTY}
                selectedValue={minutes}
                onValueChange={(next) => setChosen(next * 60 + (chosen % 60))}
              />
            </View>
            <Text variant="numberLarge">:</Text>
            <View style={styles.wheel}>
              <WheelPicker
                accessibilityLabel={t('Seconds')}
                items={SIXTY}
                selectedValue={chosen % 60}
                onValueChange={(next) => setChosen(minutes * 60 + next)}
              />
            </View>
          </View>
        )}
        <Button size="lg" title={t('Set')} onPress={confirm} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: spacing.lg, gap: spacing.lg },
  wheels: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  wheel: { flex: 1 },
});
