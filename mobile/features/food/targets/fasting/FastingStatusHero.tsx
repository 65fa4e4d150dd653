import {
  type FastingConfig,
  type FastingState,
  formatCountdown,
} from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface FastingStatusHeroProps extends Pick<FastingState, 'phase' | 'secondsRemaining'> {
  config: FastingConfig;
  fastHours: number;
  /** Stages that this fast has yet to reach. */
  upcoming: number;
  accent: string;
}

/** The present phase, how much of it has passed, and when it ends. */
export function FastingStatusHero({
  phase,
  secondsRemaining,
  config,
  fastHours,
  upcoming,
  accent,
}: FastingStatusHeroProps) {
  const { t } = useLocalization();
  const isEating = phase === 'eating';
  const hours = isEating ? 24 - fastHours : fastHours;
  const ends = formatMinuteClock(isEating ? config.eatEndMinutes : config.eatStartMinutes);
  return (
    <View style={styles.hero}>
      <ProgressRing size={172} stroke={12} progress={1 - secondsRemaining / (hours * 3600)} color={accent}>
        <Icon name={isEating ? 'restaurant' : 'moon'} size={20} color={accent} />
        <Text variant="numberLarge">{formatCountdown(secondsRemaining)}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {isEating ? t('left to eat') : t('left to fast')}
        </Text>
      </ProgressRing>
      <Text color="textSecondary" align="center">
        {isEating
          ? t('Your fast begins at {time}.', { time: ends })
          : upcoming > 0
            ? t('You eat again at {time}. Stages ahead: {count}', { time: ends, count: upcoming })
            : t('You eat again at {time}.', { time: ends })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ hero: { alignItems: 'center', gap: spacing.md } });
