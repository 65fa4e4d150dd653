import { listControls } from './keepFocus.web';

/** The row moves away first, and lists draw anew. */
const LOOKS_AFTER_MS = [300, 900];

/**
 * Whoever deletes a row by key goes on in the row that comes in its place, or else in the one above: not on its button for
 * deleting, which a key that is held would press.
 */
export function goOnBelow(row: unknown) {
  const pressed = document.activeElement;
  if (!(row instanceof HTMLElement) || !pressed?.matches(':focus-visible')) return;
  const { top, height } = row.getBoundingClientRect();
  const around: HTMLElement[] = [];
  for (let one = row.parentElement; one; one = one.parentElement) around.push(one);
  for (const wait of LOOKS_AFTER_MS)
    setTimeout(() => {
      const active = document.activeElement;
      if (active !== document.body && active !== pressed) return;
      const list = around.find((one) => one.isConnected);
      const findAt = (y: number) =>
        listControls(list).find((control) => {
          const box = control.getBoundingClientRect();
          return control !== pressed && box.top <= y && box.bottom >= y;
        });
      (findAt(top + height / 2) ?? findAt(top - height / 2))?.focus({ preventScroll: true });
    }, wait);
}
