/*
 * Shows the newest finished body scan, or the way to a first one. `useBodyScans` delivers the
 * list, and from it come both the newest scan, whose status decides on the cards and the button,
 * and the report to display. The two can differ, so an older report stays in view while a new scan
 * is pending or has failed. Age limits the introduction and the button, not the reports that exist
 * already.
 */
import { getPhysiqueScore } from '@corvanta/shared/src/body/bodyScans';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useIsYoung } from '#/hooks/useIsYoung';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { SmartBodyScanIntro } from './intro/SmartBodyScanIntro';
import { BodyScanProcessingCard } from './report/BodyScanProcessingCard';
import { BodyScanResultDetails } from './report/BodyScanResultDetails';
import { useBodyScans } from './useBodyScans';

/** What the server saw on somebody's photos, or what it could see. */
export function BodyScanScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { data, error, mutate } = useBodyScans();
  // Nobody under age is asked for photos of their body.
  const isOffered = !useIsYoung();
  // Undefined means not loaded, which gives the placeholder or, after an error, the retry. An
  // empty list means loaded without scans. A list that is there is shown even if `error` is set
  // too.
  const scans = data?.data?.scans;
  // Relies on the list being sorted newest first, as does the search below. For an empty list
  // `newest` is undefined.
  const [newest] = scans ?? [];
  // Takes the first finished scan: for FAILED, COMPLETED, COMPLETED that is the second, and the
  // card about unreadable photos stands above its report.
  const report = scans?.find(({ status }) => status === 'COMPLETED');
  // Without a report, a pending scan shows just its progress card. Otherwise the introduction
  // appears, or the note for adults. While the newest scan is pending, the button is disabled so
  // that no second one is started.
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Body scan')} />
      <ScrollView contentContainerStyle={styles.page}>
        {!scans ? (
          error ? (
            <ErrorState title={t('Your scans could not be loaded')} onRetry={() => mutate()} />
          ) : (
            <Bone height={320} borderRadius={16} />
          )
        ) : (
          <>
            {newest?.status === 'PENDING' && <BodyScanProcessingCard />}
            {newest?.status === 'FAILED' && (
              <Card style={styles.failed}>
                <Text variant="h4">{t('The last photos could not be read')}</Text>
                <Text color="textSecondary">
                  {t('Try again in bright light, in tight clothes and before a plain wall.')}
                </Text>
              </Card>
            )}
            {report ? (
              <BodyScanResultDetails
                scan={report}
                earlierScores={scans.flatMap((scan) => getPhysiqueScore(scan) ?? []).slice(1)}
              />
            ) : (
              newest?.status !== 'PENDING' &&
              (isOffered ? (
                <SmartBodyScanIntro />
              ) : (
                <EmptyState icon="body-outline" title={t('Body scans are for adults')} />
              ))
            )}
          </>
        )}
      </ScrollView>
      {isOffered && (
        <BottomBar>
          <Button
            size="lg"
            icon="camera"
            title={report ? t('New scan') : t('Start a scan')}
            disabled={newest?.status === 'PENDING'}
            onPress={() => navigation.navigate('BodyScanCapture')}
          />
        </BottomBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  failed: { gap: spacing.xs },
});
