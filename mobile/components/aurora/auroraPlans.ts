import { WORKSPACES } from './auroraPages';

/** Where a light stands: its centre as shares of the screen, its relative size and its opacity. */
export interface LightPose {
  x: number;
  y: number;
  r: number;
  o: number;
}

const pose = (x: number, y: number, r: number, o: number): LightPose => ({ x, y, r, o });

const DEFAULT_PLAN = [
  pose(0.12, 0.06, 0.7, 0.7),
  pose(0.92, 0.2, 0.62, 0.6),
  pose(0.08, 0.94, 0.6, 0.5),
  pose(0.9, 0.98, 0.7, 0.55),
];

/** The plans of pages that are no chapters, by their kind. */
const PLANS: Readonly<Record<string, readonly LightPose[]>> = {
  goal: [
    pose(0.86, 0.16, 0.42, 0.5),
    pose(0.86, 0.36, 0.42, 0.5),
    pose(0.86, 0.56, 0.42, 0.5),
    pose(0.86, 0.76, 0.42, 0.5),
  ],
  programs: [pose(0.16, 0.3, 0.5, 0.55), pose(0.5, 0.24, 0.5, 0.55), pose(0.84, 0.3, 0.5, 0.55)],
  place: [
    pose(0.06, 0.1, 0.46, 0.4),
    pose(0.94, 0.1, 0.46, 0.4),
    pose(0.06, 0.9, 0.5, 0.4),
    pose(0.94, 0.9, 0.5, 0.4),
  ],
  finale: [
    pose(0.2, 0.16, 0.8, 0.85),
    pose(0.8, 0.14, 0.8, 0.85),
    pose(0.16, 0.5, 0.7, 0.7),
    pose(0.86, 0.52, 0.7, 0.7),
  ],
  news: [
    pose(0.1, 0.02, 0.6, 0.55),
    pose(0.9, 0.02, 0.6, 0.55),
    pose(0.3, 1.06, 0.36, 0.3),
    pose(0.7, 1.06, 0.36, 0.3),
  ],
  review: [
    pose(0.5, 0.06, 0.85, 0.75),
    pose(0.04, 0.4, 0.4, 0.36),
    pose(0.96, 0.4, 0.4, 0.36),
    pose(0.5, 1.08, 0.5, 0.4),
  ],
};

const THEME_POSES: Readonly<Record<string, LightPose>> = {
  signin: pose(0.5, 0.34, 0.52, 0.45),
  place: pose(0.5, 0.3, 0.7, 0.6),
  programs: pose(0.5, 0.62, 0.5, 0.4),
  finale: pose(0.5, 0.21, 0.4, 0.45),
  news: pose(0.5, 0.04, 0.46, 0.3),
  review: pose(0.5, 0.98, 0.5, 0.32),
};

const CORES: Readonly<Record<string, number>> = { finale: 1, review: 0.8, signin: 0.4, news: 0.4 };

/** The page lights' poses, in the lights' order, with the light at `focus` brought forward where a page has one. */
export function planFor(kind: string, focus: number | null): readonly LightPose[] {
  const chapter = WORKSPACES.findIndex(({ key }) => key === kind);
  if (chapter >= 0) return chapterPlan(chapter);
  const plan = PLANS[kind] ?? DEFAULT_PLAN;
  if (focus === null) return plan;
  if (kind === 'goal') {
    return plan.map((light, index) =>
      index === focus ? { ...light, x: 0.34, r: 0.95, o: 1 } : { ...light, r: 0.26, o: 0.22 },
    );
  }
  if (kind === 'programs') {
    return plan.map((light, index) =>
      index === focus % plan.length ? { ...light, y: 0.26, r: 0.92, o: 1 } : { ...light, r: 0.34, o: 0.24 },
    );
  }
  return plan;
}

/** The chapter's own light fills the top; the others wait below the screen. */
function chapterPlan(chapter: number): LightPose[] {
  return WORKSPACES.map((_, index) => {
    if (index === chapter) return pose(0.5, 0.04, 1.05, 1);
    const place = index < chapter ? index : index - 1;
    return pose(0.2 + place * 0.3, 1.08, 0.34, 0.36);
  });
}

export const themePoseFor = (kind: string): LightPose => THEME_POSES[kind] ?? pose(0.5, 1.18, 0.4, 0.25);

/** How brightly the lights' hearts burn. */
export const coreFor = (kind: string): number => CORES[kind] ?? 0.6;
