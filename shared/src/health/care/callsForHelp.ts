import { anyOf } from '../../text/anyOf.ts';

const AMOUNT = anyOf`
  a|an|some|the|my|his|her|bit|sip|glass|cup|bottle|lot|little|of
  un|una|el|la|los|poco|trago|vaso|de
`;
const POISON = anyOf`
  bleach|(?:laundry |dish ?washer )?detergent|(?:tide|laundry|detergent) pods?|antifreeze|gasoline|petrol
  (?:rat )?poison|pesticide|(?:cleaning|brake) fluid|(?:window|drain|toilet|oven) cleaner
  nail polish remover|rubbing alcohol
  cloro|lejia|detergente|anticongelante|gasolina|veneno|raticida|limpiador|acetona|pesticida|sosa caustica
`;

/** Of oneself or of a child. A sandwich of a "petrol station" and "pesticide-free" apples are no poison. */
const POISONED = new RegExp(
  String.raw`\b(?:drank|drunk|swallowed|ate|eaten|bebio?|tom[eo]|trag(?:ue|o)|comio?)(?: ${AMOUNT})* ${POISON}\b(?![ -](?:station|free|ivy|de (?:colon|higado))\b)`,
);

const NUMBER = anyOf`
  911|nine one one|112|999|emergency(?: services| number)?|emergencias|policia|bomberos
`;
/** A whole sentence that calls for others. "Help" alone may ask what can be done here. */
const CALL = new RegExp(
  String.raw`^\W*(?:(?:please|por favor)\W+)?${anyOf`
    (?:call|dial|llam(?:a|e|en)|marca|marquen?) (?:al? )?(?:the |la |los )?${NUMBER}
    (?:this|it)(?: is|['’]?s) an emergency|es una emergencia
    (?:somebody|someone|anybody) (?:please )?help(?: me| us)?|send help
    i(?: have|['’]?ve)? (?:fell|fallen) and (?:i )?can['’]?t get up
    alguien (?:que )?me ayude|auxilio|socorro
  `}(?:\W+(?:now|please|ya|por favor))*\W*$`,
);

/** Whether somebody needs others at once, and says it in so few words that nothing else tells of it. */
export const callsForHelp = (plain: string): boolean => POISONED.test(plain) || CALL.test(plain);
