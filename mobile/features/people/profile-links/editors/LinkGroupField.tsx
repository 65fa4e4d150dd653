import { PROFILE_LINK_GROUP_TITLE_MAX_LENGTH } from '@corvanta/shared/src/people/profile/linkGroups';
import { ChipRow } from '#/components/inputs/ChipRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EditorField } from './EditorField';

interface LinkGroupFieldProps {
  value: string | undefined;
  /** The groups that there are. */
  groupTitles: readonly string[];
  onChange: (groupTitle: string) => void;
}

/** The group of a link or a page: a new one, or one that is there. */
export function LinkGroupField({ value = '', groupTitles, onChange }: LinkGroupFieldProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  return (
    <>
      <EditorField
        label={t('Group')}
        placeholder={t('Stands above links that belong together')}
        value={value}
        maxLength={PROFILE_LINK_GROUP_TITLE_MAX_LENGTH}
        onChangeText={onChange}
      />
      {groupTitles.length > 0 && (
        <ChipRow chips={groupTitles} accent={primary} selected={value.trim()} onSelect={onChange} />
      )}
    </>
  );
}
