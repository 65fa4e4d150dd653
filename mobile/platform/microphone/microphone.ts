import {
  deinterleaveFirstChannel,
  PCM_RATE,
  resampleInt16,
  toBase64,
} from '@corvanta/shared/src/voice/audio/pcm';
import { requireNativeModule } from 'expo';
import { type NativeAudioModule, requestRecordingPermissionsAsync } from 'expo-audio';
import { setRecording } from '../audio/audio';
import type { Microphone } from './microphoneModel';

/** The library offers the stream only to components. */
const audioModule = () => requireNativeModule<NativeAudioModule>('ExpoAudio');

export const microphone: Microphone = {
  askPermission: async () => (await requestRecordingPermissionsAsync()).granted,
  async open(onChunk) {
    await setRecording(true);
    const { AudioStream } = audioModule();
    const stream = new AudioStream({ sampleRate: PCM_RATE, channels: 1, encoding: 'int16' });
    // Some phones deliver what they have, and not what they were asked for.
    const subscription = stream.addListener('audioStreamBuffer', ({ data, sampleRate, channels }) => {
      const samples = deinterleaveFirstChannel(new Int16Array(data), channels);
      onChunk(toBase64(resampleInt16(samples, sampleRate, PCM_RATE)));
    });
    const stop = () => {
      subscription.remove();
      stream.stop();
      stream.release();
      return setRecording(false).catch(() => {});
    };
    try {
      await stream.start();
    } catch (error) {
      await stop();
      throw error;
    }
    return stop;
  },
};
