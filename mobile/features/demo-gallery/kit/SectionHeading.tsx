/*
 * Draws a short text as a small bold heading of level 2, which screen readers can tell from the
 * plain text around it.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { toFontFamily } from '#/platform/fonts/toFontFamily';

export const SectionHeading = ({ children }: { children: string }) => (
  <Text variant="label" role="heading" aria-level={2} color="textSecondary" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  heading: { fontSize: 13.5, fontWeight: '700', fontFamily: toFontFamily('Inter-Bold'), marginBottom: 10 },
});
