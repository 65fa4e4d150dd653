/*
 * Shows a row that offers to send a training job or a route to a Garmin watch, together with the
 * sheet that the row opens. garminReadiness turns the status and the kind of job into a state, and
 * that state picks between nothing, a placeholder, a row leading to the Garmin screen, and the row
 * with the sheet. The same status holds earlier sends, which set the row's subtitle and are listed
 * in the sheet. It is read anew after a try and after a removal.
 */
import { GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { Bone } from '#/components/kit/Bone';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useWearableHealthKnown } from '../wearable/useWearableHealthKnown';
import { useGarminStatus } from './connection/useGarminStatus';
import { EarlierSends, latestSendDay } from './send/EarlierSends';
import { type GarminJob, garminJobItems, garminJobSize } from './send/GarminJob';
import { garminReadiness } from './send/garminReadiness';
import { GarminSendSheetView } from './send/GarminSendSheetView';
import { pushesFor } from './send/pushesFor';
import { useGarminSend } from './send/useGarminSend';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface GarminSendCardProps {
  job: GarminJob;
  /** What there is to choose before it is sent. */
  children?: ReactNode;
}

/** Offers to send something to the person's watch. People without one don't see it. */
export function GarminSendCard({ job, children }: GarminSendCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const leaveSheet = useLeaveSheet();
  const profileId = useAuth().authData?.userInfo.creatorProfileId ?? null;
  const { known } = useWearableHealthKnown(profileId);
  const { status, isLoading, mutate } = useGarminStatus();
  // A route depends on the courses feature; the other four kinds all depend on workouts.
  const target = job.kind === 'route' ? 'courses' : 'workouts';
  // Most people have no watch, so that only those who do are shown a place for it.
  const readiness = garminReadiness(status, target, isLoading && known);
  // Called in every state, even when nothing is shown, because hooks must run in the same order on
  // each render. needsNotice is read only in the ready state and is false otherwise.
  const sending = useGarminSend({
    job,
    needsNotice: readiness.state === 'ready' && readiness.needsNotice,
    // Reads the status again so that the subtitle and the list of earlier sends follow. Nobody
    // waits for it, so a failure is reported here.
    onTried: () => void mutate().catch(reportUnexpected),
  });
  const pushes = pushesFor(status?.pushes, garminJobItems(job));
  const sentOn = latestSendDay(pushes);
  // Leaves the sheet before navigating, so that it isn't left open over the Garmin screen.
  const toConnection = () => {
    leaveSheet();
    navigation.navigate('Garmin');
  };
  const title = t(TITLES[job.kind]);
  const content = describeContent(job);
  const name = GARMIN_CONNECT_NAME;

  // Shared by three states, which differ only in subtitle and in what a press does.
  const row = (subtitle: string, onPress: () => void) => (
    <MenuSection margin="mx-0" marginBottom="mb-0">
      <ListItem icon="watch-outline" showChevron {...{ title, subtitle, onPress }} />
    </MenuSection>
  );
  switch (readiness.state) {
    case 'hidden':
      return null;
    case 'loading':
      return <Bone height={68} borderRadius={16} />;
    case 'reconnect':
      return row(t('Reconnect {name} first', { name }), toConnection);
    case 'turnOnSetting':
      return row(
        t('Turn on “{setting}” in {name} first', { setting: readiness.setting, name }),
        toConnection,
      );
    // open gets true only when there is nothing to choose and no earlier send. A single workout
    // never sent before gives true; the week card passes day chips as children and so gives false.
    case 'ready':
      return (
        <>
          {row(sentOn ? t('Sent on {day}', { day: sentOn }) : t('With {name}', { name }), () =>
            sending.open(!children && !sentOn),
          )}
          <GarminSendSheetView title={title} sending={sending} onConnection={toConnection}>
            {content && <Text variant="bodyLarge">{t(content)}</Text>}
            {children}
            <EarlierSends pushes={pushes} onRemoved={() => mutate()} />
          </GarminSendSheetView>
        </>
      );
  }
}

/**
 * The Record type asks for a title for each kind, so a new kind doesn't compile without one. The
 * phrases are translated later, by t in the component.
 */
const TITLES: Readonly<Record<GarminJob['kind'], Phrase>> = {
  workout: phrase('Send to your watch'),
  week: phrase('Send this week to your watch'),
  run: phrase('Send this run to your watch'),
  runWeek: phrase('Send this week’s runs to your watch'),
  route: phrase('Send this route to your watch'),
};

/** Null where the title says it all. */
function describeContent(job: GarminJob): Phrase | null {
  // A week of size 3 reads “3 workouts, each on its day”. A single workout, run or route gives
  // null, and the sheet leaves the line out.
  const count = garminJobSize(job);
  if (job.kind === 'week') return phrase('{count} workouts, each on its day', { count });
  return job.kind === 'runWeek' ? phrase('{count} runs, each on its day', { count }) : null;
}
