/*
 * Turns an exercise's media into groups of playable videos, one group for each media entry that
 * has any. Each entry is named, sorted and stripped of pictures first, and groups left empty are
 * dropped after that. A pager over the videos gets its page index from the scroll offset, held
 * between the first and the last page.
 */
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { CreatorProfile } from '@corvanta/shared/src/account/CreatorProfile';
import type { ExerciseMedia } from '@corvanta/shared/src/training/exercises/Exercise';
import { isImageMediaAsset } from '@corvanta/shared/src/media/mediaAssetImage';

export interface VideoItem {
  key: string;
  url: string;
  posterUrl: string | undefined;
  posterThumbHash: string | null;
  creator: CreatorProfile | null;
}

/** One creator's videos of an exercise. */
export interface VideoGroup {
  key: string;
  creator: CreatorProfile | null;
  label: string;
  videos: VideoItem[];
}

/** The playable videos, grouped by their creators. */
export const toVideoGroups = (
  media: readonly ExerciseMedia[] | null | undefined,
  t: Translate,
): VideoGroup[] =>
  (media ?? [])
    .map((one, position) => toVideoGroup(one, position, t))
    .filter(({ videos }) => videos.length > 0);

function toVideoGroup(
  { creatorProfile, exerciseVideos }: ExerciseMedia,
  position: number,
  t: Translate,
): VideoGroup {
  const creator = creatorProfile ?? null;
  // Empty names are passed over like missing ones. The number counts entries before empty groups
  // are dropped, so numbers on screen may skip.
  const label =
    creator?.displayName ||
    creator?.fullName ||
    creator?.userName ||
    t('Creator {number}', { number: position + 1 });
  // The position keeps two entries without a creator id apart.
  const key = creator?.creatorProfileId || `${position}-${label}`;
  // Sorts a copy, so the caller's media stay as they are. Videos without an order count as 0, and
  // equal ones keep their sequence.
  const sorted = (exerciseVideos ?? []).toSorted((a, b) => (a.sortOrder ?? 0) - (b.sortOrder ?? 0));
  const videos = sorted.flatMap(
    ({ videoMediaAsset: asset, thumbnailMediaAsset: poster }, index): VideoItem[] => {
      if (!asset?.fileUrl || isImageMediaAsset(asset)) return [];
      return [
        {
          key: asset.mediaAssetId || `${key}-${index}-${asset.fileUrl}`,
          url: asset.fileUrl,
          posterUrl: poster?.fileUrl ?? undefined,
          posterThumbHash: poster?.thumbHash ?? null,
          creator,
        },
      ];
    },
  );
  return { key, creator, label, videos };
}

/** The page that a pager shows when it is scrolled so far. */
export const pageAtOffset = (offset: number, pageWidth: number, pageCount: number) =>
  Math.min(pageCount - 1, Math.max(0, Math.round(offset / pageWidth)));
