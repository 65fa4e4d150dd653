import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';

/** How far a chapter's picture reaches under what stands below it. */
export const BAND_OVERLAP = 20;
const CAPTION_NEEDS = 190;

/** Lower pictures have no room for words. */
export function useCaptionRoom() {
  const [height, setHeight] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return { height, showCaption: height >= CAPTION_NEEDS, onLayout };
}

const SHADE = ['rgba(13,11,24,0)', 'rgba(13,11,24,0.82)'] as const;

/** What a picture is about, in a few words on its lower edge. */
export const ChapterCaption = ({ children }: { children: ReactNode }) => (
  <>
    <LinearGradient colors={SHADE} style={styles.shade} />
    <View style={styles.place}>{children}</View>
  </>
);

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 140 },
  place: { position: 'absolute', left: spacing.xl, right: spacing.xl, bottom: BAND_OVERLAP + spacing.xl },
});
