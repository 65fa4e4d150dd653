/*
 * Joins the lists of the separate demo modules into one array and answers from it: one page by its
 * id, or pages by group. The order of the spreads decides the order of the pages and of the group
 * headings. Each module exports its list as demos, so every import needs a name of its own.
 */
import { demos as whatCorvantaIs } from '../app-pages/whatCorvantaIsDemos';
import { demos as yourData } from '../app-pages/yourDataDemos';
import { demos as firstPlan } from '../first-days/firstPlanDemos';
import { demos as reminders } from '../first-days/reminderDemos';
import { demos as routine } from '../first-days/routineDemos';
import { demos as setup } from '../first-days/setupDemos';
import { demos as socialProof } from '../first-days/socialProofDemos';
import { demos as assistant } from '../food-and-body-pages/assistantDemos';
import { demos as body } from '../food-and-body-pages/bodyDemos';
import { demos as fuel } from '../food-and-body-pages/fuelDemos';
import type { DemoKind, DemoScreen } from '../kit/DemoScreen';
import { demos as move } from '../people-and-route-pages/moveDemos';
import { demos as people } from '../people-and-route-pages/peopleDemos';
import { demos as comeback } from '../people-and-promises/comebackDemos';
import { demos as firstWin } from '../people-and-promises/firstWinDemos';
import { demos as friends } from '../people-and-promises/friendDemos';
import { demos as honestOdds } from '../people-and-promises/honestOddsDemos';
import { demos as identity } from '../people-and-promises/identityDemos';
import { demos as exerciseLibrary } from '../training-pages/exerciseLibraryDemos';
import { demos as gains } from '../training-pages/gainsDemos';
import { demos as programs } from '../training-pages/programDemos';
import { demos as voice } from '../voice/voiceDemos';

/** The gallery's pages, in the order in which it lists them. */
export const DEMO_SCREENS: readonly DemoScreen[] = [
  ...firstPlan,
  ...socialProof,
  ...routine,
  ...reminders,
  ...setup,
  ...firstWin,
  ...friends,
  ...identity,
  ...comeback,
  ...whatCorvantaIs,
  ...exerciseLibrary,
  ...programs,
  ...gains,
  ...fuel,
  ...people,
  ...move,
  ...assistant,
  ...body,
  ...yourData,
  ...honestOdds,
  ...voice,
];

/**
 * Gives undefined for an unknown id, which DemoScreenHost checks for. The search starts at the
 * front, so of two pages with one id only the first could be opened.
 */
export const getDemoScreen = (id: string) => DEMO_SCREENS.find((demo) => demo.id === id);

export interface DemoGroup {
  /**
   * Unique within one result, as it was a Map key; the gallery uses it as both heading and React
   * key.
   */
  group: string;
  demos: DemoScreen[];
}

/** The groups in the order of their first page: all of them, or those with pages of one kind. */
export function getDemoGroups(kind?: DemoKind | ''): DemoGroup[] {
  // A page without a kind counts as 'conversion': that filter keeps it, and 'value' or 'voice'
  // drops it.
  const shown = DEMO_SCREENS.filter((demo) => !kind || (demo.kind ?? 'conversion') === kind);
  // A Map keeps its keys in the order in which they first came. Pages of the groups Move, Food,
  // Move give Move with two pages, then Food with one, even where they come from different
  // modules.
  return [...Map.groupBy(shown, ({ group }) => group)].map(([group, demos]) => ({ group, demos }));
}
