import { toFilmPage } from '#/components/film/filmPage';

/** Draws a replay as `planFilm` has worked it out. */
export const REPLAY_PAGE = toFilmPage(`function createPainter(plan, rider, map) {
  const { width, height, scale, line, ground, pieceSize, lineColors, texts, columns, colors } = plan;
  const [wide, high] = [width / scale, height / scale];
  let context;
  const trace = (points, from, to) => {
    for (let place = from; place <= to; place += 1) context.lineTo(...points[place]);
  };
  const write = (text, x, y, font, color, most) => {
    context.font = font + ' Inter, system-ui, sans-serif';
    context.fillStyle = color;
    let shown = text;
    while (shown.length > 1 && context.measureText(shown).width > most) shown = shown.slice(0, -2).trimEnd() + '…';
    context.fillText(shown, x, y);
  };
  const drawWay = ({ passed, tip, nearness }) => {
    const last = Math.min(lineColors.length - 1, Math.floor(passed / pieceSize));
    for (const [width, opacity] of [[16, 0.12], [10, 0.16], [5, 1]]) {
      context.lineWidth = width / nearness;
      context.globalAlpha = opacity;
      context.lineCap = opacity === 1 ? 'round' : 'butt';
      for (let piece = 0; piece <= last; piece += 1) {
        context.strokeStyle = lineColors[piece];
        context.beginPath();
        trace(line, piece * pieceSize, piece === last ? passed : (piece + 1) * pieceSize);
        if (piece === last) context.lineTo(...tip);
        context.stroke();
      }
    }
    context.globalAlpha = 1;
    return lineColors[last];
  };
  const drawRider = (turn, color) => {
    context.rotate((turn * Math.PI) / 180);
    if (rider) context.drawImage(rider, -24, -24, 48, 48);
    else if (plan.rider.emoji) {
      context.font = '34px sans-serif';
      context.textAlign = 'center';
      context.textBaseline = 'middle';
      context.fillText(plan.rider.emoji, 0, 2);
    } else {
      context.fillStyle = '#ffffff';
      context.beginPath();
      context.arc(0, 0, 14, 0, 7);
      context.fill();
      context.fillStyle = color;
      context.fill(new Path2D('M0-10L8 8L0 4L-8 8Z'));
    }
  };
  return (canvas, frame) => {
    context = canvas;
    const { x, y, nearness, tip, turn, values } = frame;
    context.setTransform(scale, 0, 0, scale, 0, 0);
    context.fillStyle = colors.ground;
    context.fillRect(0, 0, wide, high);
    context.save();
    context.translate(wide / 2, high / 2);
    context.scale(nearness, nearness);
    context.translate(-x, -y);
    context.lineJoin = 'round';
    if (map) context.drawImage(map, plan.map.x, plan.map.y, plan.map.width, plan.map.height);
    else {
      context.strokeStyle = colors.lines;
      context.lineWidth = 1 / nearness;
      context.beginPath();
      for (const [fromX, fromY, toX, toY] of ground) {
        context.moveTo(fromX, fromY);
        context.lineTo(toX, toY);
      }
      context.stroke();
    }
    context.strokeStyle = 'rgba(255,255,255,0.16)';
    context.lineWidth = 4 / nearness;
    context.beginPath();
    trace(line, 0, line.length - 1);
    context.stroke();
    const color = drawWay(frame);
    context.translate(...tip);
    context.scale(1 / nearness, 1 / nearness);
    drawRider(turn, color);
    context.restore();

    const shade = context.createLinearGradient(0, high - 230, 0, high);
    shade.addColorStop(0, colors.ground + '00');
    shade.addColorStop(0.45, colors.ground + 'e6');
    shade.addColorStop(1, colors.ground);
    context.fillStyle = shade;
    context.fillRect(0, high - 230, wide, 230);
    context.textAlign = 'left';
    context.textBaseline = 'alphabetic';
    const room = wide - 48;
    write(texts.title, 24, high - 118, '700 24px', colors.ink, room);
    write(texts.day, 24, high - 98, '400 13px', colors.inkMuted, room);
    const shares = columns.reduce((sum, column) => sum + column.room, 0);
    let left = 24;
    columns.forEach(({ label, room: share }, place) => {
      const most = (room * share) / shares;
      write(label, left, high - 58, '400 12px', colors.inkMuted, most - 4);
      write(values[place], left, high - 34, '700 17px', colors.ink, most - 4);
      left += most;
    });
    if (map) write(plan.map.credit, 24, high - 12, '400 9px', colors.inkMuted, room);
  };
}

async function writeFilm(plan) {
  for (const { weight, data } of plan.fonts)
    document.fonts.add(await new FontFace('Inter', toBytes(data), { weight }).load());
  const audioCodec = await encodeSound(plan.sound).catch(() => null);
  const rider = plan.rider.picture && (await loadPicture(plan.rider.picture));
  const map = plan.map && (await loadPicture(plan.map.picture));
  const paintFrame = createPainter(plan, rider, map);
  const isEncoded = await encodePictures({
    ...plan,
    count: plan.frames.length,
    codecs: ['avc1.640020', 'avc1.4d0020', 'avc1.42e020'],
    bitrate: 5000 * KBIT,
    paint: (context, place) => paintFrame(context, plan.frames[place]),
  });
  return isEncoded ? audioCodec : undefined;
}`);
