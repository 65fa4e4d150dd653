/*
 * Fills a PageCover with a workout's title, author, picture and trained muscles. A usable cover
 * image is framed as the background, and otherwise CoverBody draws the muscles there. The author
 * goes into the page's own line, while the `line` given to the hero is drawn as a child, ahead of
 * the muscle pills and the state of a video import.
 */
import { getAuthorId } from '@corvanta/shared/src/training/workout/getAuthorId';
import type { MuscleUsage, Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CoverBody } from '#/components/body-map/CoverBody';
import { MuscleGroupPillList } from '#/components/pill/MuscleGroupPillList';
import { FramedCover, hasCover } from '#/components/poster/FramedCover';
import { Text } from '#/components/type/Text';
import { VideoImportStatus } from '#/features/training/video-import/VideoImportStatus';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PageCover } from '#/shell/chrome/PageCover';

export const HERO_HEIGHT = 320;
const PICTURE_WIDTH = 1200;
const MOST_PILLS = 3;

interface WorkoutHeroProps {
  /**
   * Null is allowed: the title and the muscles come from their own props, so the hero can be drawn
   * without it.
   */
  workout: Workout | null;
  title: string;
  /** When it was done. */
  line?: string | undefined;
  muscles: readonly MuscleUsage[];
  isOwner: boolean;
  /**
   * A pane also names its kind: "Finished workout" for a log, "Workout" for the rest or while
   * there is no record.
   */
  isPane: boolean;
  importId: string | undefined;
  actions: ReactNode;
}

/** A workout's name on its cover; without one, beside the muscles that it trains. */
export function WorkoutHero({ workout, title, line, muscles, isOwner, importId, ...page }: WorkoutHeroProps) {
  const { t } = useLocalization();
  const image = workout?.workoutBackgroundImage;
  // An empty name drops the "By" line, both for the owner's own workout and where no display name
  // is found.
  const author = isOwner ? '' : getCreatorDisplayName(workout?.creatorProfile, '');
  return (
    <PageCover
      {...page}
      height={HERO_HEIGHT}
      line={author ? t('By {author}', { author }) : undefined}
      title={title}
      kind={page.isPane ? t(workout?.workoutType === 'Log' ? 'Finished workout' : 'Workout') : undefined}
      picture={
        hasCover(image) ? (
          <FramedCover
            image={image}
            frame="detailHeader"
            pixels={PICTURE_WIDTH}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <CoverBody
            muscles={muscles}
            subjectCreatorProfileId={workout ? getAuthorId(workout) : undefined}
            isPane={page.isPane}
          />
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
