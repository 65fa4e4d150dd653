/** The paper journal's colours. They stay what they are in every theme. */
export const JOURNAL = {
  paper: '#FBF6EC',
  /** The page while the app is dark: a deeper cream, still light. */
  paperDark: '#F3ECDC',
  photoPaper: '#FFFCF4',
  rule: 'rgba(82,100,183,0.16)',
  ruleStrong: 'rgba(82,100,183,0.30)',
  ink: '#3F4E9C',
  inkSoft: '#5A68AE',
  pencil: '#8A8676',
  redPen: '#D2553F',
} as const;

export const journalPaper = (isDark: boolean) => (isDark ? JOURNAL.paperDark : JOURNAL.paper);
