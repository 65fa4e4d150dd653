import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TextAction } from '../client-profile/SheetParts';
import { LibraryRunPlan } from '../run-plans/LibraryRunPlan';
import { LibraryItemHead } from './LibraryItemHead';

/** What is about to be handed on. */
export function PickedPlan({ item }: { item: CoachingLibraryItem }) {
  const { t } = useLocalization();
  const [isReading, setReading] = useState(false);
  const row = (
    <LibraryItemHead item={item}>
      {item.kind === 'RUN_PLAN' && (
        <TextAction label={isReading ? t('Close') : t('Read it')} onPress={() => setReading(!isReading)} />
      )}
    </LibraryItemHead>
  );
  if (!isReading) return row;
  return (
    <>
      {row}
      <LibraryRunPlan planId={item.id} />
    </>
  );
}
