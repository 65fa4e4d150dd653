import { runPlanMode } from '@corvanta/shared/src/running/runPlanCatalog';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Sends people who come back after an injury to somebody who can examine them. */
export function CareNotice({ goal }: { goal: string }) {
  const { t } = useLocalization();
  if (runPlanMode(goal) !== 'clinical') return null;
  return (
    <Card>
      <Text>
        {t(
          'Ask your doctor or physiotherapist before you begin. This plan does not know your injury and promises no recovery. Stop when something hurts.',
        )}
      </Text>
    </Card>
  );
}
