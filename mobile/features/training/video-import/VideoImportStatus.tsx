import {
  failedVideoImportStatuses,
  videoImportStepIndex,
  videoImportSteps,
} from '@corvanta/shared/src/training/workout-import/videoImportStages';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import { useEffect, useState } from 'react';
import { optional } from '#/db/optional';
import { useGetWorkoutUrlImport } from '#/lib/api/hooks/useGetWorkoutUrlImport.generated';
import { ImportDetailsSheet } from './details/ImportDetailsSheet';
import { VideoImportStatusChip } from './VideoImportStatusChip';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const POLL_MS = 1000;

const isOver = (entry: WorkoutUrlImportEntry) =>
  failedVideoImportStatuses.has(entry.conversionStatus) ||
  videoImportStepIndex(entry) === videoImportSteps.length;

/** Follows the import that a workout comes from. Its pictures may still be on their way when the workout opens. */
export function VideoImportStatus({ importId }: { importId: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const { data } = useGetWorkoutUrlImport(importId, {
    query: { refreshInterval: (latest) => (latest && isOver(latest.data) ? 0 : POLL_MS) },
  });
  const entry = data?.data;
  const isFinished = entry !== undefined && isOver(entry);
  useEffect(() => {
    if (isFinished) void optional.syncDatabase({}).catch(reportUnexpected); // brings the finished pictures
  }, [isFinished]);
  if (!entry) return null;
  return (
    <>
      <VideoImportStatusChip entry={entry} onPress={() => setIsOpen(true)} />
      <ImportDetailsSheet entry={entry} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
