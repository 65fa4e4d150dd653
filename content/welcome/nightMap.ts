/** Always the same numbers, so that the picture only changes when somebody changes it. */
function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state * 16_807) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

const RIVER = 'M-300 420C-60 300 120 520 330 470S640 250 820 330S1120 560 1400 470';
const ROUTE =
  'M250 700L330 700L330 590C430 560 520 470 610 410C700 350 790 350 850 410L850 520L740 520L740 640L620 640L620 760L470 760L470 700L400 700';

/** A made-up town at night, and the way that somebody ran through it. */
export function drawNightMap(size: number, accent: string): string {
  const random = createRandom(11);
  const blocks: string[] = [];
  for (let x = -500; x < size + 500; x += 110) {
    for (let y = -500; y < size + 500; y += 120) {
      const parts = random() < 0.45 ? 2 : 1;
      for (let part = 0; part < parts; part += 1) {
        const width = 98 / parts - (parts - 1) * 4;
        const shade = ['#1b2434', '#1e2940', '#182132'][Math.floor(random() * 3)];
        blocks.push(
          `<rect x="${x + part * (width + 8)}" y="${y}" width="${width}" height="${random() < 0.15 ? 50 : 106}" rx="7" fill="${shade}"/>`,
        );
      }
    }
  }
  const trees = Array.from({ length: 34 }, () => {
    const [x, y] = [600 + random() * 250, 560 + random() * 180];
    return `<circle cx="${x}" cy="${y}" r="${7 + random() * 8}" fill="#1f6b49"/>`;
  });
  const line = (path: string, colour: string, width: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
  return (
    `<defs><filter id="blur" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="18"/></filter>` +
    `<linearGradient id="fade" x2="0" y2="1"><stop stop-color="#0D0B18" stop-opacity="0.75"/><stop offset="0.4" stop-color="#0D0B18" stop-opacity="0"/></linearGradient></defs>` +
    `<rect width="${size}" height="${size}" fill="#0f1623"/>` +
    `<g transform="translate(500 520) scale(1 0.86) rotate(-16) translate(-540 -560)">` +
    blocks.join('') +
    line('M-500 -20H1600M-500 940H1600M275 -500V1500M935 -500V1500', '#2c3a55', 16) +
    line(RIVER, '#0f1623', 118) +
    line(RIVER, '#134a72', 92) +
    line(RIVER, '#1a6496', 52, 'opacity="0.55"') +
    line('M330 -500V1500M740 -500V1500', '#3a4a6b', 13) +
    `<rect x="590" y="548" width="272" height="204" rx="28" fill="#14452f"/>${trees.join('')}` +
    line(ROUTE, accent, 40, 'opacity="0.55" filter="url(#blur)"') +
    line(ROUTE, '#0b1a12', 24, 'opacity="0.6"') +
    line(ROUTE, accent, 15) +
    line(ROUTE, '#d9ffe6', 4) +
    `<circle cx="250" cy="700" r="21" fill="#fff"/><circle cx="250" cy="700" r="12" fill="${accent}"/>` +
    `<circle cx="400" cy="700" r="44" fill="${accent}" opacity="0.3"/><circle cx="400" cy="700" r="24" fill="#fff"/><circle cx="400" cy="700" r="15" fill="#0D0B18"/>` +
    `</g><rect width="${size}" height="${size}" fill="url(#fade)"/>`
  );
}
