import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { BADGE_OVERLAP } from './RemoveBadge';

interface PostMediaStripProps {
  children: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
}

/** Photos and videos side by side. */
export const PostMediaStrip = ({ children, contentStyle }: PostMediaStripProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[styles.strip, contentStyle]}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { gap: 10, paddingTop: BADGE_OVERLAP, paddingRight: BADGE_OVERLAP },
});
