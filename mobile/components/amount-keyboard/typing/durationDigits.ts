/** "whole" types through both boxes, as on an oven: 1, 3, 0 is 1:30. */
export type DurationPart = 'whole' | 'minutes' | 'seconds';

export const LONGEST_SECONDS = 599 * 60 + 59;

/** The digits of "12:05" are 1205. Up to 99 seconds may be typed before they become minutes. */
export const toDurationDigits = (seconds: number) => {
  const whole = Math.min(LONGEST_SECONDS, Math.max(0, Math.round(seconds)));
  return String(Math.floor(whole / 60) * 100 + (whole % 60));
};

export const splitDigits = (digits: string) => ({
  minutes: Math.floor(Number(digits) / 100),
  seconds: Number(digits) % 100,
});

export function toSeconds(digits: string): number {
  const { minutes, seconds } = splitDigits(digits);
  return minutes * 60 + seconds;
}

/** The digits after one more, which replaces a part that was only just chosen. */
export function appendDurationDigit(
  digits: string,
  digit: string,
  part: DurationPart,
  isFresh: boolean,
): string {
  const { minutes, seconds } = splitDigits(digits);
  const next = {
    whole: () => Number((isFresh ? '' : digits) + digit),
    minutes: () => Number(`${isFresh ? '' : minutes}${digit}`) * 100 + seconds,
    seconds: () => minutes * 100 + (Number(`${isFresh ? '' : seconds}${digit}`) % 100),
  }[part]();
  return toSeconds(String(next)) > LONGEST_SECONDS ? digits : String(next);
}

export function eraseDurationDigit(digits: string, part: DurationPart): string {
  const { minutes, seconds } = splitDigits(digits);
  const left = {
    whole: () => Math.floor(Number(digits) / 10),
    minutes: () => Math.floor(minutes / 10) * 100 + seconds,
    seconds: () => minutes * 100 + Math.floor(seconds / 10),
  }[part]();
  return left === 0 ? '' : String(left);
}
