import { anyOf } from '@corvanta/shared/src/text/anyOf';

/** What a day is called by where the plan says no more of it: "Tue: gym" and "Wed: club night" */
export const TRAINING = new RegExp(
  String.raw`(?<!\p{L})${anyOf`
    gym|gimnasio|weights|pesas|strength|fuerza|yoga|pilates|class|clase|club|training|entren\p{L}*|practice
    cross[\s-]?train\p{L}*|conditioning|cardio|hiit|spin(?:ning)?|mobility|movilidad
    nataci[oó]n|f[uú]tbol|football|rugby|tennis|tenis|p[aá]del|hockey|netball|climbing|escalada
  `}(?!\p{L})`,
  'iu',
);

/** What nobody does running: a "club night" of 20 min may be a run. */
export const INDOORS =
  /(?<!\p{L})(?:gym|gimnasio|weights|pesas|strength|fuerza|yoga|pilates|mobility|movilidad)(?!\p{L})/iu;

/** "Gym" alone may be taken for any exercise there. */
export const nameSession = (called: string): string =>
  /\s/.test(called)
    ? called
    : IN_SPANISH.test(called)
      ? `Sesión de ${called.toLowerCase()}`
      : `${called} session`;
const IN_SPANISH = /^(?:gimnasio|pesas|fuerza|entren|movilidad|nataci|f[uú]tbol|tenis|p[aá]del|escalada)/i;
