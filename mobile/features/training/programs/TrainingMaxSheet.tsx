import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { WorkoutProgressionAccount } from '@corvanta/shared/src/training/progression/progressionAccount';
import { suggestTrainingMax } from '@corvanta/shared/src/training/optim/suggestTrainingMax';
import type { TrainingMaxLift } from '@corvanta/shared/src/training/programs/trainingMaxLifts';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import {
  type KnownHistory,
  readProgressionHistory,
} from '#/features/training/progression/readProgressionHistory';
import { TrainingMaxRow } from '#/features/training/progression/TrainingMaxRow';
import { useWorkoutProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface TrainingMaxSheetProps {
  programId: string;
  lifts: readonly TrainingMaxLift[];
  hasBegun: boolean;
  visible: boolean;
  onClose: () => void;
  onDone: () => void;
}

/** Asks for what a program's percentages are of, and proposes it from what the person has lifted. */
export function TrainingMaxSheet({
  programId,
  lifts,
  hasBegun,
  visible,
  onClose,
  onDone,
}: TrainingMaxSheetProps) {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const { account, save } = useWorkoutProgressionAccount();
  const profileId = authData?.userInfo.creatorProfileId;
  const [known, setKnown] = useState<KnownHistory>();
  useEffect(() => {
    if (visible) void readProgressionHistory(profileId).then(setKnown, () => undefined);
  }, [profileId, visible]);

  const maxes = account.trainingMaxesKg?.[programId] ?? {};
  const [typed, setTyped] = useState<Readonly<Record<string, number | null>>>({});
  const keep = (maxesKg: Record<string, number>) => {
    const patch: WorkoutProgressionAccount = { trainingMaxesKg: { [programId]: maxesKg } };
    void save(patch);
  };
  const finish = () => {
    // A start right after typing takes what the fields show, though it is not saved yet.
    const unsaved = Object.entries(typed).filter((field): field is [string, number] => field[1] !== null);
    if (unsaved.length > 0) keep(Object.fromEntries(unsaved));
    onDone();
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Your training maxes')} keyboardAvoiding>
      <View style={styles.body}>
        <Text color="textSecondary">
          {t(
            'This program works with shares of what you can lift once. A little less than your best is right.',
          )}
        </Text>
        {lifts.map(({ exerciseCode, exerciseName, exercise }) => {
          const code = normalizeCode(exerciseCode);
          return (
            <View key={code} style={styles.lift}>
              <Text variant="label">{nameExercise({ exerciseName }, t)}</Text>
              <TrainingMaxRow
                key={maxes[code]}
                trainingMaxKg={maxes[code] ?? null}
                suggestion={known && !maxes[code] ? suggestTrainingMax(exercise, known.history, known) : null}
                unit={measurementSystem === 'imperial' ? 'lb' : 'kg'}
                onSave={(kilograms) => {
                  setTyped((now) => ({ ...now, [code]: null }));
                  keep({ [code]: kilograms });
                }}
                onType={(kilograms) => setTyped((now) => ({ ...now, [code]: kilograms }))}
              />
            </View>
          );
        })}
        <Button size="lg" title={hasBegun ? t('Save') : t('Start the program')} onPress={finish} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: spacing.lg, gap: spacing.lg },
  lift: { gap: spacing.sm },
});
