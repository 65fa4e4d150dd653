import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChoiceRow } from './ChoiceRow';
import { GearChoice } from './GearChoice';
import { InjuryNote } from '../InjuryNote';

const GROUPINGS = [
  { value: 'straight', label: phrase('One after another') },
  { value: 'supersets', label: phrase('Supersets') },
  { value: 'circuits', label: phrase('Circuit') },
] as const;

interface SessionChoicesProps {
  minutes: readonly number[];
  wishes: WorkoutWishes;
  onChange: (wish: Partial<WorkoutWishes>) => void;
  /** Further choices, behind time and equipment. */
  children?: ReactNode;
}

/** What a session is made from, a tap each. */
export function SessionChoices({ minutes, wishes, onChange, children }: SessionChoicesProps) {
  const { t } = useLocalization();
  return (
    <>
      <ChoiceRow
        label={t('Minutes')}
        options={minutes.map((value) => ({ value, label: String(value) }))}
        value={wishes.durationMinutes}
        onChange={(durationMinutes) => onChange({ durationMinutes })}
      />
      <GearChoice {...{ wishes, onChange }} />
      {children}
      <ChoiceRow
        label={t('In which order')}
        options={GROUPINGS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={wishes.grouping}
        onChange={(grouping) => onChange({ grouping })}
      />
      <View>
        <SettingsSwitchRow
          title={t('Warm-up sets')}
          value={wishes.warmup}
          onValueChange={(warmup) => onChange({ warmup })}
          paddingHorizontal={0}
        />
        <SettingsSwitchRow
          title={t('Cardio')}
          value={wishes.cardio}
          onValueChange={(cardio) => onChange({ cardio })}
          paddingHorizontal={0}
        />
        <SettingsSwitchRow
          title={t('Stretch at the end')}
          value={wishes.cooldown}
          onValueChange={(cooldown) => onChange({ cooldown })}
          paddingHorizontal={0}
        />
      </View>
      <InjuryNote />
    </>
  );
}
