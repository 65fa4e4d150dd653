/**
 * Runs in the page: presses a button, and tells whether the second of two quick taps could press what it brings, if that
 * stood right under the finger.
 */
export async function isHitBySecondTap(button: HTMLElement | SVGElement, brought: string): Promise<boolean> {
  button.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  for (;;) {
    await new Promise(requestAnimationFrame);
    const control = document.querySelector(brought);
    const place = control?.getBoundingClientRect();
    const touched = place && document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2);
    if (touched) return control?.contains(touched) ?? false;
  }
}
