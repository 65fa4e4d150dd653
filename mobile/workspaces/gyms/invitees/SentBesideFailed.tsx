import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Says that only some of the last invitations are under way. */
export function SentBesideFailed({ sent }: { sent: number }) {
  const { t } = useLocalization();
  if (sent === 0) return null;
  return (
    <Text variant="bodySmall" color="textSecondary">
      {sent === 1
        ? t('One invitation is on its way. These people weren’t invited:')
        : t('{count} invitations are on their way. These people weren’t invited:', { count: sent })}
    </Text>
  );
}
