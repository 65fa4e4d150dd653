export const TOGETHER_ACCENT = '#3B82F6';

export const STUDY_URL = 'https://jamanetwork.com/journals/jamainternalmedicine/fullarticle/2749761';

interface StudyArm {
  id: string;
  title: string;
  /** More steps a day than those who only counted theirs: at the start, and over the 24 weeks. */
  steps: readonly [start: number, more: number];
}

/** 602 overweight adults wore a step counter. Three groups in four also had company, each of another kind. */
export const STEP_UP_ARMS: readonly StudyArm[] = [
  { id: 'competition', title: 'A weekly leaderboard', steps: [0, 920] },
  { id: 'support', title: 'Somebody who follows along', steps: [0, 689] },
  { id: 'collaboration', title: 'A team with one goal', steps: [0, 637] },
];

export const additionalSteps = ({ steps }: StudyArm) => steps[1];

export const MOST_STEPS = 920;

export const SOURCES = [
  {
    title: 'Gamification with support, collaboration and competition',
    where: 'JAMA Internal Medicine, 2019',
    url: STUDY_URL,
  },
  {
    title: 'Exercise contagion in a global social network',
    where: 'Nature Communications, 2017',
    url: 'https://www.nature.com/articles/ncomms14753',
  },
] as const;

export const WHO_TOOK_PART =
  '602 overweight adults in the United States, over 24 weeks. What helped them may help you, and nobody can promise it.';
