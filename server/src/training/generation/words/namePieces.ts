const AND = String.raw`(?: ?(?:,|and|&|or) ?)`;

/** What people call dumbbells and kettlebells, and the words that the rules know for them. */
const NAMES: readonly (readonly [called: RegExp, name: string])[] = [
  [/\bdumb+[ -]?b?el+(?=s?\b)/g, 'dumbbell'],
  [/\bkett?[el]{1,2}[ -]?bel+(?=s?\b)|(?<=\b\d+ ?(?:kg|kilos?|lbs?|pounds?) )bell(?=s?\b)/g, 'kettlebell'],
  [/\bkb(?=s?\b)/g, 'kettlebell'],
  [/\bwalking pad(?=s?\b)/g, 'treadmill'],
  [/\bdb(?=s?\b)/g, 'dumbbell'],
  // "I've got 8s and 12s", "a pair of 12s"
  [new RegExp(String.raw`\b(\d+)s${AND}(\d+)s\b`, 'g'), 'dumbbells of $1 and $2'],
  [/\b((?:a )?pair of|two|2) (\d+)s\b/g, '$1 dumbbells of $2'],
  // "Kettlebells, 2x24kg"
  [
    /(?<=\bkettlebells?\b[^.;]*)2 ?[x×] ?(\d{1,2}(?:\.\d+)? ?(?:kg|kilos?|lbs?|pounds?))\b/g,
    'two kettlebells of $1',
  ],
  // "Weights at home, 2x6kg"
  [
    /(?<=\b(?:with|have|got|own|and|just|only|home|workout|barefoot) |, )2 ?[x×] ?(\d{1,2}(?:\.\d+)? ?(?:kg|kilos?|lbs?|pounds?))\b(?! ?(?:dumb|kettle|weights?|plates?|db|kb))/g,
    'two dumbbells of $1',
  ],
  // "3 lb weights", "weights of 2 kg", and not those on a bar
  [/(?<!\b(?:bar|barbell|plates?)\b.*)(?<=\d ?(?:kg|kilos?|lbs?|pounds?) )weights?\b/g, 'dumbbells'],
  [/(?<!\b(?:bar|barbell|plates?)\b.*)\bweights?(?= of \d)/g, 'dumbbells'],
  // "I want to lift weights, but only have 4 kg ones"
  [
    /(?<!\b(?:kettlebells?|dumbbells?|bar|barbell|plates?)\b.*)(?<=\d ?(?:kg|kilos?|lbs?|pounds?) )ones\b/g,
    'dumbbells',
  ],
  // "Weights at home, 3 and 5 kg"
  [
    /(?<!\b(?:bar|barbell|plates?)\b.*)\bweights(?=(?: at home| here)?[,:]? \d[\d.]*(?:(?:,| and| &| to|-) ?\d[\d.]*)* ?(?:kg|kilos?|lbs?|pounds?)\b)/g,
    'dumbbells',
  ],
];

export const namePieces = (text: string) =>
  NAMES.reduce((rest, [called, name]) => rest.replace(called, name), text);
