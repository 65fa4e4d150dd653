import type { NutrientKey } from '../nutrition/nutrients.ts';
import type { FoodNode, FoodNutrition, ItemSize, MeasureUnit, Portion, Quantity } from './types.ts';
import { NUTRIENT_KEYS } from '../nutrition/nutrients.ts';

/** The food knowledge as it travels: short keys, and texts where lists would take more room. */
export interface OntologyPack {
  format: string;
  v: number;
  revision: number;
  /** The columns of every node's nutrients. */
  keys: readonly string[];
  nodes: readonly PackNode[];
}

interface PackNode extends Readonly<Record<string, unknown>> {
  /** Absent where its name tells it. */
  i?: string;
  k?: string;
  n: string;
  s?: readonly string[] | null;
  r?: number;
  a?: string;
  /** Its Spanish names. */
  es?: string;
  u?: readonly unknown[];
  sk?: string;
  o?: string;
  v?: string;
  ro?: Readonly<Record<string, string>>;
  aj?: number;
  im?: unknown;
}

const FORMAT = 'cvf-ontology';
const VERSION = 1;

const KINDS: Record<string, FoodNode['kind']> = {
  c: 'class',
  f: 'food',
  d: 'dish',
  p: 'product',
  b: 'brand',
};

const STATUSES: readonly FoodNutrition['status'][] = ['verified', 'reference', 'estimated', 'ai', 'stub'];

/** Fields that travel as they are, by their short keys. */
const AS_IS = {
  p: 'plural',
  s: 'isA',
  t: 'tags',
  r: 'rank',
  d: 'default',
  di: 'defaultIn',
  e: 'density',
  w: 'whole',
  pk: 'pack',
  so: 'some',
  bn: 'besideNames',
  pw: 'pairsWith',
  kd: 'kinds',
  x: 'extends',
  sl: 'slots',
  pr: 'presets',
  cs: 'countsSlot',
  sz: 'sizeScale',
  zs: 'sizes',
  un: 'units',
  ac: 'askCount',
  sv: 'serves',
  ow: 'orderWords',
  md: 'mainDish',
  b: 'brand',
  m: 'menuSlug',
  al: 'allergens',
  dt: 'dietTags',
  st: 'status',
} as const satisfies Record<string, keyof FoodNode>;

export function decodePack({ format, v, keys, nodes }: OntologyPack): FoodNode[] {
  if (format !== FORMAT || v !== VERSION) throw new Error(`unsupported ontology pack ${format}@${v}`);
  return nodes.map((node) => decodeNode(node, keys));
}

function decodeNode(packed: PackNode, keys: readonly string[]): FoodNode {
  const node: Record<string, unknown> = {
    id: packed.i ?? idOf(packed.n),
    kind: KINDS[packed.k ?? ''] ?? 'food',
    name: packed.n,
  };
  for (const [short, field] of Object.entries(AS_IS)) {
    if (packed[short]) node[field] = packed[short];
  }
  const { a, es, u, sk, o, v, ro, aj, im } = packed;
  if (a) node['aliases'] = a.split('|');
  if (es) node['names'] = { es: es.split('|') };
  if (u) node['nutrition'] = decodeNutrition(u, keys, sk);
  if (o) node['portions'] = o.split('|').map(decodePortion);
  const serving = v ?? usualServing(o);
  if (serving) node['serving'] = decodeQuantity(serving);
  if (ro) {
    const roles = Object.entries(ro).map(([role, text]) => [role, decodeQuantity(text)]);
    node['roles'] = Object.fromEntries(roles);
  }
  if (aj === 0) node['adjuncts'] = false;
  if (im) node['implicit'] = true;
  return node as unknown as FoodNode;
}

function decodeNutrition(
  values: readonly unknown[],
  keys: readonly string[],
  source?: string,
): FoodNutrition {
  const [status, ...amounts] = values;
  const known = keys.flatMap((key, index) =>
    typeof amounts[index] === 'number' ? [[key, amounts[index]] as const] : [],
  );
  return {
    per100g: Object.fromEntries(known) as Partial<Record<NutrientKey, number>>,
    status: STATUSES[Number(status)] ?? 'reference',
    ...(source && { source: { kind: source } }),
  };
}

function decodePortion(text: string): Portion {
  const [unit = '', grams, size, flag] = text.split(':');
  return {
    unit: unit as MeasureUnit,
    grams: Number(grams),
    ...(size && { size: size as ItemSize }),
    ...(flag === '*' && { default: true }),
  };
}

function decodeQuantity(text: string): Quantity {
  const [amount, unit = 'serving'] = text.split(' ');
  return { amount: Number(amount), unit: unit as MeasureUnit };
}

export const encodePack = (nodes: readonly FoodNode[], revision: number): OntologyPack => ({
  format: FORMAT,
  v: VERSION,
  revision,
  keys: NUTRIENT_KEYS,
  nodes: nodes.map(encodeNode),
});

function encodeNode(node: FoodNode): PackNode {
  const { id, kind, name, aliases, names, nutrition, portions, serving, roles, adjuncts, implicit } = node;
  const packed: PackNode & Record<string, unknown> = { n: name };
  if (id !== idOf(name)) packed.i = id;
  if (kind !== 'food') packed.k = kind.charAt(0);
  for (const [short, field] of Object.entries(AS_IS)) {
    if (node[field]) packed[short] = node[field];
  }
  if (aliases?.length) packed.a = aliases.join('|');
  if (names?.es) packed.es = names.es.join('|');
  if (nutrition) {
    const amounts = NUTRIENT_KEYS.map((key) => toTenth(nutrition.per100g[key]));
    packed.u = [STATUSES.indexOf(nutrition.status), ...amounts];
    if (nutrition.source) packed.sk = nutrition.source.kind;
  }
  if (portions?.length) packed.o = portions.map(portionString).join('|');
  if (serving && quantityText(serving) !== usualServing(packed.o)) packed.v = quantityText(serving);
  if (roles) {
    packed.ro = Object.fromEntries(Object.entries(roles).map(([role, qty]) => [role, quantityText(qty)]));
  }
  if (adjuncts === false) packed.aj = 0;
  if (implicit) packed.im = 1;
  return packed;
}

/** "Pork ribs" are `pork-ribs`. */
export const idOf = (name: string) =>
  name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** The laboratory tells more than a phone has to load. */
const toTenth = (amount: number | undefined) => (amount === undefined ? null : Math.round(amount * 10) / 10);

/** Most foods are eaten in their first portion, which needn't be told again. */
function usualServing(portions = ''): string | undefined {
  const unit = /^([a-z-]+):[^|]*\*/.exec(portions)?.[1];
  return unit && `1 ${unit}`;
}

const quantityText = ({ amount, unit }: Quantity) => `${amount} ${unit}`;

/** "slice:28.4:large:*": unit, grams, size and the mark of the usual portion. */
export function portionString({ unit, grams, size, default: isDefault }: Portion): string {
  const flag = isDefault ? (size ? ':*' : '::*') : '';
  return `${unit}:${toThreeDigits(grams)}${size ? `:${size}` : ''}${flag}`;
}

function toThreeDigits(grams: number): number {
  if (!Number.isFinite(grams) || grams === 0) return 0;
  const decimals = Math.min(4, Math.max(0, 2 - Math.floor(Math.log10(Math.abs(grams)))));
  return Math.round(grams * 10 ** decimals) / 10 ** decimals;
}
