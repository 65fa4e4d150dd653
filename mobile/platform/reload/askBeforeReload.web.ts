/** Lets the browser ask before the page is loaded anew or closed, until the returned function is called. */
export function askBeforeReload(): () => void {
  const ask = (event: BeforeUnloadEvent) => event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}
