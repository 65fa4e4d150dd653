import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { type GymTime, isClassOver } from '@corvanta/shared/src/gyms/gymClock';
import { Fragment } from 'react';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymSectionTitle } from '../marks/GymSectionTitle';
import { classKey } from './classKey';
import { GymClassRow } from './GymClassRow';
import { useClassActions } from './useClassActions';

interface TodayClassesProps {
  gym: MemberGym;
  time: GymTime;
  now: Date;
}

/** What is still to come today, by the gym's clock. */
export function TodayClasses({ gym, time, now }: TodayClassesProps) {
  const { t } = useLocalization();
  const { act, busy, dialogs } = useClassActions(gym);
  const { org, todayClasses, demoMode } = gym;
  const left = (todayClasses ?? []).filter((entry) => !isClassOver(entry, time));
  return (
    <>
      <GymSectionTitle
        title={demoMode ? t('Demo classes') : t('Today at {gym}', { gym: org.shortName || org.name })}
      />
      <Card padding={left.length > 0 ? 'px-4 py-0' : 'p-4'}>
        {left.length === 0 && (
          <Text color="textSecondary">
            {todayClasses
              ? t('No more classes scheduled today.')
              : t('The schedule is not available right now.')}
          </Text>
        )}
        {left.map((entry, index) => (
          <Fragment key={classKey(entry)}>
            {index > 0 && <Separator />}
            <GymClassRow gym={gym} entry={entry} now={now} busy={busy} onAct={act} />
          </Fragment>
        ))}
      </Card>
      {dialogs}
    </>
  );
}
