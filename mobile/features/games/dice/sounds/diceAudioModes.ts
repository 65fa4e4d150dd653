import { phrase } from '@corvanta/shared/src/localization/phrase';

/** What is heard, in the order in which one button goes through it. */
const DICE_AUDIO_MODES = [
  {
    id: 'music',
    label: phrase('Music and sounds'),
    icon: 'musical-notes-outline',
    music: true,
    sound: true,
  },
  { id: 'sounds', label: phrase('Sounds only'), icon: 'volume-high-outline', music: false, sound: true },
  { id: 'off', label: phrase('Silent'), icon: 'volume-mute-outline', music: false, sound: false },
] as const;

type DiceAudioMode = (typeof DICE_AUDIO_MODES)[number];

export const DICE_DEFAULT_AUDIO = 'music';

export const diceAudioMode = (id: string): DiceAudioMode =>
  DICE_AUDIO_MODES.find((mode) => mode.id === id) ?? DICE_AUDIO_MODES[0];

export const nextDiceAudioMode = (id: string): DiceAudioMode =>
  DICE_AUDIO_MODES[(DICE_AUDIO_MODES.indexOf(diceAudioMode(id)) + 1) % DICE_AUDIO_MODES.length] ??
  DICE_AUDIO_MODES[0];
