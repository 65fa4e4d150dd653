import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import type { ExerciseGuide } from '@corvanta/shared/src/training/progression/guideExercise';
import { formatLoad, type LoadUnit } from '@corvanta/shared/src/training/progression/lastSession';
import { getProgressionIncrements } from '@corvanta/shared/src/training/progression/loadStepChoices';
import { withChosenCode } from '@corvanta/shared/src/training/progression/performanceHistory';
import type { WorkoutProgressionAccount } from '@corvanta/shared/src/training/progression/progressionAccount';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import { formatProgressionReason } from '@corvanta/shared/src/training/progression/progressionTexts';
import type { SetTarget } from '@corvanta/shared/src/training/progression/SetTarget';
import { adviseTrainingMax } from '@corvanta/shared/src/training/optim/suggestTrainingMax';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { plannerStore } from '../plannerStore';
import { chooseProgressionMode } from '../progressionMode';
import { saveProgressionAccount } from '../useWorkoutProgressionAccount';
import { OutcomeRow } from './OutcomeRow';
import { SheetRow } from './SheetRow';
import { TrainingMaxRow } from '../TrainingMaxRow';

interface ProgressionReasonSheetProps {
  entryKey: string;
  guide: ExerciseGuide;
  unit: LoadUnit;
  visible: boolean;
  onClose: () => void;
}

/** How a target came about, what follows from today, and what the person can settle about it. */
export function ProgressionReasonSheet({
  entryKey,
  guide,
  unit,
  visible,
  onClose,
}: ProgressionReasonSheetProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const planner = useExternalStore(plannerStore);
  const name = useEntryPart(entryKey, (entry) => entry && nameEntry(entry, t));
  if (planner.at !== 'ready' || !guide.target) return null;

  const { context } = planner;
  const { target, increment, trainingMaxKg } = guide;
  const reason = target.result && formatProgressionReason(target.result, unit);
  const isWritten = target.result?.kind === 'written';
  const chosen = withChosenCode(guide.exercise);
  const code = normalizeCode(chosen.exerciseCode);
  const steps = getProgressionIncrements(increment.incrementKg, context.measurementSystem ?? 'metric').steps;
  const { programId } = context;
  const usesTrainingMax =
    progressionAdditionalData(guide.exercise).prescription?.rule === 'percentTrainingMax';

  const save = async (patch: WorkoutProgressionAccount) => {
    if (!(await saveProgressionAccount(patch))) toast.error(t('That could not be saved. Please try again.'));
  };
  const repeatLastTime = () => {
    onClose();
    void chooseProgressionMode('last-sets');
  };

  return (
    <BottomSheet visible={visible} onClose={onClose} title={name} keyboardAvoiding>
      <View style={styles.body}>
        <SheetRow label={t('Today')} colors={colors}>
          <Text variant="h2">{targetText(target, unit)}</Text>
          <Text color="textSecondary">{reason ? t(reason) : t('As planned')}</Text>
        </SheetRow>
        {hasOutcomes(target) && (
          <SheetRow label={t('Next time')} colors={colors}>
            <OutcomeRow
              icon="trending-up"
              color={colors.success}
              when={t('{reps} reps in every set', { reps: target.maxReps })}
              then={t('The weight goes up.')}
            />
            <OutcomeRow
              icon="repeat"
              color={colors.primaryText}
              when={t('Fewer in some')}
              then={t('Same weight, and one more rep.')}
            />
            <OutcomeRow
              icon="trending-down"
              color={colors.warning}
              when={t('Fewer than {reps}', { reps: target.minReps })}
              then={t('Same weight again.')}
              note={t('After three times it gets lighter.')}
            />
          </SheetRow>
        )}
        {target.weightKg !== null && !increment.availableLoadsKg && !isWritten && (
          <SheetRow label={t('Goes up by')} colors={colors}>
            <View style={styles.chips}>
              {steps.map(({ value, label }) => (
                <Chip
                  key={label}
                  label={label}
                  active={value === increment.incrementKg}
                  onPress={() => void save({ incrementOverridesKg: { [code]: value } })}
                />
              ))}
            </View>
          </SheetRow>
        )}
        {programId && usesTrainingMax && (
          <SheetRow label={t('Training max')} colors={colors}>
            <TrainingMaxRow
              key={trainingMaxKg}
              trainingMaxKg={trainingMaxKg}
              suggestion={adviseTrainingMax(chosen, context.history, {
                trainingMaxKg,
                incrementKg: increment.incrementKg,
                now: context.now,
              })}
              unit={unit}
              onSave={(kilograms) => void save({ trainingMaxesKg: { [programId]: { [code]: kilograms } } })}
            />
          </SheetRow>
        )}
        {!isWritten && (
          <Button title={t('Repeat last time instead')} variant="secondary" onPress={repeatLastTime} />
        )}
      </View>
    </BottomSheet>
  );
}

type RangedTarget = SetTarget & { minReps: number; maxReps: number };

const hasOutcomes = (target: SetTarget): target is RangedTarget =>
  Boolean(target.weightKg && target.minReps && target.maxReps && target.minReps < target.maxReps) &&
  target.result?.kind !== 'written' &&
  target.result?.kind !== 'training-max' &&
  target.result?.kind !== 'deload';

function targetText({ weightKg, reps, minReps, maxReps }: SetTarget, unit: LoadUnit): string {
  const count = reps ?? (minReps === maxReps ? minReps : `${minReps}-${maxReps}`);
  return weightKg ? `${formatLoad(weightKg, unit)} ${unit} × ${count}` : `× ${count}`;
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: spacing.lg, gap: spacing.xl },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
