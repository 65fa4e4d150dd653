/** "rice", "rice and beans", "rice, beans and cheese". Phones have no `Intl.ListFormat`, and other languages their "and". */
export function joinNames(names: readonly string[], and = 'and'): string {
  const last = names.at(-1) ?? '';
  return names.length > 1 ? `${names.slice(0, -1).join(', ')} ${and} ${last}` : last;
}
