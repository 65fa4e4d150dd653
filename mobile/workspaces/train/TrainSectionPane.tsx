import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import type { TrainSection } from '#/shell/navigation/trainSection';
import { TrainChrome } from './TrainChrome';
import { TrainingHistory } from './TrainingHistory';
import { TrainingLibrary } from './TrainingLibrary';

// Its glyphs would be a fifth of what Train loads at the start.
const TrackActivitiesInsert = lazy(async () => ({
  default: (await import('./TrackActivitiesInsert')).TrackActivitiesInsert,
}));

type OtherSection = Exclude<TrainSection, 'workout'>;

/** A section beside the workout. */
export function TrainSectionPane({ section }: { section: OtherSection }) {
  if (section === 'library') return <TrainingLibrary />;
  if (section === 'history') return <TrainingHistory />;
  return (
    <TrainChrome>
      <ComingCardio />
    </TrainChrome>
  );
}

function ComingCardio() {
  const { t } = useLocalization();
  return (
    <WorkspaceScroll contentStyle={{ justifyContent: 'center' }}>
      <EmptyState
        visual={
          <View style={styles.activities}>
            <Suspense fallback={null}>
              <TrackActivitiesInsert />
            </Suspense>
          </View>
        }
        title={t("This part isn't ready yet")}
        message={t('Runs, rides and everything else that makes you breathe.')}
      />
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({ activities: { height: 78 } });
