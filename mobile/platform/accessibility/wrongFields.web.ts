import { announce } from './accessibility.web';

/** With what is wrong. */
const wrong = new Map<HTMLElement, string>();
/** A form was sent, and nobody has done anything since. */
let isSent = false;
const forget = () => (isSent = false);
for (const type of ['keydown', 'pointerdown']) document.addEventListener(type, forget, true);

/**
 * Browsers don't read an error that appears. It is said to whoever is in the field. Others learn it from the field's name
 * once they are there. `frame` holds the field. Returns how to take it back.
 */
export function tellWrongField(frame: unknown, error: string): () => void {
  const field = frame instanceof HTMLElement && frame.querySelector<HTMLElement>('input, textarea');
  if (!field) return () => {};
  wrong.set(field, error);
  if (isSent) goToFirst();
  else if (document.activeElement === field) announce(error);
  return () => wrong.delete(field);
}

/** To be called when a form is sent. If it is refused, now or by the server, people go on in the first wrong field. */
export function expectRefusal() {
  isSent = true;
  goToFirst();
}

/** The fields' names change before. */
const goToFirst = () =>
  setTimeout(() => {
    const [first] = [...wrong]
      .filter(([field]) => field.checkVisibility() && !field.closest('[inert], [aria-hidden="true"]'))
      .toSorted(([one], [other]) =>
        one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1,
      );
    if (!isSent || !first) return;
    forget();
    const [field, error] = first;
    if (document.activeElement === field) announce(error);
    else field.focus();
  });
