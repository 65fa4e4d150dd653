/** Under what the gyms of the demo are found, by their ids. */
export const DEMO_GYM_ADDRESSES = {
  iron: { slug: 'iron-marshrevuru', aliases: ['marshrevuru', 'iron-marsh'] },
  apex: { slug: 'apex-combat', aliases: ['apex-mma'] },
  foundry: { slug: 'foundry', aliases: ['the-foundry'] },
  bigbox: { slug: 'bigbox-club', aliases: ['big-box', 'bigbox-fitness'] },
} as const satisfies Record<string, { slug: string; aliases: readonly string[] }>;
