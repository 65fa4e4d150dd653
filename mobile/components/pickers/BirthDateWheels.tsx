import type { BirthDateDraft } from '@corvanta/shared/src/account/birthDate';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { WheelPicker } from './WheelPicker';
import { spacing } from '../type/tokens';
import { useToday } from '#/hooks/useToday';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { wheelNumbers } from './wheelNumbers';

interface BirthDateWheelsProps {
  value: BirthDateDraft;
  onChange: (value: BirthDateDraft) => void;
}

const YOUNGEST = 13;
const OLDEST = 100;
/** Where the wheels stand until somebody turns them. */
const START = { birthYear: 1995, birthMonth: 6, birthDay: 15 };

const DAYS = wheelNumbers(1, 31);

/** Nothing is answered until a wheel turns. */
export function BirthDateWheels({ value, onChange }: BirthDateWheelsProps) {
  const { t } = useLocalization();
  const language = useExternalStore(chosenLanguage);
  const months = useMemo(() => {
    const names = new Intl.DateTimeFormat(toDeviceLocale(language), { month: 'short' });
    return wheelNumbers(1, 12, (month) => names.format(new Date(2000, month - 1, 1)));
  }, [language]);
  const thisYear = parseYmd(useToday()).getFullYear();
  const years = useMemo(() => wheelNumbers(thisYear - OLDEST, thisYear - YOUNGEST), [thisYear]);
  const shown = {
    birthYear: value.birthYear ?? START.birthYear,
    birthMonth: value.birthMonth ?? START.birthMonth,
    birthDay: value.birthDay ?? START.birthDay,
  };
  return (
    <View style={styles.wheels}>
      <WheelPicker
        accessibilityLabel={t('Day')}
        items={DAYS}
        selectedValue={shown.birthDay}
        onValueChange={(birthDay) => onChange({ ...shown, birthDay })}
      />
      <WheelPicker
        accessibilityLabel={t('Month')}
        items={months}
        selectedValue={shown.birthMonth}
        onValueChange={(birthMonth) => onChange({ ...shown, birthMonth })}
      />
      <WheelPicker
        accessibilityLabel={t('Year')}
        items={years}
        selectedValue={shown.birthYear}
        onValueChange={(birthYear) => onChange({ ...shown, birthYear })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', gap: spacing.sm } });
