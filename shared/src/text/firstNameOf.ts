/** "Sam" of "Sam Rivera". */
export const firstNameOf = (fullName: string): string => fullName.trim().split(/\s+/)[0] || fullName;
