import type { ScheduleCoach } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { coachChipNames } from '@corvanta/shared/src/gyms/members/rosterWording';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipChoice } from '../data/ChipChoice';

interface CoachChoiceProps {
  coaches: readonly ScheduleCoach[];
  value: string | null;
  /** What it is called to choose none. */
  none?: string | undefined;
  disabled?: boolean | undefined;
  onChange: (staffId: string | null) => void;
}

/** Who looks after somebody, or leads a class. A gym without coaches has nothing to choose. */
export function CoachChoice({ coaches, none, ...choice }: CoachChoiceProps) {
  const { t } = useLocalization();
  if (coaches.length === 0) return null;
  const names = coachChipNames(coaches);
  return (
    <ChipChoice
      label={t('Coach')}
      options={[
        { value: null, label: none ?? t('Nobody') },
        ...coaches.map(({ staffId }) => ({ value: staffId, label: names.get(staffId) ?? '' })),
      ]}
      {...choice}
    />
  );
}
