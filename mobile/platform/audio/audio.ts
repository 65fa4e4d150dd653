import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

/** Sounds play although the phone is muted, and leave other apps' music as it is. */
export const openTrainingAudio = (): Promise<void> =>
  setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: 'mixWithOthers',
    // The browser's form of the library asks for the whole record.
    allowsRecording: false,
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  });

const players = new Map<number, AudioPlayer>();

/** Plays a shipped sound from its start. Its player is kept, so that the next time begins at once. */
export async function playSound(file: number): Promise<void> {
  const player = players.get(file) ?? createAudioPlayer(file);
  players.set(file, player);
  await player.seekTo(0);
  player.play();
}
