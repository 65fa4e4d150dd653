/** "BENCH_PRESS" as words, for an exercise that the device doesn't know. */
export const toReadableCode = (code: string) =>
  code
    .replaceAll(/[._-]+/g, ' ')
    .toLowerCase()
    .replace(/^./, (letter) => letter.toUpperCase());
