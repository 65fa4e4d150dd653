import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipRow } from '#/components/inputs/ChipRow';
import { ExerciseVideoCarousel } from './ExerciseVideoCarousel';
import { HeroPosterFallback } from './HeroPosterFallback';
import type { HeroFrame } from './useHeroFrame';
import type { VideoGroup } from './videoGroups';

interface ExerciseHeroProps {
  videoGroups: readonly VideoGroup[];
  posterUrl: string | null;
  frame: HeroFrame;
}

/** The demonstration. Several people's are a press apart. */
export function ExerciseHero({ videoGroups, posterUrl, frame }: ExerciseHeroProps) {
  const [groupKey, setGroupKey] = useState<string>();
  const [videoIndex, setVideoIndex] = useState(0);
  const group = videoGroups.find(({ key }) => key === groupKey) ?? videoGroups[0];
  return (
    <View>
      <View style={[styles.frame, frame.style, !group && styles.ground]}>
        {group ? (
          <ExerciseVideoCarousel
            key={group.key}
            videos={group.videos}
            pictureUrl={posterUrl}
            activeVideoIndex={videoIndex}
            onActiveVideoIndexChange={setVideoIndex}
          />
        ) : (
          <HeroPosterFallback posterUrl={posterUrl} />
        )}
        {frame.headerHeight > 0 && (
          <LinearGradient
            colors={SHADE}
            locations={[0, 0.35, 0.7, 1]}
            style={[styles.shade, { height: frame.headerHeight * SHADE_REACH }]}
          />
        )}
      </View>
      {videoGroups.length > 1 && (
        <ChipRow>
          {videoGroups.map(({ key, label }) => (
            <Chip
              key={key}
              label={label}
              active={key === group?.key}
              onPress={() => {
                setGroupKey(key);
                setVideoIndex(0);
              }}
            />
          ))}
        </ChipRow>
      )}
    </View>
  );
}

/** Keeps the white buttons of the header readable over bright pictures. */
const SHADE = ['rgba(0,0,0,0.5)', 'rgba(0,0,0,0.42)', 'rgba(0,0,0,0.14)', 'rgba(0,0,0,0)'] as const;
/** the shade fades out below the buttons */
const SHADE_REACH = 2;

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', overflow: 'hidden' },
  ground: { backgroundColor: '#000000' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
