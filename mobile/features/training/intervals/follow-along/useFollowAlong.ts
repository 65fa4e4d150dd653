import { type PendingSeek, readProgress } from '@corvanta/shared/src/training/video-cues/followSeek';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import {
  isLiveCueTransition,
  videoCueAt,
  videoCueLabel,
  videoCueSeekTarget,
} from '@corvanta/shared/src/training/video-cues/videoCuePosition';
import { useRef, useState } from 'react';
import { getT } from '#/lib/localization/chosenLanguage';
import { playIntervalCue } from '#/lib/workout-sounds/intervalCues';
import { followAlongPlaybackKey, readPlayback, rememberPlayback } from './playbackMemory';
import { tickFollowedSet } from './tickFollowedSet';
import type { FollowAlongSession } from './followAlongSession';

/** Follows a video through its cues: says what comes, and ticks what was done. */
export function useFollowAlong({ source, workoutId }: FollowAlongSession) {
  const { cues, videoUrl } = source;
  const key = followAlongPlaybackKey(workoutId, videoUrl);
  const [remembered] = useState(() => readPlayback(key));
  const [seconds, setSeconds] = useState(remembered.seconds ?? 0);
  const [isPlaying, setIsPlaying] = useState(remembered.playing ?? true);
  const [seekRequest, setSeekRequest] = useState<{ seconds: number } | null>(null);
  const tracked = useRef(seconds);
  const pending = useRef<PendingSeek | null>(null);

  const play = (playing: boolean) => {
    setIsPlaying(playing);
    rememberPlayback(key, { playing });
  };
  const seek = (wanted: number) => {
    const target = Math.min(Math.max(0, wanted), cues.at(-1)?.restEndSeconds ?? 0);
    pending.current = { seconds: target, requestedAt: Date.now() };
    tracked.current = target;
    setSeconds(target);
    setSeekRequest({ seconds: target });
    rememberPlayback(key, { seconds: target });
  };
  const follow = (reported: number) => {
    const now = readProgress(reported, pending.current, Date.now());
    if (now === null) return;
    pending.current = null;
    const before = videoCueAt(cues, tracked.current);
    const after = videoCueAt(cues, now);
    if (isLiveCueTransition(tracked.current, now, before, after)) {
      if (before.phase === 'work') tickFollowedSet(workoutId, before.cue?.exerciseCode);
      if (after.phase === 'work' && after.cue) {
        playIntervalCue({ kind: 'nextWorkBegin', workCompleted: false, exercise: toCued(after.cue) });
      } else if (after.phase === 'rest') {
        const exercise = after.next && toCued(after.next);
        playIntervalCue({ kind: 'restBegin', workCompleted: false, exercise });
      }
    }
    tracked.current = now;
    rememberPlayback(key, { seconds: now });
    if (after.phase === 'complete') play(false);
    // The countdown is drawn in whole seconds.
    const shown = videoCueAt(cues, seconds);
    const isNews =
      shown.index !== after.index ||
      shown.phase !== after.phase ||
      shown.remainingSeconds !== after.remainingSeconds;
    if (isNews) setSeconds(now);
  };
  return {
    seconds,
    position: videoCueAt(cues, seconds),
    isPlaying,
    initialSeconds: remembered.seconds ?? 0,
    seekRequest,
    follow,
    play,
    next: () => seek(videoCueSeekTarget(cues, tracked.current, 'next')),
    previous: () => seek(videoCueSeekTarget(cues, tracked.current, 'previous')),
    restart: () => {
      seek(0);
      play(true);
    },
  };
}

const toCued = (cue: VideoCue) => ({
  name: videoCueLabel(cue, getT()),
  exerciseCode: cue.exerciseCode ?? null,
});
