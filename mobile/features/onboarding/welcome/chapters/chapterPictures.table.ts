import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import fuelBowl from './pictures/fuel-bowl.webp';
import fuelTable from './pictures/fuel-table.webp';
import moveHills from './pictures/move-hills.webp';
import moveMap from './pictures/move-map.webp';
import moveRun from './pictures/move-run.webp';
import workBodies from './pictures/work-bodies.webp';
import workLift from './pictures/work-lift.webp';
import workSquat from './pictures/work-squat.webp';
import type { Cutout } from './slides/CutoutSlide';
import type { Photo } from './slides/PhotoSlide';

export type Slide = { caption: Phrase } & (
  | ({ kind: 'photo' } & Photo)
  | ({ kind: 'cutout' } & Cutout)
  | { kind: 'macros' }
);

const MIDDLE = { x: 0.5, y: 0.5 };

/** What the chapters show of the app. The last has its days in place of pictures. */
export const CHAPTER_SLIDES: Record<'work' | 'move' | 'fuel', readonly Slide[]> = {
  work: [
    { kind: 'photo', image: workBodies, focus: { x: 0.5, y: 0.2 }, caption: phrase('See what you trained') },
    {
      kind: 'cutout',
      figure: workSquat,
      backdrop: ['#F59E0B', '#7A2E0E'],
      caption: phrase('Know your next weight'),
    },
    {
      kind: 'cutout',
      figure: workLift,
      backdrop: ['#E0457B', '#3B123F'],
      caption: phrase('Beat your last time'),
    },
  ],
  move: [
    { kind: 'photo', image: moveMap, focus: { x: 0.5, y: 0.42 }, caption: phrase('Keep every way you went') },
    {
      kind: 'cutout',
      figure: moveRun,
      backdrop: ['#34D399', '#064E3B'],
      caption: phrase('Hear your pace as you run'),
    },
    { kind: 'photo', image: moveHills, focus: { x: 0.5, y: 0.6 }, caption: phrase('Ride, hike, walk home') },
  ],
  fuel: [
    { kind: 'photo', image: fuelTable, focus: MIDDLE, caption: phrase('Say what is on your plate') },
    { kind: 'macros', caption: phrase('See what your day comes to') },
    {
      kind: 'cutout',
      figure: fuelBowl,
      backdrop: ['#F43F5E', '#4C0519'],
      caption: phrase('Plan the week, then eat it'),
    },
  ],
};
