import { phrase } from '@corvanta/shared/src/localization/phrase';
import { runPlanMode } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import type { RunPlanSettings } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { runSessionBlueprint } from '@corvanta/shared/src/activity/run-plans/runSessionBlueprint';
import {
  NORWEGIAN_INTERVAL_DEFAULTS,
  norwegianSteps,
} from '@corvanta/shared/src/activity/run-plans/runSteps';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { IntervalBlueprintBar } from '#/components/interval-bar/IntervalBlueprintBar';
import { SettingRow } from '#/components/kit/SettingRow';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChoiceControl } from './ChoiceControl';
import { patch, type SettingsSectionProps, without } from './settingsChanges';
import { WheelControl } from './WheelControl';
import { LONGEST_MINUTE_ITEMS, nearestItemValue, WEEKLY_MINUTE_ITEMS } from './wheelItems';

const FOCUS = { balanced: phrase('Balanced'), intervals: phrase('Intervals'), tempo: phrase('Tempo') };
const TERRAIN = { flat: phrase('Flat'), rolling: phrase('Rolling'), hilly: phrase('Hilly') };
const DIFFICULTY = { normal: phrase('Normal'), challenging: phrase('Challenging') };

/** What the harder runs are like, and how much running is enough. */
export function SessionSection(props: SettingsSectionProps) {
  const { settings, onChange } = props;
  const { t } = useLocalization();
  const { sessionFocus = 'balanced', terrain = 'flat', difficulty = 'normal', fastTrack = false } = settings;
  const { maxWeeklyMinutes, maxLongRunMinutes } = settings;
  const isReturn = runPlanMode(settings.goal) === 'return';
  const inMinutes = (minutes: number) => t('{minutes} min', { minutes });
  const cap = { placeholder: t('No limit'), format: inMinutes };
  return (
    <MenuSection title={t('Your runs')} margin="mx-0" dividerInset={16}>
      {settings.goal === 'norwegian' ? (
        <IntervalControls {...props} />
      ) : (
        <ChoiceControl
          label={t('Focus')}
          options={FOCUS}
          value={sessionFocus}
          onChange={(value) => onChange(patch({ sessionFocus: value }))}
        />
      )}
      <ChoiceControl
        label={t('Terrain')}
        options={TERRAIN}
        value={terrain}
        onChange={(value) => onChange(patch({ terrain: value }))}
      />
      <ChoiceControl
        label={t('Hard runs')}
        options={DIFFICULTY}
        value={difficulty}
        onChange={(value) => onChange(patch({ difficulty: value }))}
      />
      {isReturn && (
        <SettingsSwitchRow
          title={t('Faster return')}
          description={t('For a short break, after which running feels as it did before.')}
          value={fastTrack}
          onValueChange={(value) => onChange(patch({ fastTrack: value }))}
        />
      )}
      <WheelControl
        {...cap}
        id="maxWeeklyMinutes"
        label={t('Most in a week')}
        items={WEEKLY_MINUTE_ITEMS}
        value={
          maxWeeklyMinutes === undefined ? null : nearestItemValue(WEEKLY_MINUTE_ITEMS, maxWeeklyMinutes)
        }
        onChange={(minutes) => onChange(patch({ maxWeeklyMinutes: minutes }))}
        optional={{
          add: t('Set a limit'),
          remove: t('No limit'),
          initial: defaultCap('maxWeeklyMinutes', settings, { min: 30, max: 900 }),
          onRemove: () => onChange(without('maxWeeklyMinutes')),
        }}
      />
      <WheelControl
        {...cap}
        id="maxLongRunMinutes"
        label={t('Longest long run')}
        items={LONGEST_MINUTE_ITEMS}
        value={
          maxLongRunMinutes === undefined ? null : nearestItemValue(LONGEST_MINUTE_ITEMS, maxLongRunMinutes)
        }
        onChange={(minutes) => onChange(patch({ maxLongRunMinutes: minutes }))}
        optional={{
          add: t('Set a limit'),
          remove: t('No limit'),
          initial: defaultCap('maxLongRunMinutes', settings, { min: 10, max: 300 }),
          onRemove: () => onChange(without('maxLongRunMinutes')),
        }}
      />
    </MenuSection>
  );
}

/** A limit that leaves room to grow. */
function defaultCap(
  key: 'maxWeeklyMinutes' | 'maxLongRunMinutes',
  { weeklyMinutes, longestMinutes }: RunPlanSettings,
  { min, max }: { min: number; max: number },
): number {
  const upToFive = (minutes: number) => Math.ceil((minutes * 1.5) / 5) * 5;
  const start = key === 'maxWeeklyMinutes' ? upToFive(weeklyMinutes) : Math.max(60, upToFive(longestMinutes));
  return clamp(start, min, max);
}

/** The intervals of a plan that is all about one session. */
function IntervalControls({ settings, onChange }: SettingsSectionProps) {
  const { t } = useLocalization();
  const { work, recovery, repetitions } = NORWEGIAN_INTERVAL_DEFAULTS;
  const rows = [
    { key: 'intervalRepetitions', label: t('Repetitions'), initial: repetitions, min: 1, max: 10, step: 1 },
    { key: 'intervalWorkSeconds', label: t('Hard'), initial: work, min: 30, max: 900, step: 30 },
    {
      key: 'intervalRecoverySeconds',
      label: t('Easy between'),
      initial: recovery,
      min: 30,
      max: 600,
      step: 30,
    },
  ] as const;
  return (
    <View>
      <View style={styles.preview}>
        <Text variant="label">{t('Your session')}</Text>
        <IntervalPreview settings={settings} />
      </View>
      {rows.map(({ key, label, initial, ...bounds }) => (
        <SettingRow
          key={key}
          label={label}
          accessory={
            <NumberStepper
              {...bounds}
              accessibilityLabel={label}
              value={settings[key] ?? initial}
              format={key === 'intervalRepetitions' ? String : clockText}
              onChange={(value) => onChange(patch({ [key]: value }))}
            />
          }
        />
      ))}
    </View>
  );
}

function IntervalPreview({ settings }: { settings: RunPlanSettings }) {
  const steps = norwegianSteps(
    settings.intervalWorkSeconds,
    settings.intervalRecoverySeconds,
    settings.intervalRepetitions,
  );
  const blueprint = runSessionBlueprint({ kind: 'intervals', steps });
  return blueprint && <IntervalBlueprintBar blueprint={blueprint} />;
}

const styles = StyleSheet.create({
  preview: {
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.lg,
    paddingBottom: spacing.xs,
    gap: spacing.md,
  },
});
