import { wholeText } from '@corvanta/shared/src/units/numberText';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { DiaryReview, ImportResult } from './useDiaryImport';

interface ImportEndProps {
  result: ImportResult;
  /** What was only tried: nothing of it is stored yet. */
  trial?: DiaryReview | undefined;
  onImport: (review: DiaryReview) => unknown;
  onRestart: () => void;
  onClose: () => void;
}

/** What an import has brought, or would bring. */
export function ImportEnd({ result, trial, onImport, onRestart, onClose }: ImportEndProps) {
  const { t } = useLocalization();
  const [imported, days, duplicates] = [
    wholeText(result.imported),
    wholeText(result.days),
    wholeText(result.duplicates),
  ];
  if (result.imported === 0) {
    return (
      <EmptyState
        icon="checkmark-circle"
        title={t('Nothing new')}
        message={t('All of it is in your diary already.')}
        actionLabel={t('Choose another file')}
        onAction={onRestart}
      />
    );
  }
  if (trial) {
    return (
      <EmptyState
        icon="add-circle-outline"
        title={t('{count} new entries', { count: imported })}
        message={
          result.duplicates > 0
            ? t('{duplicates} are in your diary already. Nothing is stored yet.', { duplicates })
            : t('Nothing is stored yet.')
        }
        actionLabel={t('Import them')}
        onAction={() => onImport(trial)}
      />
    );
  }
  return (
    <EmptyState
      icon="checkmark-circle"
      title={t('Your diary is here')}
      message={
        result.duplicates > 0
          ? t('{imported} new entries from {days} days. {duplicates} were here already.', {
              imported,
              days,
              duplicates,
            })
          : t('{imported} entries from {days} days.', { imported, days })
      }
      actionLabel={t('Done')}
      onAction={onClose}
    />
  );
}
