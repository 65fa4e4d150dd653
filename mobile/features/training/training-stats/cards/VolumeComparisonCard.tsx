/*
 * Expresses a lifted weight as a count of familiar things, with a picture. The picks for the
 * weight are worked out once per volume, and a counter of presses chooses among them, starting
 * over after the last. With no pick for the weight, the card draws nothing.
 */
import {
  comparisonName,
  getVisibleComparisonEntries,
  getVolumeComparisonPicks,
} from '@corvanta/shared/src/training/comparisons/comparisons';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { Image } from '#/components/image/Image';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getComparisonPicture } from '#/components/comparison-pictures/comparisonPictures';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { volumeText } from '../chart/metrics';

/**
 * Built once when the module loads. The list keeps its identity between renders, so the picks
 * depend on the volume alone.
 */
const ITEMS = getVisibleComparisonEntries({}).map(({ item }) => item);

/** The lifted weight as a number of things that everybody knows. A press shows the next one. */
export function VolumeComparisonCard({ volumeKg }: { volumeKg: number }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const picks = useMemo(() => getVolumeComparisonPicks(volumeKg, ITEMS), [volumeKg]);
  // Counts presses and is never reset, not even when the volume changes; the remainder below
  // brings it into range.
  const [turns, setTurns] = useState(0);
  // With 3 picks, the fifth press gives 5 % 3 = 2, the last one. An empty list would make the
  // remainder NaN, so the divisor is at least 1; the lookup then finds nothing and the card
  // returns null.
  const pick = picks[turns % Math.max(1, picks.length)];
  if (!pick) return null;
  // Used for both the spoken label and the heading, so the two name the same things.
  const things = t(phraseFromData(comparisonName(pick.item, pick.countLabel)));
  return (
    <Card
      accessibilityLabel={t('{count} {things}. Show another comparison', {
        count: pick.countLabel,
        things,
      })}
      onPress={() => setTurns(turns + 1)}
      style={styles.card}
    >
      <Image source={getComparisonPicture(pick.item.img)} contentFit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text color="textSecondary">
          {t('You lifted {weight}. That is', { weight: volumeText(volumeKg, measurementSystem) })}
        </Text>
        <Text variant="numberLarge">{pick.countLabel}</Text>
        <Text variant="h4">{things}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  picture: { width: 96, height: 96 },
  texts: { flex: 1 },
});
