/** The studio lies over people's pictures, so it is dark in every theme. These are the colours of its bottom dock. */
export const DOCK = {
  text: '#FFFFFF',
  textDim: 'rgba(255,255,255,0.58)',
  textFaint: 'rgba(255,255,255,0.4)',
  chipBg: 'rgba(255,255,255,0.08)',
  chipBorder: 'rgba(255,255,255,0.18)',
  activeBg: 'rgba(255,255,255,0.94)',
  activeBorder: 'rgba(255,255,255,0.98)',
  activeText: '#0B0D12',
  frameBg: 'rgba(255,255,255,0.055)',
  frameBorder: 'rgba(255,255,255,0.10)',
  danger: '#FF6B6B',
} as const;

/** The colours of everything else that floats over a card. */
export const STUDIO = {
  glass: 'rgba(16,16,20,0.7)',
  glassBorder: 'rgba(255,255,255,0.14)',
  dock: 'rgba(11,11,14,0.95)',
  dockBorder: 'rgba(255,255,255,0.10)',
  button: 'rgba(255,255,255,0.10)',
  buttonBorder: 'rgba(255,255,255,0.13)',
  text: '#FFFFFF',
  textDim: 'rgba(255,255,255,0.64)',
  textFaint: 'rgba(255,255,255,0.34)',
  active: '#FFFFFF',
  activeText: '#0B0D12',
  danger: '#FF6B6B',
  dangerBg: 'rgba(239,68,68,0.16)',
  dangerBorder: 'rgba(239,68,68,0.46)',
  guide: '#FFD60A',
  divider: 'rgba(255,255,255,0.14)',
} as const;

/** What texts and stickers can be coloured with. */
export const VAVI_SWATCH_COLORS = [
  '#FFFFFF',
  '#0B0D12',
  '#FFD60A',
  '#FF2D55',
  '#FF6FD8',
  '#BF5AF2',
  '#64D2FF',
  '#22D3EE',
  '#30D158',
  '#FF9F0A',
] as const;
