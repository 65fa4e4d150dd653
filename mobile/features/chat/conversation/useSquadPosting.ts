import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useGetSquadSettings } from '#/lib/api/hooks/useGetSquadSettings.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachStanding } from '../store/coachStanding';

/** Whether the person may write in a squad's channel, which may belong to its coach. */
export function useSquadPosting(squadId: string | undefined) {
  const { t } = useLocalization();
  const { coachSquadIds } = coachStanding.use();
  const { data, error, mutate } = useGetSquadSettings(squadId ?? '', { shouldFetch: squadId !== undefined });
  if (squadId === undefined) return { isClosed: false };
  if (data) {
    const { onlyCoachPosts } = toRecord(toRecord(data).data);
    const isClosed = onlyCoachPosts === true && !coachSquadIds.includes(squadId);
    return { isClosed, label: t('Only the coach posts here') };
  }
  if (!error) return { isClosed: true, label: t('Loading squad settings...') };
  const label = t("Couldn't load squad settings. Please try again.");
  return { isClosed: true, label, retry: () => void mutate() };
}
