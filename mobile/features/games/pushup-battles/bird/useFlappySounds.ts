/*
 * Plays the sounds of a flight by comparing each rendered snapshot with the one before. The cues
 * that come out are timed, then played at once or kept in `pending` until their timer fires.
 * Turning the sound off or unmounting clears the timers, stops the music and unloads the sounds.
 */
import { useEffect, useRef } from 'react';
import {
  loadBattleSounds,
  playBattleSound,
  stopBattleMusic,
  unloadBattleSounds,
} from '../sounds/battleSounds';
import { flappyCues, type FlappyEntry, flappySchedule, type FlappySnapshot } from './flappyCues';

const SOUNDS = ['music', 'pass', 'crash', 'ko'] as const;

/** What is heard of a flight, as long as the person wants to hear it. */
export function useFlappySounds(isEnabled: boolean, snapshot: FlappySnapshot | null) {
  const before = useRef<FlappySnapshot | null>(null);
  const impactAt = useRef(-Infinity);
  const pending = useRef(new Map<FlappyEntry, ReturnType<typeof setTimeout>>());

  useEffect(() => {
    if (!isEnabled) return undefined;
    loadBattleSounds(SOUNDS);
    const timers = pending.current;
    return () => {
      timers.forEach(clearTimeout);
      timers.clear();
      stopBattleMusic();
      unloadBattleSounds(SOUNDS);
    };
  }, [isEnabled]);

  useEffect(() => {
    const last = before.current;
    // Kept up while the sound is off too, so turning it on doesn't play what happened meanwhile.
    // The first snapshot has nothing to be compared with and stays silent.
    before.current = snapshot;
    if (!isEnabled || !last || !snapshot) return;
    const cues = flappyCues(last, snapshot);
    if (cues.length === 0) return;
    const now = Date.now();
    const entries = flappySchedule(cues, now, impactAt.current);
    if (cues.includes('crash') || cues.includes('ko')) impactAt.current = now;
    // A `ko` still waiting is dropped here, before this step's own entries are queued.
    if (cues.includes('finish')) {
      for (const [entry, timer] of pending.current) {
        if (!entry.reaction) continue;
        clearTimeout(timer);
        pending.current.delete(entry);
      }
    }
    for (const entry of entries) {
      if (entry.at <= now) {
        play(entry);
        continue;
      }
      const timer = setTimeout(() => {
        pending.current.delete(entry);
        play(entry);
      }, entry.at - now);
      pending.current.set(entry, timer);
    }
  });
}

const play = ({ sound }: FlappyEntry) =>
  sound === 'musicStop' ? stopBattleMusic() : void playBattleSound(sound);
