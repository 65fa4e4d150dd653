import { clockText } from '@corvanta/shared/src/units/formatDuration';
import type { LiveActivityModule } from './LiveActivityModule';
import type { WorkoutActivityState } from './WorkoutActivityState';

const STYLE = `
  :host { font: 15px/1.35 system-ui }
  .lock { position: fixed; right: 8px; top: 60px; z-index: 9999; border: 0; border-radius: 16px; padding: 8px 12px;
    color: #fff; background: #000 }
  dialog { width: 100vw; height: 100vh; max-width: none; max-height: none; box-sizing: border-box; border: 0; margin: 0;
    padding: 90px 12px 12px; color: #fff; background: linear-gradient(#1d2b53, #0b0e1c) }
  time { display: block; text-align: center; font-size: 76px; font-weight: 600; line-height: 1; margin-bottom: 60px }
  article { border-radius: 24px; padding: 16px; display: grid; gap: 10px; cursor: pointer }
  header, footer { display: flex; justify-content: space-between; gap: 12px; align-items: baseline }
  footer { align-items: stretch }
  h2, p { margin: 0; font-size: inherit; font-weight: inherit }
  .title { flex: 1; overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
  .exercise { font-size: 21px; font-weight: 700 }
  .clock { font-variant-numeric: tabular-nums; font-size: 21px; font-weight: 700 }
  .sets { display: flex; gap: 4px }
  .sets i { flex: 1; height: 5px; border-radius: 3px }
  footer button { flex: 1; font: inherit; font-weight: 600; border: 0; border-radius: 14px; padding: 12px }
`;

/** A lock screen over the app, for tests and for looking at its cards. A press opens the app with the card's link. */
export function openSimulatedLockScreen(): LiveActivityModule {
  const cards = new Map<string, WorkoutActivityState>();
  const screen = document.createElement('dialog');
  const lock = element('button', 'Lock', 'lock');
  const clock = document.createElement('time');
  const style = document.createElement('style');
  style.textContent = STYLE;
  const place = document.createElement('div');
  place.attachShadow({ mode: 'open' }).append(style, lock, screen);
  document.body.append(place);

  function draw() {
    clock.textContent = new Date().toTimeString().slice(0, 5);
    screen.replaceChildren(clock, ...Array.from(cards.values(), drawCard));
  }
  let timer: ReturnType<typeof setInterval> | undefined;
  lock.addEventListener('click', () => {
    draw();
    timer = setInterval(draw, 1000);
    screen.showModal();
  });
  screen.addEventListener('close', () => clearInterval(timer));

  return {
    async show(state) {
      cards.set(state.activityId, state);
      if (screen.open) draw();
    },
    async end(activityId) {
      cards.delete(activityId);
      if (screen.open) draw();
    },
  };
}

function drawCard(state: WorkoutActivityState): HTMLElement {
  const { colors, currentExerciseSets: sets, nextExerciseName } = state;
  const card = document.createElement('article');
  card.style.cssText = `color: ${colors.text}; background: ${colors.background}`;
  card.addEventListener('click', () => open(state.deepLinkUrl));

  const header = document.createElement('header');
  const title = element('p', state.workoutTitle, 'title');
  title.style.color = colors.muted;
  header.append(title, element('p', state.restLabel), element('p', readClock(state), 'clock'));

  const dots = element('div', null, 'sets');
  for (const { isCompleted } of sets) {
    const dot = document.createElement('i');
    dot.style.background = isCompleted
      ? colors.button
      : `color-mix(in srgb, ${colors.muted} 35%, transparent)`;
    dots.append(dot);
  }
  const details = [state.nextSetLabel, state.nextSetSummary].filter(Boolean).join(' · ');
  const next = element('p', nextExerciseName && `→ ${nextExerciseName}`);
  next.style.color = colors.muted;

  const footer = document.createElement('footer');
  state.actions.forEach(({ label, url }, index) => {
    const button = element('button', label);
    button.style.cssText =
      index === 0
        ? `color: ${colors.onButton}; background: ${colors.button}`
        : `color: ${colors.text}; background: color-mix(in srgb, ${colors.muted} 20%, transparent)`;
    button.addEventListener('click', (event) => {
      event.stopPropagation();
      open(url);
    });
    footer.append(button);
  });
  const parts = [
    header,
    element('h2', state.currentExerciseName, 'exercise'),
    element('p', details),
    dots,
    next,
    footer,
  ];
  card.append(...parts.filter((part) => part.textContent || part.childElementCount > 0));
  return card;
}

function readClock({ endsAtMs, startedAtMs, clockSeconds }: WorkoutActivityState): string {
  const now = Date.now();
  const ms =
    endsAtMs === null ? (startedAtMs === null ? clockSeconds * 1000 : now - startedAtMs) : endsAtMs - now;
  return clockText(Math.max(0, Math.round(ms / 1000)));
}

/** The browser has the app's links as addresses of its own page. */
const open = (link: string) => location.assign(link.replace('corvanta:/', ''));

function element(name: string, text: string | null, className = '') {
  const made = document.createElement(name);
  made.textContent = text;
  made.className = className;
  return made;
}
