import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomBar } from '#/components/docked/BottomBar';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useShowWithin } from '#/hooks/useShowWithin';
import { DemoTopBar } from './DemoTopBar';
import { ShowOnPageContext } from './useShownOnPage';

interface DemoPageProps {
  onClose: () => void;
  title: string;
  /** A sentence below the title. */
  lead?: string;
  /** What stands opposite the way back. */
  right?: ReactNode;
  /** The page's next step, which stays in the thumb's reach. */
  footer?: ReactNode;
  /** False while a finger draws on the page. */
  scrollEnabled?: boolean;
  children: ReactNode;
}

/** A page of the gallery: the way back, a large title, what scrolls below them and the next step. */
export function DemoPage({
  onClose,
  title,
  lead,
  right,
  footer,
  scrollEnabled = true,
  children,
}: DemoPageProps) {
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const { frame, show, scrollProps } = useShowWithin();
  useAnnouncedPage(title);
  return (
    <View style={[styles.fill, { backgroundColor: background, paddingTop: top }]}>
      <View style={styles.bar}>
        <DemoTopBar onClose={onClose} right={right && <View style={styles.right}>{right}</View>} />
      </View>
      <View ref={frame} style={styles.fill}>
        <ScrollView
          {...scrollProps}
          scrollEnabled={scrollEnabled}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: spacing['2xl'] + (footer ? 0 : bottom) }]}
        >
          <View style={styles.words}>
            <Text variant="h1">{title}</Text>
            {lead && (
              <Text variant="bodyLarge" color="textSecondary">
                {lead}
              </Text>
            )}
          </View>
          <ShowOnPageContext value={show}>{children}</ShowOnPageContext>
        </ScrollView>
      </View>
      {footer && <BottomBar>{footer}</BottomBar>}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The arrow's tip stands above the title's first letter.
  bar: { ...pageColumn, paddingHorizontal: spacing.xs },
  right: { paddingRight: spacing.md },
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.xl },
  words: { gap: spacing.sm },
});
