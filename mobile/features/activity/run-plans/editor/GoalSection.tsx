import { aimAtRace } from '@corvanta/shared/src/running/aimAtRace';
import { RUN_PLAN_CATALOG, selectRunGoal } from '@corvanta/shared/src/running/runPlanCatalog';
import { withRaceDay } from '@corvanta/shared/src/running/runPlanSettings';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { DayCalendar } from '#/components/week/DayCalendar';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExpansion } from './EditorExpansion';
import { patch, type SettingsSectionProps } from './settingsChanges';

/** What the person runs for, and when that is. */
export function GoalSection({ settings, onChange }: SettingsSectionProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const goalRow = useExpansion('goal');
  const raceRow = useExpansion('race');
  const { goal, distanceKm = 15, raceDate, startDate } = settings;
  const entry = RUN_PLAN_CATALOG[goal];
  const hasRace = entry?.distanceKm !== undefined || goal === 'custom-distance';
  return (
    <MenuSection margin="mx-0" dividerInset={16}>
      <SettingRow {...goalRow} label={t('I run for')} value={entry && t(entry.label)}>
        <View style={styles.chips}>
          {Object.entries(RUN_PLAN_CATALOG).map(([key, { label }]) => (
            <Chip
              key={key}
              label={t(label)}
              active={key === goal}
              accessibilityRole="radio"
              onPress={() => onChange((now) => patch({})(selectRunGoal(now, key)))}
            />
          ))}
        </View>
      </SettingRow>
      {goal === 'custom-distance' && (
        <SettingRow
          label={t('Distance')}
          accessory={
            <NumberStepper
              accessibilityLabel={t('Distance')}
              value={distanceKm}
              min={1}
              max={100}
              format={(km) => t('{km} km', { km })}
              onChange={(km) => onChange(patch({ distanceKm: km }))}
            />
          }
        />
      )}
      {hasRace && (
        <SettingRow
          {...raceRow}
          label={t('Race day')}
          value={raceDate && calendarDayText(raceDate, language, { day: 'numeric', month: 'long' })}
          placeholder={t('None yet')}
        >
          <DayCalendar
            day={raceDate ?? addDaysYmd(startDate, (settings.weeks - 1) * 7)}
            today={today}
            onPick={(day) => day > startDate && onChange((now) => patch({})(aimAtRace(now, day)))}
          />
          {raceDate && (
            <Button
              variant="outline"
              icon="close-circle-outline"
              title={t('No race')}
              onPress={() => onChange((now) => patch({})(withRaceDay(now)))}
            />
          )}
        </SettingRow>
      )}
    </MenuSection>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
