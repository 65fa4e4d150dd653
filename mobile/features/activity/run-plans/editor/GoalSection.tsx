import { aimAtRace } from '@corvanta/shared/src/activity/run-plans/aimAtRace';
import { RUN_PLAN_CATALOG, selectRunGoal } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import { MILE_KM } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { withRaceDay } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SettingRow } from '#/components/kit/SettingRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExpansion } from './EditorExpansion';
import { RaceRow } from './RaceRow';
import { patch, type SettingsSectionProps, without, withUsualMinutes } from './settingsChanges';

const MOST_KM = 100;

/** What the person runs for, and when that is. */
export function GoalSection({ settings, onChange }: SettingsSectionProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const unitKm = isImperial ? MILE_KM : 1;
  const goalRow = useExpansion('goal');
  const { goal, distanceKm = 15, weeks, raceDate, bRace, startDate } = settings;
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
              onPress={() => onChange((now) => withUsualMinutes(patch({})(selectRunGoal(now, key))))}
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
              value={Math.max(1, Math.round(distanceKm / unitKm))}
              min={1}
              max={Math.floor(MOST_KM / unitKm)}
              format={(count) =>
                isImperial ? t('{distance} mi', { distance: count }) : t('{km} km', { km: count })
              }
              onChange={(count) => onChange(patch({ distanceKm: roundTo(count * unitKm, 2) }))}
            />
          }
        />
      )}
      {hasRace && (
        <RaceRow
          id="race"
          label={t('Race day')}
          date={raceDate}
          likelyDate={addDaysYmd(startDate, (weeks - 1) * 7)}
          onPick={(day) => day > startDate && onChange((now) => patch({})(aimAtRace(now, day)))}
          onRemove={() => onChange((now) => withRaceDay(without('bRace')(now)))}
        />
      )}
      {raceDate && (
        <RaceRow
          id="bRace"
          label={t('Smaller race')}
          detail={t('To practise on the way')}
          date={bRace}
          likelyDate={addDaysYmd(startDate, Math.floor(weeks / 2) * 7)}
          onPick={(day) => day > startDate && day < raceDate && onChange(patch({ bRace: day }))}
          onRemove={() => onChange(without('bRace'))}
        />
      )}
    </MenuSection>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
