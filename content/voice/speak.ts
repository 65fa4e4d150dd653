import { execFileSync } from 'node:child_process';
import { statSync } from 'node:fs';
import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';

const SPEAKERS: Record<VoiceGender, string> = { female: 'en-us+f3', male: 'en-us+m3' };

/** Trims the silence at both ends, so that a cue is heard at its second. */
const TRIM = 'silenceremove=start_periods=1:start_threshold=-45dB';
const FILTER = `${TRIM},areverse,${TRIM},areverse,loudnorm=I=-16`;

/** Writes a text as speech. It needs espeak-ng and ffmpeg. */
export function speak(text: string, voice: VoiceGender, file: string) {
  const wave = execFileSync('espeak-ng', ['-v', SPEAKERS[voice], '-s', '150', '--stdout', text]);
  const shape = ['-af', FILTER, '-ar', '22050', '-ac', '1', '-c:a', 'aac', '-b:a', '24k', '-bitexact'];
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-i', 'pipe:0', ...shape, file], { input: wave });
}

/** What a table says of a clip. */
export const measureClip = (file: string) => ({ bytes: statSync(file).size, durationMs: durationMs(file) });

const durationMs = (file: string) =>
  Math.round(
    1000 *
      Number(
        execFileSync('ffprobe', ['-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', file], {
          encoding: 'utf8',
        }),
      ),
  );
