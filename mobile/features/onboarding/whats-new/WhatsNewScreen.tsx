import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { ZivFace } from '#/components/ziv/ZivFace';
import { useLocalization } from '#/lib/localization/useLocalization';
import { trackWhatsNewView } from '#/lib/reporting/productAnalytics';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openAddress } from '#/shell/requests/openAddress';
import { markReviewAskShown } from '../reviews/reviewAsk';
import { ReviewAsk } from '../reviews/ReviewAsk';
import { mayAskForReview, updateReviewAskState } from '../reviews/reviewAskStore';
import { markReleaseSeenForAccount } from './releaseSeen';
import { useWhatsNew } from './useWhatsNew';
import { WhatsNewBody } from './WhatsNewBody';

const SOURCE = 'whats-new';

/** Tells what a release has brought, and may ask at the end how people like it. */
export function WhatsNewScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { release, source } = useRootRouteParams<'WhatsNew'>();
  const notes = useWhatsNew(release, 'live');
  const isReady = notes?.kind === 'ready';
  const title = notes?.kind === 'ready' ? notes.release.title : t("What's New");
  const asking = useAskAtTheEnd(release, isReady);

  useEffect(() => {
    if (!isReady) return;
    trackWhatsNewView(release, source);
    void markReleaseSeenForAccount(release);
  }, [isReady, release, source]);

  const openLink = (path: string) => {
    navigation.goBack();
    openAddress(`${SITE_ORIGIN}${path}`);
  };
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t("What's New")} />
      <ScrollView
        onLayout={({ nativeEvent }) => asking.noteHeight(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => asking.noteScroll(nativeEvent.contentOffset.y)}
        scrollEventThrottle={100}
        contentContainerStyle={styles.page}
      >
        <View style={styles.head}>
          <ZivFace face="hello" size={72} />
          <Text variant="h1" align="center">
            {title}
          </Text>
        </View>
        <WhatsNewBody release={release} onOpenLink={openLink} />
        {asking.isAllowed && (
          <View onLayout={({ nativeEvent }) => asking.noteCard(nativeEvent.layout.y)}>
            <ReviewAsk source={SOURCE} release={release} isSeen={asking.isSeen} onClose={asking.close} />
          </View>
        )}
      </ScrollView>
      <BottomBar>
        <Button size="lg" title={t('Continue')} onPress={() => navigation.goBack()} />
      </BottomBar>
    </View>
  );
}

/** So much of the card that people notice it. */
const SEEN_HEIGHT = 80;

/** Asks only whoever may be asked, and counts it once the card has come into sight. */
function useAskAtTheEnd(release: string, isReady: boolean) {
  const [isAllowed, setAllowed] = useState(false);
  const [isSeen, setSeen] = useState(false);
  const sight = useRef({ height: 0, scrolled: 0, card: Infinity, isCounted: false });
  useEffect(() => {
    if (!isReady) return;
    let isWanted = true;
    void mayAskForReview(SOURCE, release).then((may) => isWanted && setAllowed(may));
    return () => {
      isWanted = false;
    };
  }, [isReady, release]);

  const look = (change: Partial<typeof sight.current>) => {
    const seen = Object.assign(sight.current, change);
    if (seen.isCounted || seen.scrolled + seen.height < seen.card + SEEN_HEIGHT) return;
    seen.isCounted = true;
    setSeen(true);
    void updateReviewAskState((state) =>
      markReviewAskShown(state, { source: SOURCE, release, nowMs: Date.now() }),
    );
  };
  return {
    isAllowed,
    isSeen,
    close: () => setAllowed(false),
    noteHeight: (height: number) => look({ height }),
    noteScroll: (scrolled: number) => look({ scrolled }),
    noteCard: (card: number) => look({ card }),
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  head: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
});
