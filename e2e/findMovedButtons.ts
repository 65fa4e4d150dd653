import type { Locator } from 'playwright-core';

const OPENS_WITHIN_MS = 15_000;
/** A slow processor draws some frames of a motion twice. */
const STILL_FRAMES = 3;
const STANDS_MS = 100;
const LOOKS_AGAIN_MS = 1000;
/** Less is a line that breaks elsewhere, and no finger misses for it. */
const ALLOWED = 8;

/**
 * Presses something that opens a page. Once the first of its buttons can be pressed, all that are in sight are noted, and
 * a second later those are named that have moved or gone.
 */
export async function findMovedButtons(opener: Locator): Promise<string[]> {
  const watch = opener.page().evaluate(
    async ({ later, allowed, mostMs, standsMs, stillFrames }) => {
      interface Place {
        name: string;
        x: number;
        y: number;
      }
      const nameOf = (button: Element) =>
        button.getAttribute('aria-label') ?? (button as HTMLElement).innerText.replaceAll(/\s+/g, ' ');
      const findButtons = (without: ReadonlySet<Element>) => {
        const places = new Map<Element, Place>();
        for (const button of document.querySelectorAll('[role=button], [role=tab], [role=link], a, button')) {
          const { left, top, width, height } = button.getBoundingClientRect();
          const [x, y] = [left + width / 2, top + height / 2];
          // Nobody presses what can't be seen yet, and what lies over a button takes the press.
          const isSeen = width > 0 && button.checkVisibility({ opacityProperty: true });
          if (isSeen && !without.has(button) && button.contains(document.elementFromPoint(x, y)))
            places.set(button, { name: nameOf(button), x: Math.round(left), y: Math.round(top) });
        }
        return places;
      };
      const isNear = (one: Place, other: Place) =>
        Math.abs(one.x - other.x) <= allowed && Math.abs(one.y - other.y) <= allowed;

      // The page that is left may have changed until then.
      await new Promise((resolve) => addEventListener('click', resolve, { capture: true, once: true }));
      const before = new Set(findButtons(new Set()).keys());
      const until = performance.now() + mostMs;
      /** Where each button has been, and since when. */
      const stood = new Map<Element, Place & { since: number; frames: number }>();
      let first = new Map<Element, Place>();
      while (first.size === 0) {
        await new Promise(requestAnimationFrame);
        const time = performance.now();
        if (time > until) return ['Nothing that can be pressed has come.'];
        const now = findButtons(before);
        for (const [button, place] of now) {
          const was = stood.get(button);
          if (was?.x !== place.x || was.y !== place.y)
            stood.set(button, { ...place, since: time, frames: 1 });
          // A page that still slides or grows has buttons, too, and nobody can press them yet.
          else if ((was.frames += 1) > stillFrames && time - was.since > standsMs) first = now;
        }
      }
      await new Promise((resolve) => setTimeout(resolve, later));
      const left = findButtons(before);
      return [...first].flatMap(([button, place]) => {
        // News in its name, such as a number of messages, make it no other button.
        const itself = left.get(button);
        const same = itself ? [itself] : [...left.values()].filter(({ name }) => name === place.name);
        if (same.some((one) => isNear(one, place))) return [];
        const where = same.map(({ x, y }) => `${x}, ${y}`).join(' or ') || 'gone';
        return [`${place.name}: ${place.x}, ${place.y} → ${where}`];
      });
    },
    {
      later: LOOKS_AGAIN_MS,
      allowed: ALLOWED,
      mostMs: OPENS_WITHIN_MS,
      standsMs: STANDS_MS,
      stillFrames: STILL_FRAMES,
    },
  );
  await opener.click();
  return watch;
}
