export const METER_ACCENT = '#0E8A5F';
export const STRENGTH_ACCENT = '#4F63D2';
