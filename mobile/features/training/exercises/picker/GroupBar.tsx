import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FilterPill } from '../list/FilterPill';
import { partsOfGroup } from '../list/muscleSections';
import { PillRow } from '../list/PillRow';
import type { PickerView } from './pickerView';
import { SubGroupChip } from './SubGroupChip';

interface GroupBarProps {
  group: { code: string; label: Phrase };
  partCode: string | null;
  onChange: (part: Partial<PickerView>) => void;
}

/** Names the opened group, closes it, and narrows a muscle group down to a part. */
export function GroupBar({ group, partCode, onChange }: GroupBarProps) {
  const { t } = useLocalization();
  const parts = partsOfGroup(group.code);
  return (
    <PillRow>
      <FilterPill
        label={t(group.label)}
        icon="chevron-back"
        selected
        onPress={() => onChange({ group: null, partCode: null })}
      />
      {parts.length > 0 && (
        <SubGroupChip label={t('All')} active={!partCode} onPress={() => onChange({ partCode: null })} />
      )}
      {parts.map(({ code, label }) => (
        <SubGroupChip
          key={code}
          label={t(label)}
          active={partCode === code}
          onPress={() => onChange({ partCode: code })}
        />
      ))}
    </PillRow>
  );
}
