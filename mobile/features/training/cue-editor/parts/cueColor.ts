import type { Phrase } from '@corvanta/shared/src/localization/phrase';

/** A cue has the same colour on the track and in the list. */
export function cueColor(issue: Phrase | undefined, isSelected: boolean) {
  if (issue) return 'error';
  return isSelected ? 'primary' : 'textTertiary';
}
