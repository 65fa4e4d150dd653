/** Where a page's drawing stands at an offset, which is negative while the page is pulled down past its top. */
export function heroMotion(scrollY: number, height: number) {
  'worklet';
  const isPulled = scrollY < 0;
  return {
    shift: scrollY * (isPulled ? 0.5 : 0.4),
    scale: isPulled ? 1 + Math.min(0.25, -scrollY / height) : 1,
    opacity: Math.min(1, Math.max(0, 1 - scrollY / (0.7 * height))),
  };
}
