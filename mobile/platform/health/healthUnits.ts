/** Each kind of amount in its smallest shared measure. */
const KINDS: Record<string, number>[] = [
  { calories: 1, kilocalories: 1000, joules: 1 / 4.184, kilojoules: 1000 / 4.184 },
  { meters: 1, kilometers: 1000, miles: 1609.344, inches: 0.0254, feet: 0.3048 },
  {
    grams: 1,
    kilograms: 1000,
    milligrams: 0.001,
    micrograms: 0.000_001,
    ounces: 28.349_523_125,
    pounds: 453.592_37,
  },
  { milliliters: 1, liters: 1000, fluidOuncesUs: 29.573_529_562_5 },
];

export interface Amount {
  value: number;
  unit: string;
}

/** An amount as the platform answers it: under the name of each unit, such as `inMeters`. */
export function toAnsweredAmount({ value, unit }: Amount): Record<string, number> {
  const kind = KINDS.find((units) => unit in units) ?? { [unit]: 1 };
  const shared = value * (kind[unit] ?? 1);
  return Object.fromEntries(
    Object.entries(kind).map(([name, size]) => [
      `in${name.charAt(0).toUpperCase()}${name.slice(1)}`,
      shared / size,
    ]),
  );
}
