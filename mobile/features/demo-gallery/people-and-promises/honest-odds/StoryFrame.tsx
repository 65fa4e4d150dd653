/*
 * Lays out a story page with a top bar, a scrolling body and a footer that stays in view. Callers
 * supply the body and the footer, while the frame takes care of safe areas, theme colours and the
 * title. The background covers the full width, but the column inside stops at 600 and is centred.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoTopBar } from '../../kit/DemoTopBar';

interface StoryFrameProps {
  onClose: () => void;
  /**
   * Short heading for the right of the top bar. It is turned into capitals when rendered, so
   * callers can write it normally.
   */
  label: string;
  title: string;
  children: ReactNode;
  /**
   * Rendered outside the scroll view, which is why it does not move with the story.
   */
  footer: ReactNode;
}

/** A page that tells one thing, with its next step below a line. */
export function StoryFrame({ onClose, label, title, children, footer }: StoryFrameProps) {
  const { background, border } = useThemeColors();
  // The top inset pads the page and the bottom one pads the footer, with 2 points added so that
  // some space remains where the inset is 0.
  const { top, bottom } = useSafeAreaInsets();
  useAnnouncedPage(title);
  return (
    <View style={[styles.page, { backgroundColor: background, paddingTop: top }]}>
      <View style={styles.column}>
        <DemoTopBar
          onClose={onClose}
          right={
            <Text variant="tabLabel" color="textSecondary" style={styles.label}>
              {label.toUpperCase()}
            </Text>
          }
        />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <Text variant="h1">{title}</Text>
          {children}
        </ScrollView>
        <View style={[styles.footer, { borderColor: border, paddingBottom: bottom + 2 }]}>
          <View style={styles.step}>{footer}</View>
        </View>
      </View>
    </View>
  );
}

/**
 * On a screen 800 wide the column is 600 and the footer's content at most 480. flexGrow lets short
 * content fill the height of the scroll view, and longer content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  column: { flex: 1, width: '100%', maxWidth: 600 },
  label: { letterSpacing: 2, paddingRight: spacing.lg },
  content: {
    flexGrow: 1,
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    paddingBottom: spacing.xl,
  },
  footer: {
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  // As wide as a button may become.
  step: { width: '100%', maxWidth: 480, alignSelf: 'center' },
});
