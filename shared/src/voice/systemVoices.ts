import type { VoiceGender } from './voiceGender.ts';

/** One of the voices that a phone speaks with. */
interface SystemVoice {
  identifier: string;
  name: string;
  /** A BCP 47 tag. */
  language: string;
  quality: string;
}

// English voices of phones and browsers, which seldom tell what they sound like.
const MALE_NAMES = /aaron|alex|arthur|daniel|evan|fred|gordon|nathan|oliver|rishi|thomas|tom/;
const FEMALE_NAMES =
  /allison|ava|fiona|karen|kate|martha|moira|nicky|samantha|serena|susan|tessa|victoria|zoe/;
const MALE_CODES = ['tpd', 'iom', 'gbb', 'gbd', 'rjs'];
const FEMALE_CODES = ['tpf', 'iob', 'gba', 'gbc'];

const textOf = ({ identifier, name }: Pick<SystemVoice, 'identifier' | 'name'>) =>
  `${identifier} ${name}`.toLowerCase();

export function classifyTtsVoiceGender(voice: Pick<SystemVoice, 'identifier' | 'name'>): VoiceGender | null {
  const text = textOf(voice);
  if (text.includes('female')) return 'female';
  if (text.includes('male') || MALE_NAMES.test(text)) return 'male';
  if (FEMALE_NAMES.test(text)) return 'female';
  const code = /-x-([a-z]{3})/.exec(text)?.[1] ?? '';
  if (MALE_CODES.includes(code)) return 'male';
  return FEMALE_CODES.includes(code) ? 'female' : null;
}

/** The best English voice of this kind, since exercises have English names. */
export function pickTtsVoiceForGender(voices: readonly SystemVoice[], gender: VoiceGender): string | null {
  const english = voices.filter(({ language }) => language.toLowerCase().startsWith('en'));
  const [best] = (english.length > 0 ? english : voices)
    .filter((voice) => classifyTtsVoiceGender(voice) === gender)
    .toSorted((a, b) => qualityOf(b) - qualityOf(a));
  return best?.identifier ?? null;
}

function qualityOf(voice: SystemVoice): number {
  const text = textOf(voice);
  return (
    (voice.quality.toLowerCase() === 'enhanced' ? 4 : 0) +
    (text.includes('premium') ? 3 : 0) +
    (text.includes('enhanced') ? 2 : 0) +
    (text.includes('local') ? 1 : 0)
  );
}
