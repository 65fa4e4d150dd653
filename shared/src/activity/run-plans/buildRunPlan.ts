import { buildWeek } from './buildWeek.ts';
import { planWeeklyMinutes } from './planWeeklyMinutes.ts';
import { restyle } from './restyle.ts';
import type { RunPlan, RunPlanEvent, RunPlanWeek } from './RunPlan.ts';
import { runGoalDistance } from './runPlanCatalog.ts';
import { type RunPlanDocument, smallerRaceOf } from './runPlanSettings.ts';
import { suggestPaces } from './suggestPaces.ts';
import { validateRunPlan } from './validateRunPlan.ts';

/** Several places show the same document, which never changes. */
const built = new WeakMap<RunPlanDocument, RunPlan>();

/** The plan of a document. The same document always gives the same plan. */
export function buildRunPlan(document: RunPlanDocument): RunPlan {
  const known = built.get(document);
  if (known) return known;
  const { settings } = document;
  const plan = suggestPaces(
    settings.version === 3 ? buildRunPlanV3(document) : buildRunPlanV2(document),
    settings,
  );
  built.set(document, plan);
  return plan;
}

/** Newer plans vary their quality sessions by focus and terrain. */
export function buildRunPlanV3(document: RunPlanDocument): RunPlan {
  const plan = buildRunPlanV2(document);
  return document.settings.goal === 'norwegian' ? plan : restyle(plan, document.settings);
}

export function buildRunPlanV2(document: RunPlanDocument): RunPlan {
  const { settings, reviews } = validateRunPlan(document);
  const weeks: RunPlanWeek[] = [];
  for (const [index, load] of planWeeklyMinutes(settings, reviews).entries()) {
    weeks.push(buildWeek(settings, load, index, weeks.at(-1)));
  }
  const events: RunPlanEvent[] = [];
  const smallerRace = smallerRaceOf(settings);
  // Nobody is asked how long it is.
  if (smallerRace) events.push({ date: smallerRace, distanceKm: null });
  if (settings.raceDate) {
    const distanceKm = runGoalDistance(settings.goal, settings.distanceKm) ?? 5;
    events.push({ date: settings.raceDate, distanceKm });
  }
  return { weeks, ...(events.length > 0 && { events }) };
}
