import { copyOrgScheduleWeek } from '@corvanta/shared/src/api/client/copyOrgScheduleWeek.generated';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { ScheduleSlot } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { copyWeekLine, heldPlaces } from '@corvanta/shared/src/gyms/classes/slotWording';
import { useState } from 'react';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useOrgSchedule } from '../data/useOrgSchedule';
import { useRefreshOrg } from '../data/useRefreshOrg';

interface CopyWeekRowProps {
  org: LiveOrg;
  thisWeek: readonly ScheduleSlot[];
  onCopied: () => void;
}

/** Puts this week's classes on the next one, where a timetable has no dates. */
export function CopyWeekRow({ org, thisWeek, onCopied }: CopyWeekRowProps) {
  const { t } = useLocalization();
  const next = useOrgSchedule(org.orgId, 1).schedule;
  const [isAsking, setAsking] = useState(false);
  const refresh = useRefreshOrg(org.orgId);
  const { guard, isBusy } = useSubmitGuard();
  const copyWeek = () =>
    guard(async (once) => {
      let copied;
      try {
        copied = (await copyOrgScheduleWeek(org.orgId, undefined, { once })).data;
      } catch (failure) {
        haptics.error();
        toast.error(coachingErrorMessage(failure, t('Couldn’t copy the week. Try again.')));
        return;
      }
      haptics.success();
      const { length: count } = copied.nextWeek ?? thisWeek;
      toast.success(
        t('Next week is set'),
        count === 1
          ? t('{count} slot copied with their coaches. This week’s bookings stay where they are.', { count })
          : t('{count} slots copied with their coaches. This week’s bookings stay where they are.', {
              count,
            }),
      );
      onCopied();
      await refresh();
    }, thisWeek);
  if (thisWeek.length === 0) return null;
  return (
    <>
      <MenuSection margin="mx-0" marginBottom="mb-0">
        <ListItem
          icon="copy-outline"
          title={t('Copy this week to the next')}
          disabled={isBusy || !next}
          onPress={() => setAsking(true)}
        />
      </MenuSection>
      <ConfirmDialog
        open={isAsking}
        title={t('Copy this week?')}
        description={t(copyWeekLine(thisWeek, next?.slots ?? []))}
        confirmText={t('Copy')}
        destructive={Boolean(next?.slots.some((slot) => heldPlaces(slot).length > 0))}
        onConfirm={() => {
          setAsking(false);
          void copyWeek();
        }}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
