/**
 * An older line of a conversation's own, without the name of somebody who has left for good. Others may be called
 * alike in part, and what people have named a group stays.
 */
export function withoutName(line: string, name: string): string {
  const [told = '', ...title] = line.split(/(?=“)/);
  const whole = new RegExp(
    `(?<=^| added | removed |, | and )${RegExp.escape(name)}(?=$|, | and | added | removed | joined$| left$| made this group$| named the group $)`,
    'g',
  );
  return [told.replace(whole, 'Somebody'), ...title].join('');
}
