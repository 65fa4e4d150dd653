import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Premium } from '@corvanta/shared/src/games/words/wordRules';

export type SquareKind = Premium | 'plain';

interface SquareLook {
  ground: string;
  ink: string;
}

export const SQUARES: Record<'light' | 'dark', Record<SquareKind, SquareLook>> = {
  light: {
    TW: { ground: '#E05A4F', ink: '#FFFFFF' },
    DW: { ground: '#F4B3AB', ink: '#7A2A22' },
    TL: { ground: '#3D7CC9', ink: '#FFFFFF' },
    DL: { ground: '#B9D8F2', ink: '#1E4B75' },
    plain: { ground: '#EEE9DF', ink: '#000000' },
  },
  dark: {
    TW: { ground: '#A63A3A', ink: '#FFE3DF' },
    DW: { ground: '#8C4F5B', ink: '#FFE3E8' },
    TL: { ground: '#2E5E96', ink: '#DDEBFF' },
    DL: { ground: '#3F6F8A', ink: '#DDF1FF' },
    plain: { ground: '#1B2430', ink: '#FFFFFF' },
  },
};

/** What stands on a premium cell. */
export const SHORT_LABELS: Record<Premium, Phrase> = {
  TW: phrase('3W', 'triple word'),
  DW: phrase('2W', 'double word'),
  TL: phrase('3L', 'triple letter'),
  DL: phrase('2L', 'double letter'),
};

export const LONG_LABELS: Record<Premium, Phrase> = {
  TW: phrase('triple word'),
  DW: phrase('double word'),
  TL: phrase('triple letter'),
  DL: phrase('double letter'),
};
