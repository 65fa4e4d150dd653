import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import { partsOfGroup } from '../list/muscleSections';
import type { PickerView } from './pickerView';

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
    <ChipScroll>
      <Chip
        label={t(group.label)}
        icon="chevron-back"
        onPress={() => onChange({ group: null, partCode: null })}
      />
      {parts.length > 0 && (
        <Chip label={t('All')} active={!partCode} onPress={() => onChange({ partCode: null })} />
      )}
      {parts.map(({ code, label }) => (
        <Chip
          key={code}
          label={t(label)}
          active={partCode === code}
          onPress={() => onChange({ partCode: code })}
        />
      ))}
    </ChipScroll>
  );
}
