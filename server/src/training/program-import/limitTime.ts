import { Refusal } from '../../api/refusal.ts';

/** While one plan is read, all other people wait. */
const LONGEST_SECONDS = 10;
let end = Infinity;

/** What the processor has done, since a busy one is no fault of the plan. */
const countSeconds = () => process.cpuUsage().user / 1_000_000;

/** What a function makes of a text. It gives up where that takes too long. */
export function limitTime<Result>(read: () => Result): Result {
  end = countSeconds() + LONGEST_SECONDS;
  try {
    return read();
  } finally {
    end = Infinity;
  }
}

/** Whatever is done for each line, week and exercise asks this. */
export function checkTime() {
  if (end < Infinity && countSeconds() > end)
    throw new Refusal(422, 'This is too long for one plan. Paste a part of it.', 'source_too_long');
}
