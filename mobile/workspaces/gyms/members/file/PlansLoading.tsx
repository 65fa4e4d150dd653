import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What stands in the place of a gym's plans until they are there. */
export function PlansLoading({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { t } = useLocalization();
  if (hasFailed) return <ErrorState title={t('The plans could not be loaded')} onRetry={onRetry} />;
  return [0, 1, 2].map((place) => <Bone key={place} height={64} borderRadius={12} delay={place * 80} />);
}
