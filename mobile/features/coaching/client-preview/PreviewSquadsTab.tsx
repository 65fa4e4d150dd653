import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Nothing of a client's social life is part of coaching. */
export function PreviewSquadsTab({ clientName }: { clientName: string }) {
  const { t } = useLocalization();
  return (
    <Card>
      <EmptyState
        icon="people-outline"
        title={t('Squads stay private')}
        message={t(
          '{name}’s squads, posts, and stories aren’t part of what clients share with their coach. Coaching covers training, nutrition, goals, and your shared chat, nothing social.',
          { name: clientName },
        )}
      />
    </Card>
  );
}
