import { SearchInput } from '#/components/inputs/SearchInput';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TemplateSearchProps {
  typed: string;
  lastPage: number;
  onChange: (text: string) => void;
}

/** Finds a questionnaire among more than one page of them. */
export function TemplateSearch({ typed, lastPage, onChange }: TemplateSearchProps) {
  const { t } = useLocalization();
  if (lastPage <= 1 && !typed) return null;
  return (
    <SearchInput
      placeholder={t('Search your questionnaires')}
      value={typed}
      onChangeText={onChange}
      onClear={() => onChange('')}
    />
  );
}
