import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { WeightWheelRow } from '#/components/amount-keyboard/WeightWheelRow';
import { BodyFigure } from '#/components/body-map/BodyFigure';
import { setMuscleDiagramModel, useMuscleDiagramModel } from '#/components/body-map/muscleDiagramModel';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { Chip } from '#/components/inputs/Chip';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { ChoiceTile } from '#/components/inputs/ChoiceTile';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { FEMININE_MUSCLES, MASCULINE_MUSCLES } from '#/features/account/physiology/physiologyMuscles';
import { MovingTourRow } from '#/features/tours/guided-tours/MovingTourRow';
import { WalkthroughsRow } from '#/features/tours/guided-tours/WalkthroughsRow';
import { PeekSensitivityRow } from '#/features/training/partner-session/PeekSensitivityRow';
import { chooseProgressionMode } from '#/features/training/progression/progressionMode';
import { useWorkoutProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { ShakeToolsRow } from '#/features/training/quick-tools/ShakeToolsRow';
import { useEffortScale } from '#/features/training/set-table/useEffortScale';
import { ScreenOnRow, TimerStartRow } from '#/features/training/workout-screen/preferenceRows';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeUserSettings, useUserSetting } from '#/lib/session/userSettings';
import { SettingsGroup } from '../SettingsGroup';
import { SettingsPage } from '../SettingsPage';

const MODES: { mode: 'auto-progression' | 'last-sets'; label: Phrase; detail: Phrase }[] = [
  {
    mode: 'auto-progression',
    label: phrase('A little more each time'),
    detail: phrase('Weight and repetitions grow with what you did, and rest when you need it.'),
  },
  {
    mode: 'last-sets',
    label: phrase('Repeat last time'),
    detail: phrase('The sets that you did last are there again.'),
  },
];

const EFFORT_SCALES = ['RIR', 'RPE'] as const;

const PAUSES = [0, 15, 30, 60, 120];

const MODELS = [
  { model: 'body', label: phrase('3D'), name: phrase('3D model') },
  { model: 'classic', label: phrase('Classic'), name: phrase('Classic model') },
] as const;

/** How workouts behave. */
export function WorkoutSettingsScreen() {
  const { t } = useLocalization();
  const { account, save } = useWorkoutProgressionAccount();
  const [effortScale] = useEffortScale();
  const pauseAfter = useUserSetting('autoStopAbandonedWorkouts') ?? 0;
  const { alertProps, showAlert } = useAlertDialog();

  const confirm = async (saving: Promise<boolean>) => {
    if (await saving) return;
    showAlert({ title: t('Error'), description: t('Failed to save your workout settings') });
  };
  const savePause = async (minutes: number) => {
    if (await changeUserSettings({ autoStopAbandonedWorkouts: minutes })) return;
    showAlert({ title: t('Error'), description: t('Failed to update auto-pause setting') });
  };
  return (
    <SettingsPage title={t('Workouts')}>
      <SettingsGroup title={t('What the next workout proposes')}>
        <View role="radiogroup" style={styles.rows}>
          {MODES.map(({ mode, label, detail }) => (
            <ChoiceRow
              key={mode}
              label={t(label)}
              detail={t(detail)}
              selected={(account.mode ?? 'auto-progression') === mode}
              onPress={() => void confirm(chooseProgressionMode(mode))}
            />
          ))}
        </View>
      </SettingsGroup>
      <SettingsGroup
        title={t('How hard a set was')}
        detail={t('RIR counts the repetitions you had left. RPE goes up to 10, when none were left.')}
      >
        <SegmentedControl
          items={EFFORT_SCALES.map((scale) => ({ value: scale, label: scale }))}
          value={effortScale}
          onChange={(scale) => void confirm(save({ effortScale: scale === 'RPE' ? 'RPE' : 'RIR' }))}
        />
      </SettingsGroup>
      <SettingsGroup
        title={t('Pause a workout that was left running')}
        detail={t('Leave the app for this long, and the workout pauses from when you left.')}
      >
        <View role="radiogroup" style={styles.chips}>
          {PAUSES.map((minutes) => (
            <Chip
              key={minutes}
              label={minutes === 0 ? t('Never') : t('{minutes} min', { minutes })}
              active={minutes === pauseAfter}
              accessibilityRole="radio"
              accessibilityState={{ checked: minutes === pauseAfter }}
              onPress={() => void savePause(minutes)}
            />
          ))}
        </View>
      </SettingsGroup>
      <SettingsGroup title={t('While you train')}>
        <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
          <TimerStartRow />
          <ScreenOnRow />
          <WeightWheelRow />
          <PeekSensitivityRow />
          <ShakeToolsRow />
        </MenuSection>
      </SettingsGroup>
      <BodyModels />
      <SettingsGroup title={t('Finding your way')}>
        <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
          <WalkthroughsRow />
          <MovingTourRow />
        </MenuSection>
      </SettingsGroup>
      <AlertDialog {...alertProps} />
    </SettingsPage>
  );
}

function BodyModels() {
  const { t } = useLocalization();
  const isFeminine = useIsFeminineDiagram();
  const current = useMuscleDiagramModel();
  return (
    <SettingsGroup title={t('The body that shows your muscles')}>
      <View role="radiogroup" style={styles.models}>
        {MODELS.map(({ model, label, name }) => (
          <View key={model} style={styles.model}>
            <ChoiceTile
              role="radio"
              label={t(label)}
              accessibilityLabel={t(name)}
              selected={model === current}
              onPress={() => setMuscleDiagramModel(model)}
              picture={
                <BodyFigure
                  side="front"
                  model={model}
                  isFeminine={isFeminine}
                  muscles={isFeminine ? FEMININE_MUSCLES : MASCULINE_MUSCLES}
                  height={164}
                />
              }
            />
          </View>
        ))}
      </View>
    </SettingsGroup>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  models: { flexDirection: 'row', gap: spacing.md },
  model: { flex: 1 },
});
