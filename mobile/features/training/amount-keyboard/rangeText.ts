/** A stored range such as "5-8", with the dash that stands between numbers. */
export const rangeText = (text: string) => text.replace(/(\d)-(?=\d)/g, '$1–');
