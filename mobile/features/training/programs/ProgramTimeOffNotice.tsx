import {
  activeProgramTimeOff,
  type ProgramTimeOff,
  upcomingProgramTimeOff,
} from '@corvanta/shared/src/training/programs/programTimeOff';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { timeOffRangeLine, timeOffResumeLine } from './timeOffTexts';

/** The break that somebody is on now, and when training goes on. */
export function ProgramTimeOffNotice({ timeOff }: { timeOff: ProgramTimeOff | null | undefined }) {
  const { t, language } = useLocalization();
  const period = activeProgramTimeOff(timeOff);
  if (!period) return null;
  return (
    <Card padding="p-3" style={styles.card}>
      <Icon name="umbrella-outline" size={26} color="primary" />
      <View style={styles.texts}>
        <Text variant="h4">{period.title || t('Time off')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {timeOffResumeLine(period, t, language)}
        </Text>
      </View>
    </Card>
  );
}

/** The breaks that are planned. */
export function UpcomingProgramTimeOff({ timeOff }: { timeOff: ProgramTimeOff | null | undefined }) {
  const { t, language } = useLocalization();
  return upcomingProgramTimeOff(timeOff).map((period) => (
    <View key={period.timeOffId} style={styles.upcoming}>
      <Icon name="umbrella-outline" size={18} color="textSecondary" />
      <Text variant="bodySmall" color="textSecondary" style={styles.texts}>
        {t('{title}: {days}', {
          title: period.title || t('Time off'),
          days: timeOffRangeLine(period, t, language),
        })}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  upcoming: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
