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

export const DoodleBurst = createDoodle({
  viewBox: [26, 26],
  color: JOURNAL.redPen,
  strokeWidth: 2.4,
  strokes: [{ path: 'M13.2 3L12.8 11' }, { path: 'M3.5 7L8.7 13' }, { path: 'M22.6 6.6L17.2 12.8' }],
});
