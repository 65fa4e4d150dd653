/** Runs that every test repeats. A seed that ever failed stays. */
export const keptSeeds = [
  1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 1308595847, 1836382802, 426348994,
  1404491521, 2131010517, 849769640, 486060217, 1849098943, 16691488,
];
