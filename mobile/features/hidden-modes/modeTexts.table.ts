/** Jokes that live on their words, so they are the same in every language: a title and what it says. */
export const MODE_TEXTS = {
  section: 'Secret Modes',
  themes: 'Secret Themes',
  secret: ['Secret Mode', 'You found it, agent. Switch off to lock it away again.'],
  tesmara: ['Tesmara Mode', "You're in your gym era. Switch off to leave it (you can always come back)."],
  schwifty: ['Get Schwifty', 'You opened the portal. Switch off to send it all back to dimension C-137.'],
} as const;
