/*
 * Lays out a whole page from one `PageContent`: the hero, the title and lead, the sections in
 * their order, and a closing whose button leaves the page. `usePageScroll` supplies shared values
 * into which the scroll view writes its offset and sizes. The hero and the progress rail read them
 * through context, and the header gets the offset as a prop, so scrolling does not render the page
 * again. The accent travels in a context of its own.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScrollRevealHeader } from '#/components/header/ScrollRevealHeader';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { Separator } from '#/components/rows/Separator';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { DemoButton } from '../kit/DemoButton';
import type { PageContent } from './PageContent';
import { PageHero } from './PageHero';
import { PageSection } from './PageSection';
import { ProgressRail } from './ProgressRail';
import { PageAccentContext } from './pageAccent';
import { PageScrollContext, usePageScroll } from './usePageScroll';

interface ValuePageProps {
  content: PageContent;
  onClose: () => void;
}

/**
 * Counts without the top inset, which is added when the hero is drawn. With an inset of 50 the
 * hero is 350 tall, and at an offset of 300 its lower edge stands 50 below the window's top, where
 * the inset ends.
 */
const HERO_HEIGHT = 300;
/**
 * The header and the rail get the same two numbers, so that they appear together: with a hero of
 * 300, the rail fades in between the offsets 230 and 300.
 */
const FADE_DISTANCE = 70;

/** A long page that says what a part of the app is for. */
export function ValuePage({ content, onClose }: ValuePageProps) {
  const { title, lead, accent, Hero, heroHeight = HERO_HEIGHT, heroGround, Backdrop } = content;
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  // `scrollProps` hold an animated scroll handler, which needs the `Animated.ScrollView`; a plain
  // one would not run it.
  const { page, scrollProps } = usePageScroll();
  useAnnouncedPage(title);
  // Both contexts have to enclose the hero and the rail. The backdrop is drawn first and so lies
  // behind the rest, and the header and rail stand outside the scroll view, so they stay in place.
  // Section titles serve as keys and must differ within a page.
  return (
    <PageAccentContext value={accent}>
      <PageScrollContext value={page}>
        <View style={[styles.page, { backgroundColor: background }]}>
          {Backdrop && <Backdrop />}
          <Animated.ScrollView
            {...scrollProps}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingBottom: bottom + spacing['2xl'] }}
          >
            <PageHero Drawing={Hero} height={heroHeight + top} ground={heroGround} />
            <View style={styles.words}>
              <Text variant="h1">{title}</Text>
              <Text variant="bodyLarge" color="textSecondary">
                {lead}
              </Text>
            </View>
            {content.sections.map((section) => (
              <PageSection key={section.title} {...section} />
            ))}
            <View style={styles.closing}>
              <Separator />
              <View style={styles.closingWords}>
                <Text variant="h3">{content.closing.title}</Text>
                <Text variant="bodyLarge" color="textSecondary">
                  {content.closing.body}
                </Text>
              </View>
              <DemoButton title={content.closing.action} onPress={onClose} />
            </View>
          </Animated.ScrollView>
          <ScrollRevealHeader
            title={title}
            scrollY={page.scrollY}
            revealAt={heroHeight}
            fadeDistance={FADE_DISTANCE}
            onBack={onClose}
          />
          <ProgressRail revealAt={heroHeight} fadeDistance={FADE_DISTANCE} />
        </View>
      </PageScrollContext>
    </PageAccentContext>
  );
}

/**
 * The words and the closing keep to the page's column, while the hero takes the full width.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  words: { ...pageColumn, paddingTop: spacing.xl, gap: spacing.sm },
  closing: { ...pageColumn, paddingTop: spacing['3xl'], gap: spacing.xl },
  closingWords: { gap: spacing.sm },
});
