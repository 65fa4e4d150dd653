const open: symbol[] = [];

/** Every sheet says for how long it is open. Returns the function that ends it. */
export function openForm(): () => void {
  const form = Symbol('form');
  open.push(form);
  return () => void open.splice(open.indexOf(form), 1);
}

/** What a press belongs to. On a page without a sheet it is undefined. */
export const formOnTop = () => open.at(-1);

export const isStillOpen = (form: symbol | undefined) => !form || open.includes(form);
