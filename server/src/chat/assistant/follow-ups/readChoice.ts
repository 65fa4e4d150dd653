import type { Said } from '../understand.ts';
import { readFollowUp } from './readFollowUp.ts';

const PLACES = [/\b(?:first|1st|1)\b/, /\b(?:second|2nd|2|two)\b/, /\b(?:third|last|3rd|3|three)\b/];
const LIKELY = 0.4;

/** Which of some offered things is meant by its place: "the second one I guess". */
export function readChoice<Offered>(said: Said, offered: readonly Offered[]): Offered | undefined {
  const place = PLACES.findIndex((words) => words.test(said.text.toLowerCase()));
  return place >= 0 && (readFollowUp(said).get('choose') ?? 0) > LIKELY ? offered[place] : undefined;
}
