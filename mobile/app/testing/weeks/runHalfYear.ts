/*
 * Lives through 182 days of one runner drawn from a seed and checks the run plan against laws on
 * the way. Each day may change the settings, start a rest or answer the weekly question, and then
 * the week and the run that are due get checked before the run is done. What was really run is
 * kept apart from what was recorded or told, so the laws can compare the plan with the truth while
 * the planner sees only its own sources. Settings and reviews live in a document that is replaced
 * and never changed in place, because the cached plan is recognised by it.
 */
import { isDeepStrictEqual } from 'node:util';
import { aimAtRace } from '@corvanta/shared/src/activity/run-plans/aimAtRace';
import {
  fitRunPlan,
  runningNow,
  takeOverRunPlan,
} from '@corvanta/shared/src/activity/run-plans/beginRunPlan';
import { buildRunPlan } from '@corvanta/shared/src/activity/run-plans/buildRunPlan';
import type { RunPlan, RunPlanWeek, RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  RUN_PLAN_CATALOG,
  runGoalDistance,
  selectRunGoal,
} from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import {
  defaultRunPlanSettings,
  type RunPlanDocument,
  type RunPlanSettings,
  smallerRaceOf,
} from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { isHard, minutesOf } from '@corvanta/shared/src/activity/run-plans/runSteps';
import { problemsOf } from '@corvanta/shared/src/activity/run-plans/validateRunPlan';
import {
  missedBefore,
  type PastRun,
  ranInWeek,
  untoldWeek,
  weekToReview,
  withChangedSettings,
  withReview,
  withUntoldWeeks,
} from '@corvanta/shared/src/activity/run-plans/weekReview';
import { type Chance, createChance } from '@corvanta/shared/src/testing/chance';
import { addDaysYmd, daysBetween } from '@corvanta/shared/src/utils/localDay';
import { mondayFirst } from '@corvanta/shared/src/utils/weekday';
import { beginAnew, patch, withUsualMinutes } from '#/features/activity/run-plans/editor/settingsChanges';
import { careNotices } from '#/features/activity/run-plans/plan/careNotices';
import { holdLaws, liveByLaws } from './holdLaws';
import { changeLaws, questionLaws, raceLaws, runHalfYearLaws, runLaws, runWeekLaws } from './laws';

const DAYS = 182;

/** Half a year of somebody with a run plan, who does what people do. Everything random comes from the seed. */
export function runHalfYear(seed: number): void {
  const runner = createRunner(createChance(seed));
  liveByLaws(`Runner ${seed}`, runner.story, () => {
    for (let day = 0; day < DAYS; day += 1) {
      live(runner);
      runner.today = addDaysYmd(runner.today, 1);
    }
    // A Map keeps the order of insertion, and createRunner puts in three runs for each of four
    // weeks. The first 12 lengths are therefore the time before the plan.
    const lengths = [...runner.ran.values()];
    holdLaws(runHalfYearLaws, {
      isDiligent: runner.isDiligent,
      longestBefore: Math.max(...lengths.slice(0, 12)),
      longest: Math.max(...lengths.slice(-30)),
    });
  });
}

type Runner = ReturnType<typeof createRunner>;

function createRunner(chance: Chance) {
  const today = addDaysYmd('2026-03-02', chance.below(7));
  const longestMinutes = chance.pick([20, 30, 40, 60, 90]);
  // Matches the week that is filled in below: one long run and two of 0.7 make 2.4 times the
  // longest. For 40 minutes that is 40 + 28 + 28 = 96.
  const weeklyMinutes = Math.round(longestMinutes * 2.4);
  const records = chance.happens(0.8);
  const settings = patch({ weeks: 26, weeklyMinutes, longestMinutes })(defaultRunPlanSettings(today));
  /** What was really run, in minutes by day. */
  const ran = new Map<string, number>();
  // Goes from the oldest day to yesterday, so that the Map stays in order of date. Later code
  // takes its last key as the latest run.
  for (let ago = 28; ago > 0; ago -= 1) {
    const share = [0, 1, 0, 0.7, 0, 0.7, 0][ago % 7] ?? 0;
    if (share > 0) ran.set(addDaysYmd(today, -ago), Math.round(longestMinutes * share));
  }
  return {
    chance,
    /** Does all that is asked for, and changes nothing. */
    isDiligent: chance.happens(0.1),
    today,
    document: { settings, reviews: [] } as RunPlanDocument,
    /** Others run with a watch of their own, and tell when they are asked. */
    records,
    recorded:
      records && chance.happens(0.5) ? [...ran].map(([day, minutes]) => recordingOf(day, minutes)) : [],
    done: new Set<string>(),
    ran,
    restsUntil: '',
    hurt: { until: '', startDate: '', in: -1 },
    changedOn: '',
    racedOn: '',
    story: [] as string[],
    planned: null as {
      /**
       * The plan is kept for this document and week. Both must be the same for it to be used
       * again.
       */
      document: RunPlanDocument;
      week: number;
      soFar: RunPlanDocument;
      plan: RunPlan;
    } | null,
  };
}

/**
 * Noon without a time zone is read as local time, which keeps the run on its own day.
 */
const recordingOf = (day: string, minutes: number): PastRun => ({
  startedAt: `${day}T12:00:00`,
  durationSeconds: minutes * 60,
});

/** The most that was run in one day, or in seven. The body forgets a twentieth of it in a week. */
function mostLately({ ran, today }: Runner, span: 1 | 7): number {
  const sums = new Map<number, number>();
  for (const [day, minutes] of ran) {
    // Yesterday is in span 0, and spans of seven days count back from there, not from a Monday.
    // Call this before today's run is added, or that run would land in span -1 and count for more
    // than it was.
    const spansAgo = Math.floor((daysBetween(day, today) - 1) / span);
    sums.set(spansAgo, (sums.get(spansAgo) ?? 0) + minutes);
  }
  // A run of 60 minutes eight days ago is seven spans of one day back, so it counts as 60 * 0.95 =
  // 57.
  return Math.max(...[...sums].map(([spansAgo, minutes]) => minutes * 0.95 ** ((spansAgo * span) / 7)));
}

/** What is run changes the plan from the next week on. */
function planSoFar(runner: Runner): { soFar: RunPlanDocument; plan: RunPlan } {
  const { document, today, recorded, done, planned } = runner;
  const week = Math.floor(daysBetween(document.settings.startDate, today) / 7);
  // Runs are added to recorded and done in place, so they don't renew the plan within a week. A
  // report or a change of settings does, because it puts a new document in place.
  if (planned?.document === document && planned.week === week) return planned;
  const soFar = withUntoldWeeks(document, today, recorded, done);
  runner.planned = { document, week, soFar, plan: buildRunPlan(soFar) };
  return runner.planned;
}

function live(runner: Runner) {
  const { chance, isDiligent, today, story } = runner;
  if (!isDiligent && chance.happens(0.03)) changeSettings(runner);
  if (!isDiligent && chance.happens(0.01)) {
    runner.restsUntil = addDaysYmd(today, chance.pick([4, 10, 20, 40]));
    story.push(`${today} rests until ${runner.restsUntil}`);
  }
  // Counted only after the settings may have changed, since the start date can have moved.
  const day = daysBetween(runner.document.settings.startDate, today);
  // Comes before the plan is read, because a report changes it. It also comes before the rest ends
  // the day, so somebody who rests can still answer.
  report(runner);
  if (today <= runner.restsUntil) return;
  const { weeks } = planSoFar(runner).plan;
  const week = weeks[Math.floor(day / 7)];
  // Only on the first day of a plan week. Before the start and after the end there is no week, and
  // the first week has none before it.
  if (week && day % 7 === 0) lookAtWeek(week, weeks[week.index - 1], runner);
  const runOn = (date: string) => weeks.flatMap(({ runs }) => runs).find((run) => run.date === date);
  // A smaller race takes the place of whatever the plan has for that day.
  if (smallerRaceOf(runner.document.settings) === today) return raceOnTheWay(runner);
  const run = runOn(today);
  if (!run) return;
  lookAtRun(run, runOn(addDaysYmd(today, -1)), runner);
  train(run, runner);
  // They may have stayed at home or only walked, and then there was no race to recover from.
  if (run.kind === 'event' && runner.ran.has(today)) runner.racedOn = today;
}

/** As far as they have run of late. */
function raceOnTheWay(runner: Runner) {
  const { today, ran, records, recorded, story } = runner;
  // Has to be worked out before today's run is stored, as mostLately counts back from yesterday.
  const minutes = Math.round(mostLately(runner, 1));
  ran.set(today, minutes);
  if (records) recorded.push(recordingOf(today, minutes));
  runner.racedOn = today;
  story.push(`${today} races on the way`);
}

function lookAtWeek(week: RunPlanWeek, before: RunPlanWeek | undefined, runner: Runner) {
  const { index, runs, minutes, phase, easyPercent } = week;
  const { hurt, document, today } = runner;
  if (!isKnown(runner) || runs.some(({ kind }) => kind === 'event' || kind === 'run-walk')) return;
  // Around a smaller race a week has less than it would have, and nobody knows how much the race asked for.
  const hadRace = planSoFar(runner).plan.events?.some(
    ({ date }) => daysBetween(date, today) >= -2 && daysBetween(date, today) <= 9,
  );
  // Infinity takes away the comparison with the week before, when there is none or a race
  // distorted it. Pain counts only under the same start date, because week numbers begin at that
  // date and mean other days after a new start.
  holdLaws(runWeekLaws, {
    minutes,
    mostLately: mostLately(runner, 7),
    easyPercent,
    minutesBefore: before && !hadRace ? before.minutes : Infinity,
    isFirstLight: phase === 'Recovery' && before !== undefined && before.phase !== 'Recovery',
    hasHurt: hurt.startDate === document.settings.startDate && hurt.in === index - 1,
  });
}

/** Whoever neither records nor tells is taken to follow the plan. */
const isKnown = ({ records, document: { settings, reviews }, today }: Runner) => {
  const week = Math.floor(daysBetween(settings.startDate, today) / 7);
  // Up to four weeks before this one, without those before the start. In week 2, weeks 0 and 1
  // must have been told; in week 6, weeks 2 to 5. In week 0 only recording makes somebody known.
  const lately = [1, 2, 3, 4].map((ago) => week - ago).filter((index) => index >= 0);
  const isTold = (index: number) => reviews.some((review) => review.week === index);
  return records || (lately.length > 0 && lately.every(isTold));
};

function lookAtRun({ kind, steps, minutes }: RunSession, before: RunSession | undefined, runner: Runner) {
  const { today, hurt, ran } = runner;
  const longestLately = mostLately(runner, 1);
  if (kind === 'event') {
    const { plan, soFar } = planSoFar(runner);
    const isWarned = careNotices(plan, soFar, true).length > 1;
    return holdLaws(raceLaws, { minutes, longestLately, isWarned });
  }
  // In a run-walk session only the work steps are running, so the walking doesn't count towards
  // the minutes.
  const running = steps.filter(({ phase }) => kind !== 'run-walk' || phase === 'work');
  // Today's run isn't stored yet, so the last key is the run before it. What yesterday asked for
  // comes from the plan, even if that run was skipped.
  holdLaws(runLaws, {
    minutes: minutesOf(running),
    isHard: steps.some(isHard),
    longestLately,
    isKnown: isKnown(runner),
    daysOff: daysBetween([...ran.keys()].at(-1) ?? '', today),
    hasHurt: today <= hurt.until,
    isFirstAfterInjury:
      runner.document.settings.goal === 'clinical' &&
      daysBetween(runner.document.settings.startDate, today) < 7,
    hasRaced: runner.racedOn !== '' && daysBetween(runner.racedOn, today) <= 7,
    wasMuchYesterday: before !== undefined && (before.kind === 'long' || before.steps.some(isHard)),
  });
}

function train(run: RunSession, { chance, today, ran, records, recorded, done, isDiligent, story }: Runner) {
  const ways = { planned: 70, less: 6, more: 4, treadmill: 5, nothing: 6, walk: 3 };
  const how = isDiligent ? 'planned' : chance.pickWeighted(ways);
  story.push(`${today} ${run.kind} of ${run.minutes} min: ${how}`);
  // No run is stored, recorded or marked as done, so the planner has to find the gap by itself.
  if (how === 'nothing' || how === 'walk') return;
  // A run of 50 minutes becomes 30 when it is less and 65 when it is more.
  const minutes = Math.round(run.minutes * (how === 'less' ? 0.6 : how === 'more' ? 1.3 : 1));
  ran.set(today, minutes);
  if (!records) return;
  // On a treadmill the recording has one minute, so this mark is what tells that the session was
  // done.
  done.add(run.id);
  // On a treadmill the recorder sees nobody move.
  recorded.push(recordingOf(today, how === 'treadmill' ? 1 : minutes));
}

/** The question on the plan's page, and on Today where nothing is known of the week. */
function report(runner: Runner) {
  const { chance, document, recorded, done, today, records, isDiligent, story, changedOn, ran } = runner;
  const { plan } = planSoFar(runner);
  // Without a week to review the index is -1, which finds nothing, and the report ends below.
  const week = plan.weeks[weekToReview(plan, document, today, done) ?? -1];
  const isAskedToday = untoldWeek(plan, document, today, recorded, done) !== null;
  // Drawn again each day, so a question that isn't answered today may be answered tomorrow. A
  // diligent runner who doesn't record always answers, because the plan learns of their runs in no
  // other way.
  if (!week || !chance.happens(isDiligent && !records ? 1 : isAskedToday ? 0.3 : 0.1)) return;
  const known = ranInWeek(week, document.settings, recorded, done);
  const from = addDaysYmd(document.settings.startDate, week.index * 7);
  // What was really run on the seven days of that week. Other days give an empty array, which
  // flatMap drops.
  const lengths = [...ran].flatMap(([day, minutes]) =>
    day >= from && daysBetween(from, day) < 7 ? minutes : [],
  );
  const completedMinutes = lengths.reduce((sum, minutes) => sum + minutes, 0);
  // After a change, a session on the treadmill may have another day or length.
  if (records && changedOn < from)
    holdLaws(questionLaws, { asked: known.completedMinutes, ran: completedMinutes });
  const pain = !isDiligent && chance.happens(0.1);
  // Whoever records sends the figures found in the recordings, and the others tell what they
  // really ran.
  const review = {
    ...(records ? known : { completedMinutes, longestMinutes: Math.max(0, ...lengths) }),
    week: week.index,
    easyRpe: isDiligent ? 4 : chance.pick([null, 3, 5, 8]),
    pain,
  };
  // The missed sessions are worked out from the plan and document as they were before this review
  // goes in.
  runner.document = withReview(document, review, missedBefore(week.index, plan, document, recorded, done));
  // The pain lasts for seven days, today included. Week and start date are kept with it so that
  // lookAtWeek can tell which plan it belongs to.
  if (pain)
    runner.hurt = { until: addDaysYmd(today, 6), in: week.index, startDate: document.settings.startDate };
  // A report counts as a change too, because it may move or shorten the sessions that follow.
  runner.changedOn = today;
  story.push(`${today} reports ${JSON.stringify(review)}`);
}

function changeSettings(runner: Runner) {
  const { chance, document, today, recorded, story } = runner;
  const { settings } = document;
  // What they run now is judged by the plan they still have, before the change replaces it.
  const now = runningNow(recorded, today, planSoFar(runner).soFar);
  const changed = beginAnew(settings, settings, chance.pick(CHANGES)(settings, runner), today, now);
  if (problemsOf(changed).length > 0) return; // can't be saved
  const after = withChangedSettings(document, settings, changed);
  runner.document = after;
  runner.changedOn = today;
  story.push(`${today} changes ${JSON.stringify(changed)}`);
  // A new start date begins another count of weeks, so the comparison of reports below is made
  // only while it stays the same.
  if (changed.startDate !== settings.startDate) return;
  // Changing the settings back must give the very document there was before, reviews included.
  // This would show a review that got lost or altered on the way.
  holdLaws(changeLaws, {
    reportsBefore: document.reviews.length,
    reportsAfter: after.reviews.length,
    isAsBefore: isDeepStrictEqual(withChangedSettings(after, after.settings, settings), document),
  });
}

const WEEKDAYS = Array.from({ length: 7 }, (_none, day) => mondayFirst(day));

/**
 * Each entry makes new settings from the present ones and may give them back as they are, as with
 * a race for a goal that has no distance. The start date lists today twice, which makes it as
 * likely as the two later dates together.
 */
const CHANGES: readonly ((settings: RunPlanSettings, runner: Runner) => RunPlanSettings)[] = [
  (now, { chance }) => patch({ days: WEEKDAYS.filter(() => chance.happens(0.5)) })(now),
  (now, { chance }) => withUsualMinutes(selectRunGoal(now, chance.pick(Object.keys(RUN_PLAN_CATALOG)))),
  (now, { chance, today }) =>
    runGoalDistance(now.goal, now.distanceKm)
      ? aimAtRace(now, addDaysYmd(today, 7 + chance.below(140)))
      : now,
  (now, { chance }) => patch({ maxWeeklyMinutes: chance.pick([60, 300]) })(now),
  (now, { chance }) => patch({ maxLongRunMinutes: chance.pick([30, 120]) })(now),
  (now, { chance }) => patch({ weeks: chance.pick([8, 12, 20, 26, 40]) })(now),
  (now, { chance, today }) => patch({ startDate: addDaysYmd(today, chance.pick([0, 0, 7, 21])) })(now),
  (now, { chance, today }) => patch({ bRace: addDaysYmd(today, chance.below(60)) })(now),
  joinFriend,
  followCoach,
];

/** By a link. */
function joinFriend(_own: RunPlanSettings, runner: Runner): RunPlanSettings {
  const { chance, today, recorded } = runner;
  // The friend may have begun weeks ago and runs 240 minutes a week whatever this runner is used
  // to. What the runner does now is therefore passed along when the plan is taken over.
  const begun = defaultRunPlanSettings(addDaysYmd(today, -chance.below(60)));
  const theirs = { ...begun, weeklyMinutes: 240, longestMinutes: 100 };
  return takeOverRunPlan(theirs, today, runningNow(recorded, today, planSoFar(runner).soFar));
}

/** A coach who gives a plan to somebody without records knows them. */
function followCoach(own: RunPlanSettings, { today, recorded }: Runner): RunPlanSettings {
  const theirs = { ...defaultRunPlanSettings(today), weeklyMinutes: 240, longestMinutes: 100 };
  // Recordings older than 28 days don't count, so after a long rest the runner keeps their own
  // settings. Whoever never records has an empty list and keeps them as well.
  const isKnown = recorded.some(({ startedAt }) => daysBetween(startedAt, today) <= 28);
  return isKnown ? fitRunPlan(theirs, recorded, today) : own;
}
