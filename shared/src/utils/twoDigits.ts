/** 7 as "07", as clocks and dates are written. */
export const twoDigits = (number: number) => String(number).padStart(2, '0');
