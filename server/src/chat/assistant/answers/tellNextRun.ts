import { buildRunPlan } from '@corvanta/shared/src/activity/run-plans/buildRunPlan';
import { isSessionRun } from '@corvanta/shared/src/activity/run-plans/isSessionRun';
import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { decodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { runMinutesLabel } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { withUntoldWeeks } from '@corvanta/shared/src/activity/run-plans/weekReview';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { openActivityRows } from '../../../activity/activityRows.ts';
import { openRunPlans } from '../../../activity/run-plans/runPlanRows.ts';
import { toLink } from '../../../utils/toLink.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';

export const RUN_PLAN = toLink('run-plan');

/** The run that the person's plan has next, as their phone shows it. Undefined without a plan, null after its end. */
export function findNextRun(asker: Asker): RunSession | null | undefined {
  const { context, userId, today, toWall } = asker;
  const followed = openRunPlans(context)
    .all(userId)
    .find(({ status }) => status === 'Active');
  if (!followed) return undefined;
  const withheld = asker.countWithheld();
  const runs = openActivityRows(context)
    .readAll(userId)
    .filter(({ activityType }) => activityType === 'RUN');
  const recorded = asker.allowed(runs).map(({ startedAt, durationSeconds }) => ({
    startedAt: toWall(Date.parse(startedAt)).toISOString(),
    durationSeconds,
  }));
  const document = decodeRunPlan(followed.recipeToken);
  const done = new Set(followed.completedSessionIds);
  // Whoever keeps their watch from the assistant has not paused.
  const isWhole = asker.countWithheld() === withheld;
  const { weeks } = buildRunPlan(isWhole ? withUntoldWeeks(document, today, recorded, done) : document);
  const hasRun = ({ date, minutes }: RunSession) =>
    recorded.some(
      ({ startedAt, durationSeconds }) =>
        date === today &&
        toLocalYmd(new Date(startedAt)) === today &&
        isSessionRun({ plannedSeconds: minutes * 60, completedSeconds: durationSeconds }),
    );
  const ahead = weeks.flatMap((week) => week.runs).filter(({ date, id }) => date >= today && !done.has(id));
  return ahead.find((run) => !hasRun(run)) ?? null;
}

/** "When is my next run?" */
export function tellNextRun(asker: Asker): Answer {
  const { t, today, sayDay } = asker;
  const next = findNextRun(asker);
  if (next === undefined)
    return { text: t('You follow no run plan yet. Make one here: {link}', { link: RUN_PLAN }) };
  if (!next) return { text: t('Your run plan is done. Make the next one here: {link}', { link: RUN_PLAN }) };
  const run = { run: next.title, length: runMinutesLabel(next.minutes), link: RUN_PLAN };
  return {
    text:
      next.date === today
        ? t('Today your plan has this run: {run}, {length}. {link}', run)
        : t('Your next run is on {day}: {run}, {length}. {link}', { ...run, day: sayDay(next.date) }),
  };
}
