const FOCUSABLE = 'a[href], button, input, textarea, [tabindex="0"]';
/** What is covered, and buttons that are a part of a control with a name, such as those of a stepper. */
const UNREACHABLE = '[inert], [aria-hidden="true"]';
/** What takes a button's place may take the focus by itself (see `takeLostFocus`), or wait for the server. */
const LOOKS_AFTER_MS = [500, 1200];

let lastFocused: HTMLElement | null = null;
document.addEventListener('focusin', ({ target }) => {
  lastFocused = target instanceof HTMLElement ? target : null;
});
document.addEventListener('focusout', ({ target }) => {
  if (target instanceof HTMLElement && !target.closest('[inert]')) lastFocused = null;
});

/** What has the focus, or had it until it was covered. */
export const getLastFocused = () => lastFocused;

/**
 * A button that somebody presses by key may give way to another one: "Follow" to "Following", "Start" to "Pause". Browsers
 * then begin again at the top of the page. This gives the focus to what stands there now. Returns how to end it.
 */
export function keepFocus(): () => void {
  let heldKey: string | null = null;
  const onKeyDown = ({ key }: KeyboardEvent) => (heldKey = key);
  const onKeyUp = () => (heldKey = null);
  const onClick = ({ detail, target }: MouseEvent) => {
    const pressed = document.activeElement;
    if (detail > 0 || pressed === document.body || !(target instanceof Node) || !pressed?.contains(target))
      return;
    const place = pressed.getBoundingClientRect();
    for (const wait of LOOKS_AFTER_MS)
      setTimeout(() => {
        // A key that is held a little long would press the next button, too.
        if (document.activeElement !== document.body || pressed.isConnected || heldKey === 'Enter') return;
        findAt(place)?.focus({ preventScroll: true });
      }, wait);
  };
  document.addEventListener('keydown', onKeyDown, true);
  document.addEventListener('keyup', onKeyUp, true);
  document.addEventListener('click', onClick, true);
  return () => {
    document.removeEventListener('keydown', onKeyDown, true);
    document.removeEventListener('keyup', onKeyUp, true);
    document.removeEventListener('click', onClick, true);
  };
}

/** What people can see and reach by key. A button that only shows once it has the focus is none. */
export const listControls = (root: ParentNode = document) =>
  [...root.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (control) =>
      control.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
      !control.closest(UNREACHABLE),
  );

/** The control that lies nearest to the middle of where the pressed one was, if it reaches there. */
function findAt(place: DOMRect): HTMLElement | undefined {
  const x = place.left + place.width / 2;
  const y = place.top + place.height / 2;
  const found: { control: HTMLElement; distance: number }[] = [];
  for (const control of listControls(document)) {
    const { left, right, top, bottom, width, height } = control.getBoundingClientRect();
    // What lies beside it has been there before.
    const isThere = left < place.right && right > place.left && top < place.bottom && bottom > place.top;
    if (!isThere) continue;
    found.push({ control, distance: Math.hypot(left + width / 2 - x, top + height / 2 - y) });
  }
  return found.toSorted((one, other) => one.distance - other.distance)[0]?.control;
}
