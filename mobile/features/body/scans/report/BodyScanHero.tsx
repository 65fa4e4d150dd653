import type { BodyScan } from '@corvanta/shared/src/body/BodyScan';
import { getPhysiqueScore } from '@corvanta/shared/src/body/bodyScans';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { PHYSIQUE_GOLD_SOLID } from '../physiqueMarks';
import { useScanBodyStats } from '../useScanBodyStats';

const RING = { size: 132, stroke: 11 };

interface BodyScanHeroProps {
  scan: BodyScan;
  /** The score of the scan before. */
  lastScore: number | undefined;
}

/** The physique score, and where it comes from. */
export function BodyScanHero({ scan, lastScore }: BodyScanHeroProps) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const { heightCm } = useScanBodyStats();
  const score = getPhysiqueScore(scan);
  const change = score === undefined || lastScore === undefined ? null : Math.round(score - lastScore);
  return (
    <Card style={styles.card}>
      <ProgressRing {...RING} progress={(score ?? 0) / 100} color={PHYSIQUE_GOLD_SOLID}>
        <Text variant="numberHero">{score === undefined ? '–' : String(Math.round(score))}</Text>
      </ProgressRing>
      <Text variant="label" color="textSecondary">
        {t('Physique score')}
      </Text>
      <View style={styles.stats}>
        <Stat
          label={t('Taken')}
          value={formatDate(new Date(scan.createdAt), language, { day: 'numeric', month: 'short' })}
        />
        <Stat
          label={t('Since last time')}
          value={change === null ? '–' : change > 0 ? `+${change}` : String(change)}
        />
        <Stat
          label={t('Shows')}
          value={scan.scanCoverage === 'FULL_BODY' ? t('All of you') : t('Upper body')}
          caption={heightCm ? formatHeight(heightCm, measurementSystem) : undefined}
        />
      </View>
    </Card>
  );
}

const Stat = ({ label, value, caption }: { label: string; value: string; caption?: string | undefined }) => (
  <View accessible style={styles.stat}>
    <Text variant="caption" color="textTertiary" numberOfLines={1}>
      {label}
    </Text>
    <Text
      variant="number"
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.75}
      style={styles.value}
    >
      {value}
    </Text>
    {caption ? (
      <Text variant="caption" color="textSecondary" numberOfLines={1} style={styles.caption}>
        {caption}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md },
  stats: { flexDirection: 'row', gap: spacing.sm, alignSelf: 'stretch', marginTop: spacing.sm },
  stat: { flex: 1, alignItems: 'center' },
  value: { fontSize: 21 },
  caption: { fontSize: 11.5 },
});
