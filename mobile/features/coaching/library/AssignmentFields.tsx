import { isExclusiveKind } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DateRow } from '../data/DateRow';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';

export const REPLACE_TITLE = phrase('Replace their current plan');

/** The word for a plan of this kind within a sentence. */
export const KIND_WORDS: Readonly<Record<PlanKind, Phrase>> = {
  PROGRAM: phrase('program', 'within a sentence'),
  WORKOUT: phrase('workout', 'within a sentence'),
  MEAL_PLAN: phrase('meal plan', 'within a sentence'),
  RUN_PLAN: phrase('run plan', 'within a sentence'),
};

/** Today and the next Monday are each client's own, wherever the coach is. */
type FirstDay = 'today' | 'nextMonday' | (string & {});

export interface AssignmentChoices {
  /** YYYY-MM-DD where neither. */
  firstDay: FirstDay;
  notes: string;
  replaces: boolean;
}

/** The chosen day for somebody whose day it is. */
export function startDateFor(firstDay: FirstDay, day: string): string {
  if (firstDay === 'today') return day;
  return firstDay === 'nextMonday' ? addDaysYmd(mondayOf(day), 7) : firstDay;
}

export function useAssignmentChoices(firstDay: FirstDay = 'today') {
  const [choices, setChoices] = useState<AssignmentChoices>({ firstDay, notes: '', replaces: false });
  const change = (changes: Partial<AssignmentChoices>) =>
    setChoices((current) => ({ ...current, ...changes }));
  return { choices, change };
}

interface AssignmentFieldsProps {
  kind: PlanKind;
  choices: AssignmentChoices;
  onChange: (changes: Partial<AssignmentChoices>) => void;
  /** The client's day. With several clients it is the coach's. */
  today: string;
  /** The client follows another plan of this kind: the choice to replace it stands out. */
  isBlocked?: boolean;
}

const LONGEST_NOTE = 500;

/** From when a plan counts, what the coach has to say about it, and whether it takes another one's place. */
export function AssignmentFields({
  kind,
  choices,
  onChange,
  today,
  isBlocked = false,
}: AssignmentFieldsProps) {
  const { t } = useLocalization();
  const { warning, border } = useThemeColors();
  const [isPicking, setPicking] = useState(false);
  const pick = (firstDay: FirstDay) => {
    onChange({ firstDay });
    setPicking(false);
  };
  return (
    <View style={styles.fields}>
      <View>
        <View style={styles.days}>
          <Chip label={t('Today')} active={choices.firstDay === 'today'} onPress={() => pick('today')} />
          <Chip
            label={t('Next Monday')}
            active={choices.firstDay === 'nextMonday'}
            onPress={() => pick('nextMonday')}
          />
        </View>
        <DateRow
          label={t('First day')}
          value={startDateFor(choices.firstDay, today)}
          minDate={today}
          isOpen={isPicking}
          onToggle={() => setPicking(!isPicking)}
          onChange={pick}
        />
      </View>
      <FormInput
        label={t('A few words (optional)')}
        value={choices.notes}
        onChangeText={(notes) => onChange({ notes })}
        maxLength={LONGEST_NOTE}
        multiline
      />
      {isExclusiveKind(kind) && (
        <View style={[styles.replace, { borderColor: isBlocked && !choices.replaces ? warning : border }]}>
          <SettingsSwitchRow
            title={t(REPLACE_TITLE)}
            description={
              isBlocked
                ? t('They already follow a {kind} from you.', { kind: KIND_WORDS[kind] })
                : t('People follow one {kind} from you at a time.', { kind: KIND_WORDS[kind] })
            }
            value={choices.replaces}
            onValueChange={(replaces) => onChange({ replaces })}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: spacing.lg },
  days: { flexDirection: 'row', gap: spacing.sm },
  replace: { borderWidth: 1, borderRadius: 16 },
});
