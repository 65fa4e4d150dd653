// Speaks the coach's phrases and the names of common exercises into content/media: `node content/voice/writeVoice.ts`.
// It needs espeak-ng and ffmpeg.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exerciseNameFile } from '@corvanta/shared/src/voice/exerciseNameFile';
import { VOICE_GENDERS } from '@corvanta/shared/src/voice/voiceGender';
import { root } from '../../scripts/tools.ts';
import { families } from '../exercises/families.ts';
import { PHRASES } from './phrases.table.ts';
import { measureClip, speak } from './speak.ts';

const CLIPS = join(root, 'content/media/voice');
const NAMES = join(root, 'content/media/audio-dictations');
const TABLE = join(root, 'mobile/lib/voice-clips/voiceClips.table.ts');

/** The others are spoken by the phone itself. */
const LEAST_POPULARITY = 50;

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
    const { bytes, durationMs } = measureClip(file);
    return `    '${key}': { bytes: ${bytes}, durationMs: ${durationMs} },\n`;
  });
  rows.push(`  ${voice}: {\n${clips.join('')}  },\n`);
}
writeFileSync(
  TABLE,
  `// Written by content/voice/writeVoice.ts.\nexport const VOICE_CLIPS = {\n${rows.join('')}} as const;\n`,
);
