import type { Near } from './findSessions.ts';
import type { SessionRequest } from './SessionRequest.ts';

/** Hardly anybody begins with sets of push-ups or jumps. */
const EASIER: Readonly<Record<string, string>> = {
  'Push-Up': 'Incline Push-Up',
  'Jump Squat': 'Bodyweight Squat',
  'Jumping Lunge': 'Bodyweight Reverse Lunge',
  'Skater Jump': 'Step Jack',
};

/** They are for whoever can't do more. */
const HARDER: Readonly<Record<string, string>> = {
  'Wall Push-Up': 'Incline Push-Up',
  'Assisted Pull-Up': 'Pull-Up',
  'Assisted Chin-Up': 'Chin-Up',
  'Assisted Dip': 'Dip',
};
/** "I want my first pull-up" */
const WANTS_HELP = /\b(?:first|assist\w*|help|never|can['’]?t|primera|ayuda|asistid\w*|nunca)\b/i;
const LATE_AGE = 60;

/** What a coach planned for somebody who has trained for a shorter or a longer time is another exercise here. */
export function nameForLevel({ maker, injuries, text }: SessionRequest, near: Near, name: string): string {
  const { experienceLevel, gender, age } = maker.person.privateMeta ?? {};
  const isNew = experienceLevel === 'Beginner';
  const isForOthers = isNew && near.ask.ask.person.experienceLevel !== 'Beginner';
  const isStrong = gender === 'Male' && (age ?? 0) < LATE_AGE && injuries.length === 0;
  const isTooEasy = isStrong && (name === 'Wall Push-Up' || (!isNew && !WANTS_HELP.test(text)));
  const other = (isForOthers ? EASIER[name] : undefined) ?? (isTooEasy ? HARDER[name] : undefined);
  return other && near.session.moves.every((move) => move.name !== other) ? other : name;
}
