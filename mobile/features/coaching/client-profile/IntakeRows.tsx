import {
  COACH_INTAKE_STEP_IDS,
  type CoachIntakeAnswers,
  type CoachIntakeStepId,
} from '@corvanta/shared/src/coaching/intake/coachIntake';
import { applyIntakePatch, clearIntakeStep } from '@corvanta/shared/src/coaching/client/clientProfileForm';
import { COACH_INTAKE_LABELS, summarizeIntake } from '@corvanta/shared/src/coaching/intake/summarizeIntake';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { CoachIntakeFields } from '#/features/onboarding/coach-intake/CoachIntakeFields';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SheetPart, TextAction } from './SheetParts';

interface IntakeRowsProps {
  intake: CoachIntakeAnswers;
  onChange: (intake: CoachIntakeAnswers) => void;
}

/** What new clients are asked, with their answers. One question is open at a time. */
export function IntakeRows({ intake, onChange }: IntakeRowsProps) {
  const { t } = useLocalization();
  const [openId, setOpenId] = useState<CoachIntakeStepId | null>(null);
  const summaries = summarizeIntake(intake, t);
  return (
    <SheetPart title={t('What they told you')}>
      <View>
        {COACH_INTAKE_STEP_IDS.map((id, place) => {
          const summary = summaries.find((one) => one.id === id);
          const label = t(COACH_INTAKE_LABELS[id]);
          const answer = summary ? summary.value || (summary.note ?? '') : t('Not answered');
          const isOpen = id === openId;
          return (
            <View key={id}>
              {place > 0 && <Separator />}
              <PressableOpacity
                accessibilityRole="button"
                accessibilityLabel={`${label}. ${answer}`}
                accessibilityState={{ expanded: isOpen }}
                onPress={() => setOpenId(isOpen ? null : id)}
                style={styles.row}
              >
                <View style={styles.texts}>
                  <Text variant="label">{label}</Text>
                  <Text
                    variant="bodySmall"
                    color={summary ? 'textSecondary' : 'textTertiary'}
                    numberOfLines={1}
                  >
                    {answer}
                  </Text>
                </View>
                <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color="textTertiary" />
              </PressableOpacity>
              {isOpen && (
                <View style={styles.fields}>
                  <CoachIntakeFields
                    stepId={id}
                    answers={intake}
                    onChange={(patch) => onChange(applyIntakePatch(intake, patch))}
                  />
                  {summary && (
                    <TextAction
                      label={t('Clear this answer')}
                      onPress={() => onChange(clearIntakeStep(intake, id))}
                    />
                  )}
                </View>
              )}
            </View>
          );
        })}
      </View>
    </SheetPart>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  texts: { flex: 1 },
  fields: { gap: spacing.md, paddingBottom: spacing.lg },
});
