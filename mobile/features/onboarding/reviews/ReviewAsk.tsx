import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { trackReviewAsk } from '#/lib/reporting/productAnalytics';
import { openStoreReviewPage, requestStoreRating } from '#/platform/store/storeReview';
import { Laurels } from './Laurels';
import { markReviewAskDismissed, markReviewRated, markReviewWritten } from './reviewAsk';
import { updateReviewAskState } from './reviewAskStore';
import { preloadReviewDeck, useReviewDeck } from './reviewDeck';
import { ReviewMarquee } from './ReviewMarquee';

interface ReviewAskProps {
  /** What led to it: `isAutomaticReviewAsk`. */
  source: string;
  release: string | null;
  /** Only to look at it: nothing is asked of the store, and nothing is noted. */
  isPreview?: boolean;
  /** Whether the person has come to it. */
  isSeen?: boolean;
  onClose: () => void;
}

/** Asks how people like the app, and takes a no for an answer. */
export function ReviewAsk({ source, release, isPreview = false, isSeen = true, onClose }: ReviewAskProps) {
  const { t } = useLocalization();
  const reviews = useReviewDeck();
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const [phase, setPhase] = useState<'asking' | 'rated' | 'reviewed'>('asking');
  const hasActed = useRef(false);
  useEffect(() => void preloadReviewDeck(), []);

  const request = async (action: 'rate' | 'write') => {
    if (isPreview) {
      setPhase(action === 'rate' ? 'rated' : 'reviewed');
      return true;
    }
    setBusy(true);
    setError(null);
    const result = await (action === 'rate' ? requestStoreRating() : openStoreReviewPage());
    trackReviewAsk(action, { source, ...(release && { release }), status: result.status });
    setBusy(false);
    if (result.status !== 'requested') return false;
    hasActed.current = true;
    setPhase(action === 'rate' ? 'rated' : 'reviewed');
    const now = new Date().toISOString();
    void updateReviewAskState(action === 'rate' ? markReviewRated(now) : markReviewWritten(now));
    return true;
  };
  const write = async () => {
    if (!(await request('write'))) {
      setError(t('We could not open the store right now. Please try again later.'));
    }
  };
  // Where the app can't ask itself, the store's page can.
  const rate = async () => {
    if (!(await request('rate'))) await write();
  };
  // Whoever leaves without a word has said no, too.
  const leave = useLatest(() => {
    if (hasActed.current || isPreview || !isSeen) return;
    void updateReviewAskState(markReviewAskDismissed(source));
  });
  useEffect(() => () => leave.current(), [leave]);

  const isAsking = phase === 'asking';
  return (
    <Card elevated style={styles.card}>
      <IconHitboxButton accessibilityLabel={t('Close')} onPress={onClose} style={styles.close}>
        <Icon name="close" size={20} color="textSecondary" />
      </IconHitboxButton>
      <Laurels height={84}>
        <Text variant="h3" align="center">
          {isAsking ? t('Do you like Corvanta?') : t('Thank you!')}
        </Text>
        <View aria-hidden style={styles.stars}>
          {[0, 1, 2, 3, 4].map((star) => (
            <Icon key={star} name="star" size={18} color="primary" />
          ))}
        </View>
      </Laurels>
      <Text color="textSecondary" align="center">
        {isAsking
          ? t('A few stars help others find it. It takes ten seconds.')
          : t('It helps more than you think.')}
      </Text>
      {reviews.length > 0 && <ReviewMarquee reviews={reviews} />}
      {error && (
        <LiveRegion>
          <Text color="error" align="center">
            {error}
          </Text>
        </LiveRegion>
      )}
      {isAsking ? (
        <View style={styles.buttons}>
          <Button size="lg" title={t('Rate it')} disabled={isBusy} onPress={rate} />
          <Button variant="secondary" title={t('Write a review')} disabled={isBusy} onPress={write} />
          <Button variant="secondary" title={t('Not now')} onPress={onClose} />
        </View>
      ) : (
        <Button size="lg" title={t('Done')} onPress={onClose} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  close: { position: 'absolute', top: spacing.sm, right: spacing.sm, width: 32, height: 32, zIndex: 1 },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: spacing.xs },
  buttons: { gap: spacing.sm },
});
