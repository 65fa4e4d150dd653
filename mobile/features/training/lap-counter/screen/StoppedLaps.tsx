import { YARDS_TO_METERS } from '@corvanta/shared/src/laps/courses';
import { averageLapMs, bestLapNumber, formatClock, type Lap } from '@corvanta/shared/src/laps/laps';
import { calcPacePer100Sec } from '@corvanta/shared/src/laps/lapSets';
import { StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/docked/PageFoot';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { LongList } from '#/components/lists/LongList';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { lapCourses } from '../lapCourses';
import { forgetLaps, lapTaker } from '../lapRun';
import { CourseChips } from './CourseChips';
import { LapRow } from './LapRow';

/** The laps that were taken, before they are logged. */
export function StoppedLaps({ laps }: { laps: readonly Lap[] }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const goBack = useGoBack();
  const takeLaps = useExternalStore(lapTaker);
  const { chosenMeters } = useExternalStore(lapCourses);
  const best = laps.length > 1 ? bestLapNumber(laps) : null;
  const average = averageLapMs(laps);
  const isImperial = measurementSystem === 'imperial';
  const pace = calcPacePer100Sec(
    average && average / 1000,
    chosenMeters && (isImperial ? chosenMeters / YARDS_TO_METERS : chosenMeters),
  );
  const facts = [
    { label: t('Laps'), value: String(laps.length) },
    { label: t('Average'), value: average === null ? '–' : formatClock(average) },
    pace !== null && {
      label: isImperial ? t('Per 100 yd') : t('Per 100 m'),
      value: formatClock(pace * 1000, false),
    },
  ].filter((fact) => fact !== false);
  const save = () => {
    takeLaps?.(laps.map(({ splitMs }) => ({ seconds: splitMs / 1000, meters: chosenMeters })));
    // Without a field to log them in, they wait for one.
    if (takeLaps || laps.length === 0) forgetLaps();
    goBack();
  };
  return (
    <>
      <View style={styles.column}>
        <Card style={styles.facts}>
          {facts.map(({ label, value }) => (
            <View key={label} style={styles.fact}>
              <Text variant="numberLarge">{value}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {label}
              </Text>
            </View>
          ))}
        </Card>
      </View>
      <CourseChips />
      <View style={styles.list}>
        <LongList
          data={laps}
          keyExtractor={({ number }) => String(number)}
          renderItem={({ item }) => (
            <View style={styles.column}>
              <LapRow lap={item} isBest={item.number === best} />
            </View>
          )}
        />
      </View>
      <PageFoot style={[styles.column, styles.footer]}>
        <Button
          size="lg"
          title={
            takeLaps && laps.length > 0
              ? t(laps.length === 1 ? 'Log 1 lap' : 'Log {count} laps', { count: laps.length })
              : t('Done')
          }
          onPress={save}
        />
        <Button variant="secondary" title={t('Start over')} onPress={forgetLaps} />
      </PageFoot>
    </>
  );
}

const styles = StyleSheet.create({
  column: pageColumn,
  facts: { flexDirection: 'row', justifyContent: 'space-around' },
  fact: { alignItems: 'center', gap: 2 },
  list: { flex: 1 },
  footer: { gap: spacing.sm, paddingTop: spacing.md },
});
