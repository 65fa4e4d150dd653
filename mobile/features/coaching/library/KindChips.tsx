import { ASSIGNMENT_KIND_META, PLAN_KIND_ORDER } from '@corvanta/shared/src/coaching/coachingCopy';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { LibraryKind } from './libraryCopy';

interface KindChipsProps {
  kind: LibraryKind;
  onChange: (kind: LibraryKind) => void;
}

/** Narrows a library to one kind of plan. */
export function KindChips({ kind, onChange }: KindChipsProps) {
  const { t } = useLocalization();
  return (
    <ChipScroll>
      <Chip label={t('All')} active={kind === 'all'} onPress={() => onChange('all')} />
      {PLAN_KIND_ORDER.map((one) => (
        <Chip
          key={one}
          icon={ASSIGNMENT_KIND_META[one].icon}
          label={t(ASSIGNMENT_KIND_META[one].label)}
          active={kind === one}
          onPress={() => onChange(one)}
        />
      ))}
    </ChipScroll>
  );
}
