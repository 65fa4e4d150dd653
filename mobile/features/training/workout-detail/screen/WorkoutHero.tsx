import type { MuscleUsage, Workout } from '@corvanta/shared/src/workout/Workout';
import { getCreatorDisplayName } from '@corvanta/shared/src/utils/formatters';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { MuscleGroupPillList } from '#/components/pill/MuscleGroupPillList';
import { FramedCover, hasCover } from '#/components/poster/FramedCover';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoImportStatus } from '#/features/training/video-import/VideoImportStatus';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PageCover } from '#/shell/chrome/PageCover';

export const HERO_HEIGHT = 320;
const PICTURE_WIDTH = 1200;
const BODY_HEIGHT = 216;
const BODY_IN_PANE = 186;
const MOST_PILLS = 3;
/** Muscles at rest on the dark ground. */
const BODY_COLOR = '#3b4150';

interface WorkoutHeroProps {
  workout: Workout | null;
  title: string;
  /** When it was done. */
  line?: string | undefined;
  muscles: readonly MuscleUsage[];
  isOwner: boolean;
  isPane: boolean;
  importId: string | undefined;
  actions: ReactNode;
}

/** A workout's name on its cover; without one, beside the muscles that it trains. */
export function WorkoutHero({ workout, title, line, muscles, isOwner, importId, ...page }: WorkoutHeroProps) {
  const { t } = useLocalization();
  const image = workout?.workoutBackgroundImage;
  const author = isOwner ? '' : getCreatorDisplayName(workout?.creatorProfile, '');
  return (
    <PageCover
      {...page}
      height={HERO_HEIGHT}
      line={author ? t('By {author}', { author }) : undefined}
      title={title}
      picture={
        hasCover(image) ? (
          <FramedCover
            image={image}
            frame="detailHeader"
            pixels={PICTURE_WIDTH}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <View style={[styles.body, page.isPane && styles.bodyBeside]}>
            <MuscleDiagram
              muscles={muscles}
              height={page.isPane ? BODY_IN_PANE : BODY_HEIGHT}
              bodyColor={BODY_COLOR}
            />
          </View>
        )
      }
    >
      {line ? (
        <Text variant="body" color="textOnImage">
          {line}
        </Text>
      ) : null}
      <MuscleGroupPillList muscles={muscles} limit={MOST_PILLS} variant="onImage" />
      {importId && <VideoImportStatus importId={importId} />}
    </PageCover>
  );
}

const styles = StyleSheet.create({
  body: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: spacing['3xl'] },
  bodyBeside: { paddingTop: spacing.md },
});
