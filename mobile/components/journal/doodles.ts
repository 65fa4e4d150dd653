import { createDoodle } from './createDoodle';
import { JOURNAL } from './journal';

export const DoodleUnderline = createDoodle({
  viewBox: [120, 16],
  color: JOURNAL.ink,
  strokeWidth: 3,
  strokes: [
    { path: 'M3 8C14 2.5 26 2.5 40 6.5S66 10.5 80 6S106 2.5 117 5.5' },
    { path: 'M11 13C24 9 36 9.5 50 12S76 14 108 10.5', isEcho: true },
  ],
});

export const DoodleCircleScribble = createDoodle({
  viewBox: [96, 72],
  color: JOURNAL.redPen,
  strokeWidth: 3,
  strokes: [
    {
      path: 'M60 7C33 1.5 6 13 4.5 36C3.5 58 27 69 51 68C76 67 92 54 91.5 35C91 15 69 4 43 7.5C36 8.5 29 11 24 14.5',
    },
  ],
});

export const DoodleStar = createDoodle({
  viewBox: [28, 28],
  color: JOURNAL.ink,
  strokeWidth: 2.5,
  strokes: [
    { path: 'M14.3 3L17.2 10.5L25.3 11L19 16.3L21.3 24.7L14.1 20L6.8 24.4L8.9 16.3L2.8 11.3L10.8 10.6Z' },
  ],
});

export const DoodleSparkle = createDoodle({
  viewBox: [22, 22],
  color: JOURNAL.ink,
  strokeWidth: 2.2,
  strokes: [
    {
      path: 'M11.2 2C11.7 7.3 14.5 10.3 20 11C14.6 11.7 11.8 14.7 11 20C10.3 14.6 7.5 11.6 2 11.1C7.4 10.4 10.4 7.4 11.2 2Z',
    },
  ],
});

export const DoodleArrow = createDoodle({
  viewBox: [54, 40],
  color: JOURNAL.ink,
  strokeWidth: 3,
  strokes: [{ path: 'M4 6C20 3.5 39 10 45 33' }, { path: 'M35.5 26L45.3 34L50 22.5' }],
});

export const DoodleSquiggle = createDoodle({
  viewBox: [60, 14],
  color: JOURNAL.inkSoft,
  strokeWidth: 2.4,
  strokes: [{ path: 'M3 9C7.5 1.5 16 1.5 21 7S34.5 12.5 39.5 7S52.5 1.5 57 8' }],
});

export const DoodleBurst = createDoodle({
  viewBox: [26, 26],
  color: JOURNAL.redPen,
  strokeWidth: 2.4,
  strokes: [{ path: 'M13.2 3L12.8 11' }, { path: 'M3.5 7L8.7 13' }, { path: 'M22.6 6.6L17.2 12.8' }],
});

const RULES = [24, 48, 72, 96, 120, 144];

export const DoodleRuledLines = createDoodle({
  viewBox: [420, 160],
  isStretched: true,
  color: JOURNAL.rule,
  strokeWidth: 1,
  strokes: RULES.map((y) => ({ path: `M0 ${y}H420` })),
});
