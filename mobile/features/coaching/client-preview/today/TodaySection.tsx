import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { activeProgramTimeOff } from '@corvanta/shared/src/training/programs/programTimeOff';
import { awaitedOfClient } from '@corvanta/shared/src/coaching/awaitedOfClient';
import { coachCardLine } from '@corvanta/shared/src/coaching/coachingAssignments';
import {
  continueProgram,
  goalsTodayStatus,
  type PreviewGoal,
  previewProgramProgress,
} from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { goalInUnits } from '@corvanta/shared/src/coaching/goals/goalInUnits';
import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import { toProgramFacts } from '@corvanta/shared/src/goals/today/nextProgram';
import { todayFood } from '@corvanta/shared/src/goals/today/todayFood';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { GoalCard } from '#/features/goals/goal-logging/GoalCard';
import { TodayFoodCard } from '#/features/goals/today/TodayFoodCard';
import { TodayProgramRow } from '#/features/goals/today/TodayProgramRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { PreviewFormsSection } from '../../forms/PreviewFormsSection';
import { useCoachingAccountId } from '../../data/coachingAccount';
import { useCoachClientForms } from '../../forms/formReads';
import { useBreakLine } from '../../my-coach/useBreakLine';
import { CoachCardView } from '../../my-coach/CoachCardView';
import { useClientBilling } from '../../payments/billingReads';
import { EmptyCard } from '../PreviewParts';
import { ClientPlanList } from './ClientPlanList';
import { ClientWeekCard } from './ClientWeekCard';

interface TodaySectionProps {
  preview: CoachingClientPreview;
  goals: readonly PreviewGoal[];
  onOpenChat: () => void;
  onOpenTrain: () => void;
  onOpenFuel: () => void;
}

/** The client's day as they see it themselves. Nothing here logs. */
export function TodaySection({ preview, goals, onOpenChat, onOpenTrain, onOpenFuel }: TodaySectionProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { detail, day, programs = [], programProgress = [], diary = [], nutritionTarget = null } = preview;
  const { relationship, assignments } = detail;
  const clientId = relationship.client.creatorProfileId;
  const orders = useClientBilling(clientId).data?.data.orders ?? [];
  const forms = useCoachClientForms(useCoachingAccountId(), clientId).data?.data ?? [];
  const progress = previewProgramProgress(programs, programProgress);
  const isResting = ({ programTimeOff }: ProgramProgress) =>
    Boolean(activeProgramTimeOff(programTimeOff, day));
  const running = continueProgram(progress.filter((one) => !isResting(one)));
  const breakLine = useBreakLine(progress.find(isResting)?.programTimeOff, day);
  const food = todayFood({
    totals: buildDiaryDay(diary.filter(({ entryDate }) => entryDate === day)).totals,
    // Their eating hours are counted where they are, and this clock is the coach's.
    target: nutritionTarget && { ...nutritionTarget, fastingEnabled: false },
    person: null,
    isToday: true,
    now: parseYmd(day),
    unit: getEnergyUnitLabel(measurementSystem),
  });
  const status = goalsTodayStatus(goals, t);
  return (
    <>
      <CoachCardView
        coach={relationship.coach}
        line={breakLine ?? coachCardLine(relationship.adherencePercent, assignments, day, t)}
        awaited={awaitedOfClient({ orders, forms }, day)}
        unread={0}
        isOpening={false}
        onPress={onOpenChat}
        onMessage={onOpenChat}
      />
      <ClientWeekCard preview={preview} />
      {running && (
        <Card padding="p-3">
          <TodayProgramRow program={toProgramFacts(running)} onPress={onOpenTrain} />
        </Card>
      )}
      <TodayFoodCard food={food} onPress={onOpenFuel} />
      <Section title={t('Goals')} detail={status.line || undefined}>
        {goals.length === 0 && <EmptyCard text={t('No goals for today.')} />}
        {goals
          .map((goal) => goalInUnits(goal, measurementSystem))
          .map(({ instance, entries }) => (
            <GoalCard
              key={instance.goalInstanceId}
              goal={instance}
              entries={entries}
              day={day}
              today={day}
              fallbackAccent={getWorkspaceMeta('goals').accent}
            />
          ))}
      </Section>
      <ClientPlanList preview={preview} onOpenTrain={onOpenTrain} />
      <PreviewFormsSection clientId={clientId} today={day} />
    </>
  );
}
