import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** Says that they are left out. */
export const tellUnclear = (foods: readonly string[]): Phrase[] =>
  foods.length > 0
    ? [
        phrase('I’m not sure what you mean about {foods}, so I left that out.', {
          foods: foods.join(', ').toLowerCase(),
        }),
      ]
    : [];

/** "Nothing that ever had a face": it refuses foods and names none. */
const NAMELESS =
  /^(?:nothing|nada)(?: \p{L}+)? (?:that|which|with|from|of|que|con|de|del)(?!\p{L})(?!.*\b(?:takes?|time|hours?|steps|ingredients|tarde|tiempo|horas?|pasos|ingredientes)\b)/iu;
export const findNameless = (parts: readonly string[]) => parts.find((part) => NAMELESS.test(part));

export const askForNames = (words: string): Phrase =>
  phrase('I don’t know which foods to leave out for “{words}”. Please name them.', { words });
