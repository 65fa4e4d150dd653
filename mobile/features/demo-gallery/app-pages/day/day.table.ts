type Sky = readonly [top: string, bottom: string];

/** The parts of the day, in their order. */
export const DAY_TITLES = [
  '7:10, breakfast',
  '12:30, a walk',
  '17:45, the gym',
  '20:15, with friends',
  '22:00, one question',
];

/** Over each of them. Text reads on all: they are pale in light themes, and deep in dark ones. */
export const SKIES: readonly { light: Sky; dark: Sky }[] = [
  { light: ['#FFE9D6', '#FFF8F1'], dark: ['#3A2418', '#120D0A'] },
  { light: ['#D9EEFF', '#F4FAFF'], dark: ['#12293D', '#0A1017'] },
  { light: ['#FFF0C9', '#FFFAEC'], dark: ['#362B0D', '#120F07'] },
  { light: ['#FFDDE0', '#FFF5F6'], dark: ['#3A1A26', '#130A0E'] },
  { light: ['#E0DFFB', '#F6F6FF'], dark: ['#1C1B3D', '#0B0B16'] },
];
