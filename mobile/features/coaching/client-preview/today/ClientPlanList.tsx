import { clientPlanRows } from '@corvanta/shared/src/coaching/goals/clientGoalLines';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { Section } from '#/components/rows/Section';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { AssignmentRow } from '../../data/AssignmentRow';
import { ClientRunPlanSheet } from '../../run-plans/ClientRunPlanSheet';

interface ClientPlanListProps {
  preview: CoachingClientPreview;
  onOpenTrain: () => void;
}

/** What the coach has planned: first what is in force, then what comes. */
export function ClientPlanList({ preview, onOpenTrain }: ClientPlanListProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [runPlan, setRunPlan] = useState<CoachingAssignment | null>(null);
  const { day, detail } = preview;
  const clientId = detail.relationship.client.creatorProfileId;
  const { current, scheduled } = clientPlanRows(detail.assignments, day);
  const plans = [...current, ...scheduled];
  if (plans.length === 0) return null;
  const open = (assignment: CoachingAssignment) => {
    const { kind, assignedId } = assignment;
    if (kind === 'MEAL_PLAN') navigation.navigate('CoachMealPlan', { clientId, mealPlanId: assignedId });
    else if (kind === 'RUN_PLAN') setRunPlan(assignment);
    else onOpenTrain();
  };
  return (
    <Section title={t('Plans')}>
      {plans.map((assignment) => (
        <AssignmentRow
          key={assignment.id}
          assignment={assignment}
          today={day}
          onPress={() => open(assignment)}
        />
      ))}
      <ClientRunPlanSheet
        clientId={clientId}
        day={day}
        assignment={runPlan}
        onClose={() => setRunPlan(null)}
      />
    </Section>
  );
}
