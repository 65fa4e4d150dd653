import { SPORTS } from '@corvanta/shared/src/activity/sports';
import { amountLabel, type WeekHero } from '@corvanta/shared/src/activity/weekSummary';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { distanceUnitLabel } from '@corvanta/shared/src/recording/runFigures';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SportGlyph } from './SportGlyph';
import { WeekBars } from './card/WeekBars';
import { WeekDetailSheet } from './sheet/WeekDetailSheet';
import type { WeekData } from './useWeekData';

const RING = 104;
const GLYPH = 44;

/** What somebody has done this week, beside what they plan or usually do. */
export function WeekCard({ week }: { week: WeekData }) {
  const { t } = useLocalization();
  const { measurementSystem: units } = useAuth();
  const [isOpen, setIsOpen] = useState(false);
  const { hero, amount, aim, days } = week;
  const unit = hero.mode === 'distance' ? t(distanceUnitLabel(units)) : '';
  const toText = (value: number) => [amountLabel(value, hero.mode, units), unit].filter(Boolean).join(' ');
  const sport = hero.sport === 'all' ? 'other' : hero.sport;
  return (
    <>
      <Card onPress={() => setIsOpen(true)} style={styles.card}>
        <View style={styles.row}>
          <Text variant="h4" role="heading" style={styles.grow}>
            {t('This Week')}
          </Text>
          <Icon name="chevron-forward" size={18} color="textTertiary" />
        </View>
        <View style={styles.row}>
          <ProgressRing size={RING} progress={aim ? amount / aim : 0} color={SPORTS[sport].ramp[1]}>
            <SportGlyph sport={sport} size={GLYPH} />
          </ProgressRing>
          <View style={styles.texts}>
            <View style={styles.amount}>
              <Text variant="numberLarge">{amountLabel(amount, hero.mode, units)}</Text>
              {unit ? (
                <Text variant="label" color="textSecondary">
                  {unit}
                </Text>
              ) : null}
            </View>
            <Text variant="bodySmall" color="textSecondary">
              {t(measureOf(hero))}
            </Text>
            {aim ? (
              <Text variant="labelSmall">
                {hero.mode === 'plan'
                  ? t('Planned: {amount}', { amount: toText(aim) })
                  : t('Usually {amount}', { amount: toText(aim) })}
              </Text>
            ) : null}
          </View>
        </View>
        <WeekBars days={days} mode={hero.mode} units={units} />
      </Card>
      <WeekDetailSheet week={week} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

function measureOf({ mode, sport }: WeekHero): Phrase {
  switch (mode) {
    case 'plan':
      return phrase('of your run plan');
    case 'time':
      return phrase('of moving');
    case 'distance':
      return SPORTS[sport].label;
  }
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1 },
  texts: { flex: 1, gap: 2 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
});
