/** A food's name as the diary shows it: "chicken breast" begins with a capital, "2% milk" stays. */
export function capitalizeFoodLabel(name: string): string {
  const [first = '', ...rest] = name.trim();
  return first.toUpperCase() + rest.join('');
}
