import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { twoDigits } from '@corvanta/shared/src/utils/twoDigits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { TimeWheelPicker } from '#/components/pickers/TimeWheelPicker';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const USUAL_HOURS = { BREAKFAST: 8, LUNCH: 12, DINNER: 19, SNACK: 15, CUSTOM: 12 };

interface MealTimeRowProps {
  slot: MealSlotEnum;
  /** HH:MM */
  time: string | null;
  onChange: (time: string | null) => void;
}

/** When a planned meal is eaten. Opening it chooses the usual time. */
export function MealTimeRow({ slot, time, onChange }: MealTimeRowProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const [hours = 0, minutes = 0] = (time ?? `${USUAL_HOURS[slot]}:00`).split(':').map(Number);
  const set = (hour: number, minute: number) => onChange(`${twoDigits(hour)}:${twoDigits(minute)}`);
  return (
    <View style={styles.flush}>
      <SettingRow
        label={t('Time')}
        value={time}
        placeholder={t('Any time')}
        open={isOpen}
        onToggle={() => {
          setOpen(!isOpen);
          if (!isOpen && !time) set(hours, minutes);
        }}
      >
        <TimeWheelPicker
          compact
          hours={hours}
          minutes={minutes}
          onHoursChange={(hour) => set(hour, minutes)}
          onMinutesChange={(minute) => set(hours, minute)}
        />
        {time && (
          <Button
            variant="outline"
            title={t('Any time')}
            onPress={() => {
              setOpen(false);
              onChange(null);
            }}
          />
        )}
      </SettingRow>
    </View>
  );
}

/** The row brings its own room at the sides. */
const styles = StyleSheet.create({ flush: { marginHorizontal: -spacing.lg } });
