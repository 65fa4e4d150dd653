import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { BAND_OVERLAP, ChapterCaption, useCaptionRoom } from '../ChapterCaption';
import type { Slide } from '../chapterPictures.table';
import { CutoutSlide } from './CutoutSlide';
import { PhotoSlide } from './PhotoSlide';
import { SlideMacros } from './SlideMacros';
import { SlideProgress } from './SlideProgress';
import { SLIDE_MS } from './useSlideMotion';

/** A chapter's pictures, one after another, and then again. */
export function ChapterSlideshow({
  slides,
  reduceMotion,
}: {
  slides: readonly Slide[];
  reduceMotion: boolean;
}) {
  const { t } = useLocalization();
  const [index, setIndex] = useState(0);
  const { showCaption, onLayout } = useCaptionRoom();
  useEffect(() => {
    const timer = setTimeout(() => setIndex((index + 1) % slides.length), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [index, slides.length]);
  const shown = slides[index];
  return (
    <View aria-hidden onLayout={onLayout} style={StyleSheet.absoluteFill}>
      {slides.map((slide, place) => (
        <SlideView
          key={slide.caption.source}
          slide={slide}
          active={place === index}
          reduceMotion={reduceMotion}
        />
      ))}
      {showCaption && shown && (
        <ChapterCaption>
          <Text variant="h3" role="none" color="#FFFFFF">
            {t(shown.caption)}
          </Text>
        </ChapterCaption>
      )}
      <View style={styles.progress}>
        <SlideProgress count={slides.length} index={index} reduceMotion={reduceMotion} />
      </View>
    </View>
  );
}

function SlideView({ slide, ...motion }: { slide: Slide; active: boolean; reduceMotion: boolean }) {
  switch (slide.kind) {
    case 'photo':
      return <PhotoSlide slide={slide} {...motion} />;
    case 'cutout':
      return <CutoutSlide slide={slide} {...motion} />;
    case 'macros':
      return <SlideMacros {...motion} />;
  }
}

const styles = StyleSheet.create({
  progress: { position: 'absolute', left: spacing.xl, bottom: BAND_OVERLAP + spacing.xs },
});
