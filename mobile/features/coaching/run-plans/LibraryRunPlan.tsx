import { decodeRunningPlanSafe } from '@corvanta/shared/src/coaching/preview/clientPreview';
import { Bone } from '#/components/kit/Bone';
import { Text } from '#/components/type/Text';
import { useGetMyRunningPlan } from '#/lib/api/hooks/useGetMyRunningPlan.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RunPlanBody } from './RunPlanBody';

/** A run plan of the coach's own, which nobody runs by yet. */
export function LibraryRunPlan({ planId }: { planId: string }) {
  const { t } = useLocalization();
  const { data, error } = useGetMyRunningPlan(planId);
  const source = data?.data;
  const { document, plan } = source ? decodeRunningPlanSafe(source) : {};
  if (!source && !error) return <Bone height={160} borderRadius={16} />;
  return document && plan ? (
    <RunPlanBody document={document} plan={plan} day={document.settings.startDate} done={null} />
  ) : (
    <Text color="textTertiary">{t('This run plan could not be read.')}</Text>
  );
}
