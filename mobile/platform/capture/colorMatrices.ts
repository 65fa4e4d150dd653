/** Three rows, for red, green and blue. */
type Mix = readonly number[];

const SAME: Mix = [1, 0, 0, 0, 1, 0, 0, 0, 1];
const GREY: Mix = [0.213, 0.715, 0.072, 0.213, 0.715, 0.072, 0.213, 0.715, 0.072];
const SEPIA: Mix = [0.393, 0.769, 0.189, 0.349, 0.686, 0.168, 0.272, 0.534, 0.131];
const TURNED: Mix = [-0.213, -0.715, 0.928, 0.143, 0.14, -0.283, -0.787, 0.715, 0.072];

const between = (from: Mix, to: Mix, share: number): Mix =>
  from.map((part, index) => part + ((to[index] ?? 0) - part) * share);

function turn(degrees: number): Mix {
  const angle = (degrees * Math.PI) / 180;
  return between(GREY, SAME, Math.cos(angle)).map(
    (part, index) => part + Math.sin(angle) * (TURNED[index] ?? 0),
  );
}

/** What CSS calls these, as the specification of its filters has them. */
const FUNCTIONS: Readonly<Record<string, (amount: number) => { mix: Mix; added?: number }>> = {
  brightness: (amount) => ({ mix: SAME.map((part) => part * amount) }),
  contrast: (amount) => ({ mix: SAME.map((part) => part * amount), added: (1 - amount) / 2 }),
  grayscale: (amount) => ({ mix: between(SAME, GREY, amount) }),
  'hue-rotate': (degrees) => ({ mix: turn(degrees) }),
  saturate: (amount) => ({ mix: between(GREY, SAME, amount) }),
  sepia: (amount) => ({ mix: between(SAME, SEPIA, amount) }),
};

/** A filter's functions of colours, in their order: four rows of red, green, blue, alpha and what is added. */
export const toColorMatrices = (filter: string): number[][] =>
  Array.from(filter.matchAll(/([a-z-]+)\(([\d.]+)(?:deg)?\)/g), ([, name = '', amount]) => {
    const read = FUNCTIONS[name];
    if (!read) throw new Error(`Phones can’t draw “${name}” yet: add it to FUNCTIONS.`);
    const { mix, added = 0 } = read(Number(amount));
    const row = (from: number) => [...mix.slice(from, from + 3), 0, added];
    return [...row(0), ...row(3), ...row(6), 0, 0, 0, 1, 0];
  });
