import {
  AudioModule,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';
import { MicrophoneRefused, type Recorder } from './recorder';

const MODE = {
  playsInSilentMode: true,
  interruptionMode: 'mixWithOthers',
  shouldPlayInBackground: false,
  allowsRecording: false,
  shouldRouteThroughEarpiece: false,
} as const;

/** Listens to the microphone until it is stopped. Rejects with `MicrophoneRefused` when the app may not. */
export async function startRecording(): Promise<Recorder> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) throw new MicrophoneRefused('The microphone may not be used.');
  await setAudioModeAsync({ ...MODE, allowsRecording: true });
  const preset = RecordingPresets.HIGH_QUALITY ?? {};
  const recorder = new AudioModule.AudioRecorder(preset);
  // Only here is the preset's part for Android read, without which browsers couldn't play what is recorded.
  await recorder.prepareToRecordAsync(preset);
  recorder.record();
  const end = async () => {
    const { durationMillis } = recorder.getStatus();
    await recorder.stop();
    await setAudioModeAsync(MODE);
    return durationMillis / 1000;
  };
  return {
    async stop() {
      const durationSeconds = await end();
      return recorder.uri ? { uri: recorder.uri, durationSeconds } : null;
    },
    cancel: () => void end().catch(() => {}),
  };
}
