import type { GymCrowdLevelEnum } from '@corvanta/shared/src/api/valueSets/gymCrowdLevelEnum.generated';
import type { GymCrowdTrendEnum } from '@corvanta/shared/src/api/valueSets/gymCrowdTrendEnum.generated';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { PulseDot } from '#/components/feedback/PulseDot';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGymColors } from '../marks/useGymColors';

const LEVELS: Readonly<Record<GymCrowdLevelEnum, Phrase>> = {
  EMPTY: phrase('Nearly empty'),
  ROOMY: phrase('Plenty of room'),
  BUSY: phrase('Busy'),
  PACKED: phrase('Packed'),
};
const TRENDS: Readonly<Record<GymCrowdTrendEnum, Phrase>> = {
  QUIETER: phrase('Quieter than usual'),
  USUAL: phrase('As full as usual'),
  BUSIER: phrase('Busier than usual'),
};

/** How full the gym is now. Without a capacity there is only the number. */
export function LiveCrowdCard({ gym: { crowd, demoMode, org } }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const { success, muted } = useThemeColors();
  const { fill } = useGymColors(org);
  const { current, capacity, level, trend } = crowd;
  const words = [level && LEVELS[level], trend && TRENDS[trend]].flatMap((one) => (one ? [t(one)] : []));
  const share = capacity ? Math.min(1, current / capacity) : null;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <PulseDot color={success} />
        <Text variant="labelSmall" color="textSecondary">
          {demoMode ? t('Demo crowd') : t('Live crowd')}
        </Text>
      </View>
      <View style={styles.figures}>
        <AnimatedNumber value={current} variant="numberLarge" />
        <Text color="textSecondary" style={styles.words}>
          {capacity ? t('of {count} in the gym', { count: capacity }) : t('in the gym now')}
        </Text>
      </View>
      {share !== null && (
        <View style={[styles.track, { backgroundColor: muted }]}>
          <View style={[styles.filled, { width: `${share * 100}%`, backgroundColor: fill }]} />
        </View>
      )}
      {words.length > 0 && <Text color="textSecondary">{words.join(' · ')}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  figures: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  words: { flexShrink: 1 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  filled: { height: 8, borderRadius: 4 },
});
