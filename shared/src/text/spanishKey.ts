/** One word for each food that is called differently from Mexico to Spain, and for what is spelt in several ways. */
const REGIONAL: Record<string, string> = {
  aguacate: 'palta',
  almibar: 'jarabe',
  cacahuate: 'cacahuete, mani',
  camaron: 'gamba, langostino',
  camote: 'batata, boniato',
  cerdo: 'puerco, chancho',
  chicharo: 'guisante, arveja',
  durazno: 'melocoton',
  elote: 'choclo, mazorca',
  fresa: 'frutilla',
  galleta: 'galletita',
  huevo: 'huevito, blanquillo',
  jugo: 'zumo',
  papa: 'patata',
  pan: 'pancito, panecito',
  platano: 'banana, banano, guineo',
  refresco: 'gaseosa, soda',
  repollo: 'col',
  sandwich: 'sanduche, sanguche, sanwich, sandwinch',
  soya: 'soja',
  taco: 'taquito',
  tocino: 'tocineta, panceta, beicon, bacon',
  tomate: 'jitomate',
  yogur: 'yogurt, yoghurt, yogurth',
};

const SAME = new Map(
  Object.entries(REGIONAL).flatMap(([word, others]) =>
    others.split(', ').map((other) => [toSingular(other), toSingular(word)] as const),
  ),
);

/** Equal for a word, its plural and what people elsewhere call the same. */
export function spanishKey(word: string): string {
  const singular = toSingular(word);
  return SAME.get(singular) ?? singular;
}

/** "Panes" is "pan", "tomates" is "tomate" and "nueces" is "nuez": without their endings they are the same. */
function toSingular(word: string): string {
  if (word.length <= 3 || /\d/.test(word)) return word;
  const singular = word.replace(/s$/, '');
  return singular.length <= 3 ? singular : singular.replace(/e$/, '').replace(/c$/, 'z');
}
