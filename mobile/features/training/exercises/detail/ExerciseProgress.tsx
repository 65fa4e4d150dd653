import { personalBestOf } from '@corvanta/shared/src/training/exercises/personalBests';
import { phraseFromData, type Translate } from '@corvanta/shared/src/localization/phrase';
import type { PersonalBestData } from '@corvanta/shared/src/training/exercises/personalBests';
import { formatTrendValue } from '@corvanta/shared/src/training/exercises/trendTexts';
import { formatMeasurementValue } from '@corvanta/shared/src/training/measurements/formatMeasurement';
import {
  isLowerBetterMeasurement,
  isScoredMeasurement,
} from '@corvanta/shared/src/training/workout/sets/setScore';
import { MEASUREMENT_DATA } from '@corvanta/shared/src/training/measurements/measurementData.table';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { useMemo } from 'react';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import type { StatItem } from '#/components/rows/StatTile';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { type ExerciseSession, observeExerciseSessions } from '#/db/exercises/finishedLogRecords';
import { useLocalExerciseUserData } from '#/db/exercises/useLocalExerciseUserData';
import { useLive } from '#/hooks/useLive';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { ExerciseTrendChart } from '#/components/exercise-trend/ExerciseTrendChart';

interface ExerciseProgressProps {
  exerciseCode: string;
  /** What its sets record. The first one that can be a record is followed. */
  measurementCodes: readonly string[];
}

/** What the person has achieved in an exercise. Nothing before they have done it. */
export function ExerciseProgress({ exerciseCode, measurementCodes }: ExerciseProgressProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { personalBestData } = useLocalExerciseUserData(exerciseCode);
  const { value: sessions = [] } = useLive(
    useMemo(() => observeExerciseSessions(exerciseCode), [exerciseCode]),
  );
  if (!personalBestData) return null;

  const followed = measurementCodes.find(isScoredMeasurement) ?? 'REPS';
  const points = toPoints(sessions, followed);
  return (
    <Section title={t('Your progress')}>
      <StatStripCard items={toRecords(personalBestData, measurementSystem, t)} />
      {points.length > 1 && (
        <Card>
          <ExerciseTrendChart
            points={points}
            measurementCode={followed}
            lowerIsBetter={isLowerBetterMeasurement(followed)}
          />
        </Card>
      )}
    </Section>
  );
}

const toPoints = (sessions: readonly ExerciseSession[], code: string) =>
  sessions.flatMap(({ endedAt, records }) => {
    const value = personalBestOf(records, code);
    return value === null ? [] : [{ date: new Date(endedAt).toISOString(), value }];
  });

function toRecords(records: PersonalBestData, system: MeasurementSystem, t: Translate): StatItem[] {
  const bests = (records.personalBestMeasurements ?? []).flatMap(({ measurementCode: code }): StatItem[] => {
    const value = personalBestOf(records, code);
    if (value === null) return [];
    const label =
      code === 'REPS'
        ? t('Best reps')
        : t('Best {measurement}', {
            measurement: phraseFromData((MEASUREMENT_DATA[code]?.measurementName ?? code).toLowerCase()),
          });
    return [{ key: code, label, value: formatTrendValue(value, code, system) }];
  });
  const oneRepMax = records.estimatedOneRepMax?.value;
  return [
    ...bests,
    ...(oneRepMax
      ? [
          {
            key: '1RM',
            label: t('Estimated 1RM'),
            value: formatMeasurementValue(oneRepMax, 'WEIGHT', system, true),
          },
        ]
      : []),
  ];
}
