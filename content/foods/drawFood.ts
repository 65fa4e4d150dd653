import emoji from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };

const drawings: Readonly<Record<string, { body: string } | undefined>> = emoji.icons;

/** A drawing of the icon set at a place of a larger one. */
export function drawFood(drawing: string, x: number, y: number, width: number): string {
  const body = drawings[drawing]?.body;
  if (!body) throw new Error(`The icon set has no "${drawing}".`);
  return `<svg x="${x}" y="${y}" width="${width}" height="${width}" viewBox="0 0 32 32">${body}</svg>`;
}
