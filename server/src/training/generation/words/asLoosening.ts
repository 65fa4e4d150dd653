import { anyOf } from '@corvanta/shared/src/text/anyOf';

const UPPER = anyOf`
  bench(?: press)?|press(?:ing|es)?|push(?: day|[- ]?ups?)?|pull(?: day|[- ]?ups?)?|rows?|chest|back|shoulders?|arms?|upper(?: body)?
  (?:press de )?banca|pecho|espalda|hombros?|brazos?|empuje|jal[oó]n|dominadas|tren superior|torso
`;
const MINUTES = String.raw`(?:,? \d+ ?min\w*| please| pls| por favor)*`;
/** "Warm-up for bench", "upper body warm-up", and not "warm up, then bench" */
const WARM_UP = new RegExp(
  String.raw`\b(?:(?:warm[- ]?ups?|calentamiento|calentar) (?:before|for|antes de|para)(?: (?:my|the|an?|el|la|los))? ${UPPER}|${UPPER} warm[- ]?ups?(?=${MINUTES}\W*$))(?![\wáéíóú])(?!.*\b(?:then|luego|despu[eé]s)\b)`,
  'gi',
);
const AFTER_TRAINING =
  /\b(?:cool(?:ing)?[- ]?downs?|enfriamiento|vuelta a la calma)(?= (?:after|despu[eé]s de)\b)/gi;
const COOL_DOWN = new RegExp(
  String.raw`^(?:(?:just|quick|an?|\d+ ?min\w*) )*(?:cool[- ]?down|enfriamiento)(?=${MINUTES}\W*$)`,
  'i',
);

/** Before and after they train, people loosen up as others do who ask for that alone. */
export const asLoosening = (text: string) =>
  text
    .replace(WARM_UP, 'shoulder mobility, 10 min')
    .replace(AFTER_TRAINING, 'stretches')
    .replace(COOL_DOWN, '10 min stretching');
