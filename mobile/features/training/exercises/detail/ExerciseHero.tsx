/*
 * Draws the top of an exercise's page: the videos of one group in a carousel, and chips to change
 * the group when there are several. Without videos a still picture takes their place, but not
 * before the exercise has been read, so that it doesn't flash up and vanish. The choice of group
 * and the position within it are kept here, while the size of the frame comes from the caller.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { DRAWN_GROUND } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { ExerciseVideoCarousel } from './ExerciseVideoCarousel';
import { HeroPosterFallback } from './HeroPosterFallback';
import type { HeroFrame } from './useHeroFrame';
import type { VideoGroup } from './videoGroups';

interface ExerciseHeroProps {
  videoGroups: readonly VideoGroup[];
  /** Whose videos to show until the person chooses others'. */
  firstCreatorId: string | null | undefined;
  posterUrl: string | null;
  frame: HeroFrame;
  /** The exercise is still being read. */
  isUnknown: boolean;
}

/** The demonstration. Several people's are a press apart. */
export function ExerciseHero({
  videoGroups,
  firstCreatorId,
  posterUrl,
  frame,
  isUnknown,
}: ExerciseHeroProps) {
  const { colors, effectiveTheme } = useMobileTheme();
  // Undefined until a chip is pressed, so a first creator who becomes known late is still
  // followed.
  const [chosenKey, setChosenKey] = useState<string>();
  const [videoIndex, setVideoIndex] = useState(0);
  // The person's choice goes before the first creator. If that key matches no group, the first
  // group is shown, and without groups there is none. The chips compare with the group found here,
  // so the active chip is the one on show.
  const group = videoGroups.find(({ key }) => key === (chosenKey ?? firstCreatorId)) ?? videoGroups[0];
  return (
    <View>
      <View style={[styles.frame, frame.style, { backgroundColor: DRAWN_GROUND[effectiveTheme] }]}>
        {group ? (
          <ExerciseVideoCarousel
            key={group.key}
            videos={group.videos}
            pictureUrl={posterUrl}
            activeVideoIndex={videoIndex}
            onActiveVideoIndexChange={setVideoIndex}
          />
        ) : (
          !isUnknown && <HeroPosterFallback posterUrl={posterUrl} />
        )}
        {frame.statusBarHeight > 0 && (
          <LinearGradient
            colors={[colorWithOpacity(colors.background, 0.8), colorWithOpacity(colors.background, 0)]}
            style={[styles.wash, { height: frame.statusBarHeight * WASH_REACH }]}
          />
        )}
      </View>
      {videoGroups.length > 1 && (
        <ChipScroll>
          {videoGroups.map(({ key, label }) => (
            <Chip
              key={key}
              label={label}
              active={key === group?.key}
              onPress={() => {
                setChosenKey(key);
                // Groups differ in length. The third video of one may not exist in the next, so
                // each starts from its first.
                setVideoIndex(0);
              }}
            />
          ))}
        </ChipScroll>
      )}
    </View>
  );
}

/** Keeps the phone's clock readable over people's own videos. On the catalogue's drawings it can't be seen. */
const WASH_REACH = 1.5;

/**
 * The wash lies over the video but lets touches through to it. Under a status bar of 40 it is 60
 * high, fading to nothing at its lower edge.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center', overflow: 'hidden' },
  wash: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
