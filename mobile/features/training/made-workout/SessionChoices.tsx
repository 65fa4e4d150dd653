import { phrase } from '@corvanta/shared/src/localization/phrase';
import { OPTIM_SPLITS } from '@corvanta/shared/src/optim/defaultInputs';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChoiceRow } from './ChoiceRow';
import { InjuryNote } from './InjuryNote';

const GYMS = [
  { value: 'gym', label: phrase('Gym') },
  { value: 'home', label: phrase('Home gym') },
  { value: 'dumbbells', label: phrase('Two dumbbells') },
  { value: 'none', label: phrase('Nothing') },
] as const;
const GROUPINGS = [
  { value: 'straight', label: phrase('One after another') },
  { value: 'supersets', label: phrase('Supersets') },
  { value: 'circuits', label: phrase('Circuit') },
] as const;

interface SessionChoicesProps {
  minutes: readonly number[];
  wishes: WorkoutWishes;
  onChange: (wish: Partial<WorkoutWishes>) => void;
  split: OptimSplit;
  onChangeSplit: (split: OptimSplit) => void;
  /** Further choices, behind what to train. */
  children?: ReactNode;
}

/** What a session is made from, a tap each. */
export function SessionChoices({
  minutes,
  wishes,
  onChange,
  split,
  onChangeSplit,
  children,
}: SessionChoicesProps) {
  const { t } = useLocalization();
  return (
    <>
      <ChoiceRow
        label={t('Minutes')}
        options={minutes.map((value) => ({ value, label: String(value) }))}
        value={wishes.durationMinutes}
        onChange={(durationMinutes) => onChange({ durationMinutes })}
      />
      <ChoiceRow
        label={t('What you have')}
        options={GYMS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={wishes.gymChoice}
        onChange={(gymChoice) => onChange({ gymChoice })}
      />
      <ChoiceRow
        label={t('What to train')}
        options={OPTIM_SPLITS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={split}
        onChange={onChangeSplit}
      />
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
