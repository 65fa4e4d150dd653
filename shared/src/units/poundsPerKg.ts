/** As points and boards count: five places. */
export const POUNDS_PER_KG = 2.20462;
