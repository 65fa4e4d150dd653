const AMOUNT = String.raw`\d+(?:[.,]\d+)?\s?(?:kms?|k|miles?|mi|min(?:ute|uto)?s?|['’])(?!\p{L})`;
const WARM_UP = String.raw`(?:(?:easy|suaves?|de|of)\s+)*(?:warm[\s-]?up|w\/?u|calentamiento)`;
const COOL_DOWN = String.raw`(?:(?:easy|suaves?|de|of)\s+)*(?:(?:cool|warm)[\s-]?down|c\/?d|enfriamiento|vuelta\s+a\s+la\s+calma)`;
const AND = String.raw`\s?(?:&|\+|\/|,|and|y)\s?`;
const EASILY = String.raw`(?:(?:easy|jog(?:ging)?|running|suaves?|trote)\s+)`;
/** "1 min each side" is how a hip is stretched. */
const AROUND = String.raw`(?:${EASILY}+(?:on\s+)?(?:each|both)\s+sides?|${EASILY}*(?:(?:on\s+)?(?:either\s+(?:side|end)|(?:each|both)\s+ends?)|before\s+and\s+after|antes\s+y\s+despu[eé]s))`;
/** "20 min tempo (plus 10 min warm up & cool down)" */
const BOTH = new RegExp(
  String.raw`\s\(?(?:(?:plus|with|w\/|and|m[aá]s|con|y|\+)\s)?(${AMOUNT})\s(?:${WARM_UP}${AND}${COOL_DOWN}|${AROUND})\)?[\s.!]*$`,
  'iu',
);
/** "20 min tempo, 15 min warm up and 10 min cool down" */
const EACH = new RegExp(
  String.raw`\s\(?(?:(?:plus|with|w\/|and|m[aá]s|con|y|\+)\s)?(${AMOUNT})\s${WARM_UP}${AND}(${AMOUNT})\s${COOL_DOWN}\)?[\s.!]*$`,
  'iu',
);
/** "Tue: 5 km" and "Tue 5 km" */
const HEAD =
  /^[^\d:]{2,20}:\s|^\p{L}{2,10}\s?\d{1,2}:\s|^(?:mon|tue|wed|thu|fri|sat|sun|lun|mar|mi[eé]|jue|vie|s[aá]b|dom)\p{L}*\P{L}*?(?=\d)|^\P{L}*/iu;
const MOST_LETTERS = 200;

/** A run with its warm-up in front, as it's done. */
export function leadWithWarmUp(sentence: string): string {
  if (sentence.length > MOST_LETTERS) return sentence;
  const found = EACH.exec(sentence) ?? BOTH.exec(sentence);
  const [, before = '', behind = before] = found ?? [];
  const [head = ''] = HEAD.exec(sentence) ?? [];
  const session = sentence.slice(head.length, found?.index).replace(/[,;]$/, '');
  if (!found || !/\d/.test(session) || /warm|calent|between|entre/i.test(session)) return sentence;
  const isSpanish = /calent|despu/i.test(found[0]);
  const [first, last] = isSpanish ? ['de calentamiento', 'de enfriamiento'] : ['warm up', 'cool down'];
  return `${head}${before} ${first}, ${session}, ${behind} ${last}`;
}
