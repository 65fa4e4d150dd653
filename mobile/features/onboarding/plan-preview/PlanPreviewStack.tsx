import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, LinearTransition } from 'react-native-reanimated';
import { PressTarget } from '#/components/press/PressTarget';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useSurface } from '../cards/useSurface';
import { CardFront } from './fronts/CardFront';
import { EdgeRow } from './fronts/EdgeRow';
import type { PlanPreviewCard } from './planPreview';

interface PlanPreviewStackProps {
  cards: readonly PlanPreviewCard[];
  avatarUri: string | null;
}

/** How far the cards behind the first one reach up, and how much narrower they are. */
const RISES = [32, 58];
const INSETS = [12, 24];
const DEEPEST = 58;
const BEHIND_HEIGHT = 84;

/** A person's plan so far. Whatever lies behind comes forward when it is pressed. */
export function PlanPreviewStack({ cards, avatarUri }: PlanPreviewStackProps) {
  const surface = useSurface();
  const reduceMotion = useReducedMotion();
  const [first, setFirst] = useState<PlanPreviewCard['kind']>();
  const start = Math.max(
    0,
    cards.findIndex(({ kind }) => kind === first),
  );
  const [front, ...behind] = [...cards.slice(start), ...cards.slice(0, start)];
  if (!front) return null;
  const top = Math.min(DEEPEST, RISES[behind.length - 1] ?? 0);
  return (
    <View style={{ paddingTop: top }}>
      {behind
        .map((card, depth) => (
          <PressTarget
            key={card.kind}
            accessibilityRole="button"
            haptic="selection"
            onPress={() => setFirst(card.kind)}
            style={[
              surface,
              styles.behind,
              { top: top - (RISES[depth] ?? DEEPEST), left: INSETS[depth], right: INSETS[depth] },
            ]}
          >
            <CardEdge card={card} />
          </PressTarget>
        ))
        .toReversed()}
      <Animated.View
        key={front.kind}
        {...(!reduceMotion && { entering: FadeInUp.duration(260), layout: LinearTransition })}
        style={[surface, styles.front]}
      >
        <CardFront card={front} avatarUri={avatarUri} />
      </Animated.View>
    </View>
  );
}

function CardEdge({ card }: { card: PlanPreviewCard }) {
  const { t } = useLocalization();
  switch (card.kind) {
    case 'training':
      return (
        <EdgeRow icon="barbell-outline" label={t('Your training')}>
          <Quiet text={card.location === 'gym' ? t('At the gym') : t('At home')} />
        </EdgeRow>
      );
    case 'focus':
      return (
        <EdgeRow icon="compass-outline" label={t("What you're working on")}>
          <Quiet text={String(card.goals.length)} />
        </EdgeRow>
      );
    case 'profile':
      return (
        <EdgeRow icon="person-outline" label={card.name}>
          <Quiet text={`@${card.handle}`} />
        </EdgeRow>
      );
  }
}

const Quiet = ({ text }: { text: string }) => (
  <Text variant="caption" color="textTertiary" numberOfLines={1} style={styles.quiet}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  behind: { position: 'absolute', height: BEHIND_HEIGHT, paddingHorizontal: spacing.lg, paddingTop: 5 },
  front: { minHeight: 116, justifyContent: 'center', padding: spacing.lg },
  quiet: { flexShrink: 1 },
});
