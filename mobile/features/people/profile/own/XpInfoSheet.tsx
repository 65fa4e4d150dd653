import { LIFT_XP } from '@corvanta/shared/src/games/experience/liftXp';
import { STEP_XP } from '@corvanta/shared/src/games/experience/stepXp';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { POUNDS_PER_KG } from '@corvanta/shared/src/units/poundsPerKg';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { XPBadge } from '#/components/xp/XPBadge';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface XpEarnRow {
  icon: IconName;
  title: string;
  line: string;
  xp: number;
}

/** The ways to earn experience points, in the person's own units. */
export function useXpEarnRows(): XpEarnRow[] {
  const { t } = useLocalization();
  const { lbPerXp, dailyCap } = LIFT_XP;
  const { stepsPerXp, bonusEvery, bonusXp, dailyStepCap } = STEP_XP;
  const isMetric = useAuth().measurementSystem === 'metric';
  const lifted = isMetric ? `${Math.round(lbPerXp / POUNDS_PER_KG)} kg` : `${lbPerXp} lb`;
  return [
    {
      icon: 'barbell-outline',
      title: t('For every {weight} that you lift', { weight: lifted }),
      line: t('Up to {xp} a day', { xp: xpLabel(dailyCap) }),
      xp: 1,
    },
    {
      icon: 'footsteps-outline',
      title: t('For every {steps} steps', { steps: stepsPerXp }),
      line: t('Up to {steps} steps a day', { steps: amountText(dailyStepCap) }),
      xp: 1,
    },
    {
      icon: 'flag-outline',
      title: t('Each time you reach {steps} more steps', { steps: bonusEvery }),
      line: t('On top of those for the steps'),
      xp: bonusXp,
    },
  ];
}

interface XpInfoSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Leads to what they buy. */
  onDress: () => void;
}

export function XpInfoSheet({ visible, onClose, onDress }: XpInfoSheetProps) {
  const { t } = useLocalization();
  const rows = useXpEarnRows();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('How you earn XP')}
      subtitle={t('They tell how much you move, and put you in order among friends.')}
    >
      <View style={styles.rows}>
        {rows.map(({ icon, title, line, xp }) => (
          <View key={icon} style={styles.row}>
            <Icon name={icon} size={24} color="textSecondary" />
            <View style={styles.texts}>
              <Text variant="label">{title}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {line}
              </Text>
            </View>
            <XPBadge text={xpLabel(xp, true)} />
          </View>
        ))}
        <Text variant="bodySmall" color="textSecondary">
          {t('Your Revuru’s clothes cost some of them. That takes nothing off your place among friends.')}
        </Text>
        <Button variant="secondary" title={t('Dress your Revuru')} onPress={onDress} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  rows: {
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    paddingBottom: spacing['2xl'],
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
