import type { OptimDemoContext, OptimDemoResult } from '@corvanta/shared/src/training/optim/types';
import { useEffect, useState } from 'react';
import type { OptimPlanRecord } from '@corvanta/shared/src/training/optim/planRecords';
import { Section } from '#/components/rows/Section';
import { readOptimPlanRecords } from '#/features/training/made-workout/optimOutcomeStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatLine, StatLines } from '../blocks/StatLine';

interface DataTabProps {
  context: OptimDemoContext;
  result: OptimDemoResult | null;
}

/** What the generator knows, and how its plans compare with what was done. */
export function DataTab({ context, result }: DataTabProps) {
  const { t } = useLocalization();
  const [records, setRecords] = useState<OptimPlanRecord[]>([]);
  useEffect(() => {
    void readOptimPlanRecords(Date.now()).then(setRecords);
  }, []);
  const { muscleUsageStats, exercises, completedWorkouts } = context;
  return (
    <>
      <Section title={t('Known')}>
        <StatLine label={t('Exercises')} value={String(exercises.length)} />
        <StatLine label={t('Finished workouts')} value={String(completedWorkouts.length)} />
      </Section>
      {muscleUsageStats &&
        Object.entries(muscleUsageStats).map(([window, counts]) => (
          <Section key={window} title={t('Sets in {window}', { window })}>
            <StatLines values={counts} />
          </Section>
        ))}
      {result && (
        <Section title={t('Counts and time')}>
          <StatLines values={{ ...result.counts, ...result.durationEstimate }} />
        </Section>
      )}
      <Section title={t('Planned and done')} detail={t('Made workouts that were finished on this device.')}>
        {compare(records).map(([label, value]) => (
          <StatLine key={label} label={label} value={value} />
        ))}
      </Section>
    </>
  );
}

/** What was done, as a share of what was planned. */
function compare(records: readonly OptimPlanRecord[]): [label: string, value: string][] {
  const finished = records.flatMap(({ shape, outcome }) => (outcome ? [{ shape, outcome }] : []));
  const sum = (amount: (one: (typeof finished)[number]) => number) =>
    finished.reduce((total, one) => total + amount(one), 0);
  const share = (done: number, planned: number) => (planned > 0 ? (done / planned).toFixed(3) : '–');
  return [
    ['workouts', String(finished.length)],
    [
      'sets',
      share(
        sum(({ outcome }) => outcome.completedSetCount),
        sum(({ shape }) => shape.plannedSetCount),
      ),
    ],
    [
      'reps',
      share(
        sum(({ outcome }) => outcome.completedRepCount),
        sum(({ shape }) => shape.plannedRepCount),
      ),
    ],
    [
      'minutes',
      share(
        sum(({ outcome }) => outcome.durationSeconds / 60),
        sum(({ shape }) => shape.guidedProjectedMinutes),
      ),
    ],
  ];
}
