import { archiveCoachingFormTemplate } from '@corvanta/shared/src/api/client/archiveCoachingFormTemplate.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingFormTemplate } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { coachingFormHeaders } from '../formReads';

interface ArchiveProps {
  accountId: string;
  describeError: (failure: unknown) => string;
  onChanged: (template: CoachingFormTemplate) => void;
}

interface RowError {
  id: string;
  message: string;
  /** The list is older than the server's. */
  conflict: boolean;
}

/** Puts questionnaires away and takes them out again, one at a time. */
export function useTemplateArchive({ accountId, describeError, onChanged }: ArchiveProps) {
  const [busyId, setBusyId] = useState<string | null>(null);
  const [rowError, setRowError] = useState<RowError | null>(null);
  const { guard } = useSubmitGuard();
  const setArchived = ({ id, version }: CoachingFormTemplate, archived: boolean) =>
    guard(async () => {
      setBusyId(id);
      setRowError(null);
      try {
        const body = { expectedVersion: version, archived };
        onChanged((await archiveCoachingFormTemplate(id, body, coachingFormHeaders(accountId))).data);
      } catch (failure) {
        const conflict = refusalCode(failure) === 'form_changed';
        setRowError({ id, message: describeError(failure), conflict });
      } finally {
        setBusyId(null);
      }
    });
  return { busyId, rowError, clearRowError: () => setRowError(null), setArchived };
}
