import type { ChallengeRoomState } from '../room/ChallengeRoom';
import type { BattleSound } from '../sounds/battleSounds';

/** What of a flight can be heard. */
export interface FlappySnapshot {
  state: ChallengeRoomState;
  score: number;
  isDown: boolean;
  /** How many of the others have crashed. */
  fallen: number;
}

export type FlappyCue = 'music' | 'pass' | 'crash' | 'ko' | 'finish' | 'musicStop';

export interface FlappyEntry {
  sound: Exclude<BattleSound, 'tick' | 'go' | 'rep'> | 'musicStop';
  at: number;
  /** Says something about the others: at the end nobody needs it any more. */
  reaction: boolean;
}

export function flappyCues(before: FlappySnapshot, now: FlappySnapshot): FlappyCue[] {
  const cues: FlappyCue[] = [];
  if (now.state === 'live' && before.state !== 'live') cues.push('music');
  if (now.state === 'live' && now.score > before.score) cues.push('pass');
  if (now.isDown && !before.isDown && now.state === 'live') cues.push('crash', 'musicStop');
  if (now.state === 'live' && now.fallen > before.fallen) cues.push('ko');
  if (now.state === 'finished' && before.state === 'live') cues.push('finish', 'musicStop');
  return cues;
}

/** Two crashes at once would be one noise. */
const BETWEEN_IMPACTS_MS = 350;
const BEFORE_END_MS = 250;

export function flappySchedule(cues: readonly FlappyCue[], now: number, lastImpactAt: number): FlappyEntry[] {
  return cues.map((cue): FlappyEntry => {
    switch (cue) {
      case 'ko': {
        const isCrashing = cues.includes('crash');
        const free = (isCrashing ? now : lastImpactAt) + BETWEEN_IMPACTS_MS;
        return { sound: 'ko', at: Math.max(now, free), reaction: true };
      }
      case 'finish':
        return { sound: 'over', at: now + BEFORE_END_MS, reaction: false };
      case 'music':
      case 'pass':
      case 'crash':
      case 'musicStop':
        return { sound: cue, at: now, reaction: false };
    }
  });
}
