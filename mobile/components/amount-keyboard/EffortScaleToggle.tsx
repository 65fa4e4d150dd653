/*
 * Draws a two-way choice between the RIR and RPE effort scales; the parent holds the choice,
 * passing it in and hearing of a press through onChange. The control's value is narrowed to the
 * enum there, so whatever is not RIR counts as RPE.
 */
import type { WorkoutProgressionPreferencesEffortScaleEnum } from '@corvanta/shared/src/api/valueSets/workoutProgressionPreferencesEffortScaleEnum.generated';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useLocalization } from '#/lib/localization/useLocalization';

export type EffortScale = WorkoutProgressionPreferencesEffortScaleEnum;

interface EffortScaleToggleProps {
  effortScale: EffortScale;
  onChange: (effortScale: EffortScale) => void;
}

/** Reps in reserve or effort out of ten. */
export function EffortScaleToggle({ effortScale, onChange }: EffortScaleToggleProps) {
  const { t } = useLocalization();
  return (
    <SegmentedControl
      items={[
        { value: 'RIR', label: t('RIR · reps left') },
        { value: 'RPE', label: t('RPE · out of 10') },
      ]}
      value={effortScale}
      onChange={(value) => onChange(value === 'RIR' ? 'RIR' : 'RPE')}
    />
  );
}
