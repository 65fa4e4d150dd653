import { type Phrase, phrase } from '../localization/phrase.ts';

export interface Belt {
  /** As files keep it. */
  value: string;
  label: Phrase;
  /** In "Ana is now …". */
  asRank: Phrase;
}

/** From the first to the last. */
export const BELT_OPTIONS = [
  { value: 'WHITE', label: phrase('White belt'), asRank: phrase('a white belt') },
  { value: 'YELLOW', label: phrase('Yellow belt'), asRank: phrase('a yellow belt') },
  { value: 'ORANGE', label: phrase('Orange belt'), asRank: phrase('an orange belt') },
  { value: 'GREEN', label: phrase('Green belt'), asRank: phrase('a green belt') },
  { value: 'BLUE', label: phrase('Blue belt'), asRank: phrase('a blue belt') },
  { value: 'PURPLE', label: phrase('Purple belt'), asRank: phrase('a purple belt') },
  { value: 'BROWN', label: phrase('Brown belt'), asRank: phrase('a brown belt') },
  { value: 'BLACK', label: phrase('Black belt'), asRank: phrase('a black belt') },
] as const satisfies readonly Belt[];
