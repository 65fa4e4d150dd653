import { SPORTS } from '@corvanta/shared/src/activity/sports';
import { heroLabel } from '@corvanta/shared/src/activity/activity-week/weekHero';
import { weekAmountLabel } from '@corvanta/shared/src/activity/activity-week/weekSummary';
import { distanceUnitLabel } from '@corvanta/shared/src/activity/runFigures';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SportGlyph } from './SportGlyph';
import { MomentLight } from './card/MomentLight';
import { MomentLine } from './card/MomentLine';
import { WeekBars } from './card/WeekBars';
import { WeekDetailSheet } from './sheet/WeekDetailSheet';
import type { WeekData } from './useWeekData';
import type { WeekMoment } from './weekMoments';

const RING = 104;
const GLYPH = 44;

/** What somebody has done this week, beside what they plan, want or usually do. */
export function WeekCard({ week }: { week: WeekData }) {
  const { t } = useLocalization();
  const { measurementSystem: units } = useAuth();
  const [isOpen, setIsOpen] = useState(false);
  const { firstDay, hero, amount, aim, bestOf, days, credit } = week;
  const moment = momentOf(week);
  const unit = hero.mode === 'distance' ? t(distanceUnitLabel(units)) : '';
  const sport = hero.sport === 'all' ? 'other' : hero.sport;
  const [, color] = SPORTS[sport].ramp;
  const aimText = () => {
    if (!aim) return null;
    const wanted = [weekAmountLabel(aim.amount, hero.mode, units), unit].filter(Boolean).join(' ');
    switch (aim.kind) {
      case 'plan':
        return t('Planned: {amount}', { amount: wanted });
      case 'goal':
        return t('Goal: {amount}', { amount: wanted });
      case 'usual':
        return t('Usually {amount}', { amount: wanted });
    }
  };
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
          <ProgressRing size={RING} progress={aim ? amount / aim.amount : 0} color={color}>
            <SportGlyph sport={sport} size={GLYPH} />
          </ProgressRing>
          <View style={styles.texts}>
            <View style={styles.amount}>
              <Text variant="numberLarge">{weekAmountLabel(amount, hero.mode, units)}</Text>
              {unit ? (
                <Text variant="label" color="textSecondary">
                  {unit}
                </Text>
              ) : null}
            </View>
            <Text variant="bodySmall" color="textSecondary">
              {t(heroLabel(hero))}
            </Text>
            {aim && <Text variant="labelSmall">{aimText()}</Text>}
            {credit && <SourceCredit text={t(credit)} size="xs" notice />}
            {moment && <MomentLine moment={moment} bestOf={bestOf} />}
          </View>
        </View>
        <WeekBars days={days} mode={hero.mode} units={units} />
        {moment && <MomentLight key={moment} moment={moment} week={firstDay} color={color} />}
      </Card>
      <WeekDetailSheet week={week} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

function momentOf({ aim, amount, bestOf }: WeekData): WeekMoment | null {
  if (aim && aim.kind !== 'usual' && amount >= aim.amount) return 'reached';
  return bestOf === null ? null : 'best';
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1 },
  texts: { flex: 1, gap: 2 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
});
