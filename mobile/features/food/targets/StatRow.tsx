import type { ViewInstance } from 'react-native';
import { SettingRow } from '#/components/kit/SettingRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type BodyStat, STAT_LABELS, statText } from './statValues';
import { StatWheels } from './StatWheels';
import type { MacroGoalsForm } from './useMacroGoalsForm';

interface StatRowProps {
  stat: BodyStat;
  form: MacroGoalsForm;
  /** The one row that is open. */
  openStat: BodyStat | null;
  onOpen: (stat: BodyStat | null) => void;
  /** Gets the wheels once they have their place. */
  onWheelsLayout?: ((wheels: ViewInstance) => void) | undefined;
}

/** A number about the body, which opens its wheels in place. */
export function StatRow({ stat, form, openStat, onOpen, onWheelsLayout }: StatRowProps) {
  const { t } = useLocalization();
  const isOpen = openStat === stat;
  return (
    <SettingRow
      label={t(STAT_LABELS[stat])}
      value={statText(stat, form[stat], form.ms)}
      open={isOpen}
      onToggle={() => onOpen(isOpen ? null : stat)}
      onEditorLayout={onWheelsLayout}
    >
      <StatWheels
        stat={stat}
        value={form[stat]}
        system={form.ms}
        onChange={(value) => form.change({ [stat]: value })}
      />
    </SettingRow>
  );
}
