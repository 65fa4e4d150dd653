import type { ReactNode } from 'react';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';

const PICKER_SHEET = {
  overlay: '#040407',
  card: '#101015',
  border: '#26262f',
  borderLight: '#262632',
  surface: '#0c0c11',
  text: '#f3f3f7',
  textSecondary: '#b9b9c4',
  textTertiary: '#9696a4',
};

/** The picker's own dark colours, whatever the theme. Its accent stays the theme's. */
export const PickerTheme = ({ children }: { children: ReactNode }) => (
  <FixedDarkTheme colors={PICKER_SHEET}>{children}</FixedDarkTheme>
);
