// Speaks the coach's phrases and the names of common exercises into content/media: `node content/voice/writeVoice.ts`.
// It needs espeak-ng and ffmpeg.
import { execFileSync } from 'node:child_process';
import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exerciseNameFile } from '@corvanta/shared/src/voice/exerciseNameFile';
import { VOICE_GENDERS, type VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { root } from '../../scripts/tools.ts';
import { families } from '../exercises/families.ts';
import { PHRASES } from './phrases.table.ts';

const CLIPS = join(root, 'content/media/voice');
const NAMES = join(root, 'content/media/audio-dictations');
const TABLE = join(root, 'mobile/lib/voice-clips/voiceClips.table.ts');

const SPEAKERS: Record<VoiceGender, string> = { female: 'en-us+f3', male: 'en-us+m3' };
/** The others are spoken by the phone itself. */
const LEAST_POPULARITY = 50;

/** Trims the silence at both ends, so that a cue is heard at its second. */
const TRIM = 'silenceremove=start_periods=1:start_threshold=-45dB';
const FILTER = `${TRIM},areverse,${TRIM},areverse,loudnorm=I=-16`;

function speak(text: string, voice: VoiceGender, file: string) {
  const wave = execFileSync('espeak-ng', ['-v', SPEAKERS[voice], '-s', '150', '--stdout', text]);
  const shape = ['-af', FILTER, '-ar', '22050', '-ac', '1', '-c:a', 'aac', '-b:a', '24k', '-bitexact'];
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-i', 'pipe:0', ...shape, file], { input: wave });
}

const durationMs = (file: string) =>
  Math.round(
    1000 *
      Number(
        execFileSync('ffprobe', ['-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', file], {
          encoding: 'utf8',
        }),
      ),
  );

const exercises = families
  .flatMap(Object.entries)
  .filter(([, { popularity }]) => popularity >= LEAST_POPULARITY);
const rows: string[] = [];
for (const folder of [CLIPS, NAMES]) rmSync(folder, { recursive: true, force: true });
for (const voice of VOICE_GENDERS) {
  for (const folder of [CLIPS, NAMES]) mkdirSync(join(folder, voice), { recursive: true });
  for (const [code, { name }] of exercises) {
    const file = exerciseNameFile(code);
    if (file) speak(name, voice, join(NAMES, voice, file));
  }
  const clips = Object.entries(PHRASES).map(([key, text]) => {
    const file = join(CLIPS, voice, `${key}.m4a`);
    speak(text, voice, file);
    return `    '${key}': { bytes: ${statSync(file).size}, durationMs: ${durationMs(file)} },\n`;
  });
  rows.push(`  ${voice}: {\n${clips.join('')}  },\n`);
}
writeFileSync(
  TABLE,
  `// Written by content/voice/writeVoice.ts.\nexport const VOICE_CLIPS = {\n${rows.join('')}} as const;\n`,
);
